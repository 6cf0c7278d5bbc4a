namespace Nimbril;

/// <summary>
/// Stored values as texts by key: a file of the player's, or the server's copy. Typed access is in <see cref="StoredValues"/>.
/// </summary>
public interface IDictionary
{
    /// <summary>Whether it stays on this device.</summary>
    bool Local { get; }

    /// <summary>Grows with every change, by the weight of the key.</summary>
    int DirtyPoints { get; }

    bool HasKey(string key);

    /// <summary>False when there was no such key.</summary>
    bool RemoveKey(string key);

    string? GetString(string key, string? defaultValue = "");

    void SetString(string key, string? value);
}
