using System;
using System.Collections.Generic;

namespace Nimbril;

public static partial class UserData
{
    /// <summary>Makes the values of a group and remembers them in their order.</summary>
    internal sealed class ValueList : List<DataController2>
    {
        private T Append<T>(T value) where T : DataController2
        {
            Add(value);
            return value;
        }

        public IntController2 Int(string key, int otherwise = 0, Func<int, int, int>? rule = null)
            => Append(new IntController2(key, otherwise, rule));

        public IntController2 Int(string key, Func<int, int, int> rule) => Int(key, 0, rule);

        public FloatController2 Float(string key, Func<float, float, float> rule) => Append(new FloatController2(key, rule));

        public BoolController2 Bool(string key) => Append(new BoolController2(key));

        public StringController2 Text(string key, Func<string, string, string>? rule = null) => Append(new StringController2(key, rule));

        public FlagsController Flags(string key, int otherwise = 0, Func<int, int, int>? rule = null)
            => Append(new FlagsController(key, otherwise, rule));

        public FlagsController Flags(string key, Func<int, int, int> rule) => Flags(key, 0, rule);

        public LongFlagsController LongFlags(string key) => Append(new LongFlagsController(key));

        public SharedIntController Shared(string key) => Append(new SharedIntController(key));

        public DateTimeController2 Date(string key, DateTimeSyncType2 rule = DateTimeSyncType2.Latest)
            => Append(new DateTimeController2(key, rule));

        /// <param name="element">What stands where the list has no element.</param>
        public IntArrayController2 List(string key, int element = 0) => Append(new IntArrayController2(key, element));

        public LatestIntArrayController2 Latest(string key, Func<int[]?> values) => Append(new LatestIntArrayController2(key, values));

        public DictIntIntController2 Map(string key) => Append(new DictIntIntController2(key));

        public SaveDataController2<T> Record<T>(string key) where T : SaveData, new() => Append(new SaveDataController2<T>(key));
    }
}
