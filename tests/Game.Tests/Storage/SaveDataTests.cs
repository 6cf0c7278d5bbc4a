using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

public sealed class SaveDataTests : GameTest
{
    [Fact]
    public void A_use_is_possible_again_after_a_while_and_so_often_a_day()
    {
        var record = new CountNextTime();
        record.Construct(max: 2, nextMinutes: 60);
        Assert.True(record.IsActive());
        record.Next();
        Assert.False(record.IsActive(out var next));
        Assert.Equal(TimeHelper.Now.AddHours(1), next);
        Host.WallClockOffset += TimeSpan.FromHours(1);
        Assert.True(record.IsActive());
        record.Next();
        Assert.False(record.IsActive(out next));
        Assert.Equal(TimeHelper.Today.AddDays(1), next);

        // Also after exactly a year.
        Host.WallClockOffset += TimeSpan.FromDays(365);
        Assert.True(record.IsActive());
        record.Next();
        Assert.Equal(1, record.Count);
    }

    [Fact]
    public void A_use_counts_for_the_day_on_which_its_wait_ends()
    {
        var record = new CountNextTime();
        record.Construct(max: 2, nextMinutes: 30);
        SetClock(TimeHelper.Today.AddDays(1).AddMinutes(-10));
        record.Next();
        Host.WallClockOffset += TimeSpan.FromHours(1);
        record.Next();
        Host.WallClockOffset += TimeSpan.FromHours(1);
        Assert.False(record.IsActive(out var next));
        Assert.Equal(TimeHelper.Today.AddDays(1), next);
        Host.WallClockOffset += TimeSpan.FromDays(1);
        Assert.True(record.IsActive());
    }

    /// <summary>A player who takes each as soon as it is announced, or some hours later.</summary>
    [Theory]
    [InlineData(3, 30)]
    [InlineData(2, 360)]
    [InlineData(2, 720)]
    public void It_is_possible_again_just_when_it_was_announced(int max, int minutes)
    {
        var record = new CountNextTime();
        record.Construct(max, minutes);
        SetClock(TimeHelper.Today.AddHours(20));
        for (var use = 0; use < 50; use++)
        {
            Assert.True(record.IsActive());
            record.Next();
            Assert.False(record.IsActive(out var next));
            Host.WallClockOffset += next!.Value - TimeHelper.Now - TimeSpan.FromSeconds(1);
            Assert.False(record.IsActive());
            Host.WallClockOffset += TimeSpan.FromSeconds(1) + TimeSpan.FromHours(use % 5);
        }
    }

    [Fact]
    public void It_stays_impossible_once_it_is_switched_off()
    {
        var record = new CountNextTime();
        record.Next();
        record.Construct(max: 0, nextMinutes: 60);
        Host.WallClockOffset += TimeSpan.FromDays(2);
        Assert.False(record.IsActive(out var next));
        Assert.Equal(TimeHelper.Today.AddDays(1), next);
    }

    [Fact]
    public void A_damaged_time_does_not_stop_the_videos()
    {
        var record = new CountNextTime();
        record.Deserialize("1_5");
        Assert.True(record.IsActive());
        record.Next();
        Assert.Equal(1, record.Count);
    }

    [Fact]
    public void An_offer_opens_for_a_while_so_often_a_day()
    {
        var record = new CountNextTime2();
        record.Construct(max: 2, nextMinutes: 60, endMinutes: 30);
        Assert.True(record.IsActive(out var end) && record.IsNew);
        Assert.Equal(TimeHelper.Now.AddMinutes(30), end);
        Assert.Equal((true, false, true, false, false), (At(10), At(31), At(61), At(100), At(130)));
        record.Next();
        Assert.Equal(2, record.Count);
        Assert.True(At(24 * 60 + 60));

        bool At(int minutes)
        {
            Host.WallClockOffset = TimeSpan.FromMinutes(minutes);
            return record.IsActive();
        }
    }

