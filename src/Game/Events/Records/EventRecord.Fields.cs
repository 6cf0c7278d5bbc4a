using System.Collections.Generic;

namespace Nimbril;

public abstract partial class EventRecord
{
    protected enum Purpose
    {
        Write,
        Read,
        Compare,
        Merge,
    }

    /// <summary>
    /// Goes through the fields of a record with one thing in mind: to write, to read, to compare or to merge them. So a
    /// record names its fields only once.
    /// </summary>
    protected sealed class Fields(EventRecord record, Purpose purpose, KeyValueList values)
    {
        private bool _isLocalChanged;
        private bool _isCloudChanged;

        public bool IsSame { get; private set; } = true;

        public (bool IsLocalChanged, bool IsCloudChanged) Changes => (_isLocalChanged, _isCloudChanged);

        /// <summary>There is no text: a field gets what a new record has.</summary>
        public bool IsEmpty => values.Count == 0;

        /// <param name="isKept">Written also when it is 0.</param>
        public void Number(string key, ref int value, MergeRule rule = MergeRule.Latest, int otherwise = 0, bool isKept = false)
        {
            var other = values.GetInt(key, otherwise);
            switch (purpose)
            {
                case Purpose.Write when isKept || value != 0:
                    values.Add(key, value);
                    break;
                case Purpose.Merge when rule == MergeRule.Greater:
                    SyncGreaterThan(ref value, other, ref _isLocalChanged, ref _isCloudChanged);
                    break;
                case Purpose.Merge when rule == MergeRule.Union:
                    SyncFlags(ref value, other, ref _isLocalChanged, ref _isCloudChanged);
                    break;
                case Purpose.Merge when rule == MergeRule.Local:
                    _isCloudChanged |= value != other;
                    break;
                case Purpose.Merge when rule == MergeRule.Cloud:
                    _isLocalChanged |= value != other;
                    value = other;
                    break;
                case Purpose.Merge:
                    record.SyncLatest(ref value, other, ref _isLocalChanged, ref _isCloudChanged);
                    break;
                default:
                    ReadOrCompare(ref value, other);
                    break;
            }
        }

        /// <summary>The rule for fields that follow another one: from the side on which that is greater, or else the later.</summary>
        public MergeRule SideWithMore(string key, int value, int otherwise) => value.CompareTo(values.GetInt(key, otherwise)) switch
        {
            > 0 => MergeRule.Local,
            < 0 => MergeRule.Cloud,
            _ => MergeRule.Latest,
        };

        /// <summary>What was once true stays true.</summary>
        public void Flags(string key) => Number(key, ref record._flags, MergeRule.Union);

        public void Mark(string key, ref bool value)
        {
            var number = value.ToInt();
            Number(key, ref number);
            value = number > 0;
        }

        public void ID(string key, ref string? value)
        {
            if (purpose == Purpose.Write)
                values.CheckAdd(key, value);
            else if (purpose == Purpose.Merge)
                record.SyncID(ref value, values.GetString(key), ref _isLocalChanged, ref _isCloudChanged);
            else
                ReadOrCompare(ref value, values.GetString(key));
        }

        /// <summary>The list of the later side.</summary>
        public void Numbers(string key, List<int> list)
        {
            var text = string.Join(JsonHelper.ItemSeparator, list);
            var merged = text;
            ID(key, ref merged);
            if (merged == text)
                return;
            list.Clear();
            list.AddRange(JsonHelper.GetInts(merged, JsonHelper.ItemSeparator));
        }

        public void EndTime(string key)
        {
            var other = values.GetDateTime(key);
            if (purpose == Purpose.Write)
            {
                values.CheckAdd(key, record._endTime);
            }
            else if (purpose == Purpose.Merge)
            {
                var isCloud = false;
                record.SyncEndTime(record._endTime, other, ref isCloud, ref _isCloudChanged);
                _isLocalChanged |= isCloud;
                if (isCloud)
                    record._endTime = other;
            }
            else
            {
                ReadOrCompare(ref record._endTime, other);
            }
        }

        private void ReadOrCompare<T>(ref T value, T other)
        {
            if (purpose == Purpose.Read)
                value = other;
            else if (purpose == Purpose.Compare)
                IsSame &= Equals(value, other);
        }
    }
}
