namespace Nimbril;

/// <summary>A copy that knows how much has changed in it since it was loaded.</summary>
public abstract class KeyedCloudController : CloudController
{
    private int _dirtyPoints;

    public override int DirtyPoints => _dirtyPoints;

    protected override void OnLoadFinished() => _dirtyPoints = 0;

    protected void OnChanged(string key) => _dirtyPoints += Keys2.GetDirtyPoint(key);
}
