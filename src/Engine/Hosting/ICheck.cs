namespace Engine;

/// <summary>
/// Reads all assets of one kind, for <c>--check</c>. Whatever is logged meanwhile as a warning or an error is a fault,
/// so mostly it is enough to load everything. Write a class, and it is found by its type.
/// </summary>
public interface ICheck
{
    void Run();
}
