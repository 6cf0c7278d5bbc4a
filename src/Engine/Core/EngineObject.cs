using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>What lives in the object tree and can be destroyed before its last reference is gone.</summary>
public abstract class EngineObject
{
    /// <summary>Unique in the running game, never used again.</summary>
    public int Id { get; } = Game.Current.NextId();

    /// <summary>True from the call of <c>Destroy</c> on. Ask <see cref="Existence.Exists"/> instead.</summary>
    internal bool IsDestroyed { get; set; }
}

public static class Existence
{
    /// <summary>
    /// The one test for "missing": false for null and for what has been destroyed. It works through interfaces and
    /// generic variables alike.
    /// </summary>
    public static bool Exists<T>([NotNullWhen(true)] this T? thing)
        where T : class
        => thing is EngineObject engineObject ? !engineObject.IsDestroyed : thing is not null;

    /// <summary>The thing itself, or null when it is missing: for <c>?.</c> and <c>??</c>, which know null only.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class
        => thing.Exists() ? thing : null;
}
