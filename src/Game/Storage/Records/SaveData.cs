using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Nimbril;

/// <summary>
/// A record of the player's that is stored as one text: the state of an event, of a mini game, of a limit. It tells its
/// holder about each change and merges itself with the server's copy, with the operations of
/// <see cref="SyncLatest(ref int, int, ref bool, ref bool)"/> and its like.
/// </summary>
public abstract partial class SaveData
{
    public Action? ChangedCallback { get; set; }

    /// <summary>
    /// Whether it belongs to <see cref="UserData"/> and not to the older saved game: each has its own idea of which side is later.
    /// </summary>
    public bool IsUserData { get; set; }

    protected bool LocalLater => IsUserData ? SyncFuncs2.LocalLater : SavedGame.SyncFuncs.LocalLatest;

    public abstract bool IsDefault();

    public abstract void SetDefault();

    public abstract string Serialize();

    /// <summary>Takes any text; an empty one gives the defaults.</summary>
    public abstract void Deserialize(string json);

    /// <summary>Whether the text tells the same.</summary>
    public abstract bool IsEquals(string json);

    public virtual void Construct(string json) => Deserialize(json);

    public virtual void SyncCloud(string cloudJson, out bool isLocalChanged, out bool isChangeCloud)
        => (isLocalChanged, isChangeCloud) = (false, false);

    /// <summary>The text as the support reads it.</summary>
    public virtual string GetLog(string json) => json;

    public virtual void Reset() => SetDefault();

    /// <summary>What a new record says of itself when it has read the text; nothing for no text.</summary>
    protected static string Describe(SaveData fresh, string json)
    {
        if (string.IsNullOrEmpty(json))
            return "";
        fresh.Construct(json);
        return fresh.ToString() ?? "";
    }

    protected void OnChanged() => ChangedCallback?.Invoke();

    protected void Set(ref int value, int newValue) => Set(ref value, newValue, value == newValue);

    protected void Set(ref bool value, bool newValue) => Set(ref value, newValue, value == newValue);

    protected void Set(ref string? value, string? newValue) => Set(ref value, newValue, value.IsSame(newValue));

    protected void Set(ref DateTime? value, DateTime? newValue) => Set(ref value, newValue, value == newValue);

    /// <summary>No array counts as the same as an empty one.</summary>
    protected void Set(ref int[]? value, int[]? newValue) => Set(ref value, newValue, value.AsSpan().SequenceEqual(newValue));

    private void Set<T>(ref T value, T newValue, bool isSame)
    {
        if (isSame)
            return;
        value = newValue;
        OnChanged();
    }

    /// <summary>Copies the numbers; the list stays the same object.</summary>
    protected void Set(List<int> list, List<int>? newList, bool checkChanged = true)
    {
        if (IsEquals(list, newList))
            return;
        list.Clear();
        list.AddRange(newList ?? []);
        if (checkChanged)
            OnChanged();
    }

    protected void Clear<T>(List<T> list)
    {
        if (list.Count == 0)
            return;
        list.Clear();
        OnChanged();
    }

    protected static bool IsEquals(List<int> list, List<int>? otherList)
        => CollectionsMarshal.AsSpan(list).SequenceEqual(CollectionsMarshal.AsSpan(otherList));
}
