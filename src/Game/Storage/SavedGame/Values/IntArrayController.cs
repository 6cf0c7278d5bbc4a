/*
 * Stores a fixed number of ints under one key, merged item by item, by default to the larger one.
 */
using System;

namespace Nimbril.SavedGame;

public sealed class IntArrayController(string key, int length, int defaultValue = 0, Func<int, int, int>? syncFunc = null)
    : GenericArrayController<int>(key, length, defaultValue, syncFunc ?? SyncFuncs.SyncIntMax)
{
    public override bool Equals(int value1, int value2) => value1 == value2;

    /// <summary>
    /// Text that is no number becomes the default.
    /// </summary>
    protected override int GetElementValue(string text) => text.ToInt(DefaultValue);
}
