/*
 * Builds the controllers of a saved game, each with its key, its default and its merge rule, and
 * keeps them in the order of the calls. The caller gets each one back for its own field, while the
 * list lets all of them be handled in one loop.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril.SavedGame;

/// <summary>Makes the values of the older saved game and remembers them in their order.</summary>
internal sealed class ControllerList : List<PropertyController>
{
    /// <summary>Marks a value that stays on the device.</summary>
    public static T Local<T>(T value) where T : PropertyController
    {
        // The value is already in the list by now, as in Local(Max(key)); this only changes its
        // mark.
        value.LocalOnly = true;
        return value;
    }

    /// <summary>
    /// With 5 here and 8 in the cloud, both sides end up with 8.
    /// </summary>
    public IntController Max(string key, int otherwise = 0) => Int(key, otherwise, SyncFuncs.SyncIntMax);

    /// <summary>
    /// SyncFuncs.LocalLatest has to be set before the merge, as it picks the side.
    /// </summary>
    public IntController Latest(string key, int otherwise = 0) => Int(key, otherwise, SyncFuncs.SyncLatest);

    /// <summary>
    /// 5 and 3 merge to 7, so a bit cleared on one side returns from the other.
    /// </summary>
    public IntController Bits(string key, int otherwise = 0) => Int(key, otherwise, SyncFuncs.SyncFlags);

    public IntController Int(string key, int otherwise, Func<int, int, int> rule) => Append(new IntController(key, otherwise, rule));

    public LongController Long(string key, Func<long, long, long> rule) => Append(new LongController(key, 0, rule));

    /// <summary>
    /// The rule is passed because BoolController would otherwise let true win.
    /// </summary>
    public BoolController Bool(string key) => Append(new BoolController(key, false, SyncFuncs.SyncLatest));

    public StringController Text(string key, Func<string, string, string>? rule = null, string otherwise = "")
        => Append(new StringController(key, otherwise, rule));

    /// <summary>
    /// Without a rule the date stays on the device.
    /// </summary>
    public DateTimeController Date(string key, DateTimeSyncType rule = DateTimeSyncType.None) => Append(new DateTimeController(key, rule));

    public ResourceIntController Resource(string key) => Append(new ResourceIntController(key));

    /// <summary>Arrays whose keys count from 1: "c1", "c2" and so on.</summary>
    public IntArrayController[] Groups(string prefix, int count, int length, int otherwise)
        => [.. Enumerable.Range(1, count).Select(number => Append(new IntArrayController($"{prefix}{number}", length, otherwise)))];

    public LatestIntArrayController Numbers(string key, Func<int[]?> first) => Append(new LatestIntArrayController(key, first));

    public DictIntIntController Map(string key) => Append(new DictIntIntController(key));

    /// <summary>
    /// Hands out the data itself; its controller is reached through the list.
    /// </summary>
    public T Record<T>(string key) where T : SaveData, new() => Append(new SaveDataController2<T>(key)).SaveData;

    public SaveDataController<T> WholeRecord<T>(string key) where T : SaveData, new() => Append(new SaveDataController<T>(key, new T()));

    private T Append<T>(T value) where T : PropertyController
    {
        Add(value);
        return value;
    }
}
