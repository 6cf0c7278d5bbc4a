namespace Pellwright;

/// <summary>Finds its sibling components.</summary>
public interface IGetComponent
{
    T? GetComponent<T>() where T : class;
}
