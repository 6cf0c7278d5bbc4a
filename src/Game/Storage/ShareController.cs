namespace Nimbril;

/// <summary>A borrowed object. Return it when you are done, and don't touch it afterwards.</summary>
public class ShareController<T>(SharePool<T> pool) where T : new()
{
    public T Value { get; } = new();

    public bool Sharing { get; internal set; }

    public void Return() => pool.Return(this);
}
