namespace Nimbril;

public interface IKeyListener
{
    /// <summary>Once a frame while it is the newest listener: it looks at the keys itself.</summary>
    void OnUpdateKey();
}
