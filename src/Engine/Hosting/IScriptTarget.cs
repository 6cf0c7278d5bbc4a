using System.Numerics;

namespace Engine;

/// <summary>Tells a script where to tap for its object, when that is not where the object stands.</summary>
public interface IScriptTarget
{
    /// <summary>In the world; null while there is nothing to tap.</summary>
    Vector3? Place { get; }
}
