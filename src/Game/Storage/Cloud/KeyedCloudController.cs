namespace Nimbril;

/// <summary>A copy that is one flat set of keys. Every change adds its key's weight until the next load.</summary>
public abstract class KeyedCloudController : CloudController
{
    private int _dirtyPoints;

    public override int DirtyPoints => _dirtyPoints;

    /// <summary>After a key was added, given another text or removed.</summary>
    protected void OnChanged(string key) => _dirtyPoints += Keys2.GetDirtyPoint(key);

    protected override void OnLoadFinished() => _dirtyPoints = 0;
}
