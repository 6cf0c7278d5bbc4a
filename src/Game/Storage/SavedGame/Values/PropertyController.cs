using Engine;

namespace Nimbril.SavedGame;

/// <summary>One value of the older saved game: its key, its default, its text in the body and its merge with the cloud's.</summary>
public abstract class PropertyController(string key)
{
    private static readonly PerGame<bool> _dirty = new();

    /// <summary>Some value has changed. There is one mark for all of them; saving clears it.</summary>
    public static bool Dirty { get => _dirty.Value; set => _dirty.Value = value; }

    public string Key => key;

    /// <summary>It is not meant to leave the device. The code that exchanges values has to check this.</summary>
    public bool LocalOnly { get; set; }

    protected string CloudText => CloudHelper.GetString(Key);

    public abstract void SetDefault();

    public abstract bool IsDefault();

    /// <summary>Takes the cloud's value.</summary>
    public abstract void ReadCloud();

    /// <summary>Puts the value into the cloud, whatever is there.</summary>
    public abstract void WriteCloud();

    /// <summary>Puts the value into the cloud if another is there, and tells whether it did.</summary>
    public abstract bool CheckWriteCloud();

    /// <summary>Merges the two, on both sides, and tells whether this side has changed.</summary>
    public abstract bool SyncCloud();

    /// <summary>Its part of the body, with the key; empty when there is nothing to write.</summary>
    public abstract string Serialize();

    /// <summary>A value that is missing, empty or unreadable is the default.</summary>
    public abstract void Deserialize(KeyValueList keyValues);

    protected string ToItem(string value) => $"{Key}:{value}";

    /// <summary>For values that the cloud keeps as text: no text, no key.</summary>
    protected bool CheckWriteCloud(string text)
    {
        if (text == CloudText)
            return false;
        if (text.Length == 0)
            CloudHelper.RemoveKey(Key);
        else
            CloudHelper.SetString(Key, text);
        return true;
    }

    /// <summary>For values that are taken whole from the later side. Tells whether this side was that and has written.</summary>
    protected bool WriteCloudIfLatest()
    {
        if (SyncFuncs.LocalLatest)
            WriteCloud();
        return SyncFuncs.LocalLatest;
    }

    /// <summary>Stores and marks a value that is another, and tells whether it was.</summary>
    protected static bool Change<T>(ref T stored, T value, bool isSame)
    {
        if (isSame)
            return false;
        stored = value;
        Dirty = true;
        return true;
    }
}