    [Theory]
    [InlineData("0", "", false, false)]
    [InlineData("2", "1", false, true)]
    [InlineData("1", "2", true, false)]
    [InlineData("5", "1_638397504000000000", true, false)]
    [InlineData("1_638397504000000000", "5", false, true)]
    [InlineData("x_638397504000000000", "0_638397504000000000", false, false)]
    public void Whoever_used_it_later_is_right(string local, string cloud, bool isLocalChanged, bool isCloudChanged)
    {
        foreach (var record in new SaveData[] { new CountNextTime(), new CountNextTime2() })
        {
            record.Deserialize(local);
            record.SyncCloud(cloud, out var localChanged, out var cloudChanged);
            Assert.Equal((isLocalChanged, isCloudChanged), (localChanged, cloudChanged));
            Assert.True(record.IsEquals(isLocalChanged ? cloud : local));
            Assert.True(record.IsEquals(record.Serialize()));
        }
    }

    [Fact]
    public void A_record_marks_its_holder_and_is_stored_as_its_text()
    {
        var holder = new SaveDataController2<CountNextTime>("v1");
        Assert.False(holder.Dirty);
        holder.SaveData.Next();
        Assert.True(holder.Dirty);
        var dict = new LocalDictionary();
        holder.WriteLocal(dict);
        var read = new SaveDataController2<CountNextTime>("v1");
        read.ReadLocal(dict);
        Assert.Equal((1, holder.SaveData.NextTime, false), (read.SaveData.Count, read.SaveData.NextTime, read.Dirty));
        read.SetDefault();
        Assert.True(read.SaveData.IsDefault());
    }

    [Fact]
    public void Fields_tell_only_real_changes()
    {
        var record = new TestRecord();
        record.SetFields(null, []);
        record.SetFields("", [1, 2]);
        record.SetFields("", [1, 2]);
        Assert.Equal(1, record.Changes);
        record.SetFields("a", [1]);
        Assert.Equal(3, record.Changes);
        Assert.Equal((0b0111, true, true), record.MergeFlags(0b0101, 0b0011));
        Assert.Equal(("cloud", true, false), record.MergeID("", "cloud"));
        Assert.Equal((true, false), record.MergeEnd(null, new DateTime(2024, 1, 1)));
    }

    private sealed class TestRecord : SaveData
    {
        private readonly List<int> _numbers = [];
        private string? _text;

        public TestRecord()
        {
            IsUserData = true;
            SyncFuncs2.LocalLater = true;
            ChangedCallback = () => Changes++;
        }

        public int Changes { get; private set; }

        public void SetFields(string? newText, List<int> newNumbers)
        {
            Set(ref _text, newText);
            Set(_numbers, newNumbers);
        }

        public (int Value, bool IsLocalChanged, bool IsChangeCloud) MergeFlags(int local, int cloud)
        {
            var (isLocalChanged, isChangeCloud) = (false, false);
            SyncFlags(ref local, cloud, ref isLocalChanged, ref isChangeCloud);
            return (local, isLocalChanged, isChangeCloud);
        }

        public (string? Value, bool IsLocalChanged, bool IsChangeCloud) MergeID(string? local, string? cloud)
        {
            var (isLocalChanged, isChangeCloud) = (false, false);
            SyncID(ref local, cloud, ref isLocalChanged, ref isChangeCloud);
            return (local, isLocalChanged, isChangeCloud);
        }

        public (bool IsLocalChanged, bool IsChangeCloud) MergeEnd(DateTime? local, DateTime? cloud)
        {
            var (isLocalChanged, isChangeCloud) = (false, false);
            SyncEndTime(local, cloud, ref isLocalChanged, ref isChangeCloud);
            return (isLocalChanged, isChangeCloud);
        }

        public override bool IsDefault() => _text is null && _numbers.Count == 0;

        public override void SetDefault() => _text = null;

        public override string Serialize() => _text ?? "";

        public override void Deserialize(string json) => _text = json;

        public override bool IsEquals(string json) => _text.IsSame(json);
    }
}
