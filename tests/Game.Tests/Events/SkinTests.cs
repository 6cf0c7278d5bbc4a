using System;
using Engine;
using Game.Tests.Player;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class SkinTests : PlayerTest
{
    public SkinTests()
        : base("""{ "maxLevel": 100 }""")
    {
    }

    [Fact]
    public void A_skin_is_in_use_from_its_level_on_and_is_dropped_on_the_home_screen_after_its_end()
    {
        SetClock(new DateTime(2027, 11, 20));
        SetRemote("""{ "event_name_id": "thanksgiving", "event_end_time": "25/11/27" }""");
        Assets.Add("bundles/Harvest/Harvest.json", "{}");
        GamePrefs.MaxLevel = RemoteConfig.LevelUnlockEvent - 1;
        EventAssetBundle.UpdateEvent();
        EventAssetBundle.UpdateEvent();
        Host.Run(Game, 0.5);
        Assert.Single(Host.Web.Requests);
        Assert.False(EventAssetBundle.Active);

        GamePrefs.MaxLevel++;
        SetClock(new DateTime(2027, 11, 26));
        Assert.True(EventAssetBundle.Active);
        EventAssetBundle.UpdateEvent();
        EventAssetBundle.UpdateEvent();
        Host.Run(Game, 0.5);
        Assert.False(EventAssetBundle.Active);
    }

    [Theory]
    [InlineData("2027-10-14", SpecialEventType.None)]
    [InlineData("2027-10-15", SpecialEventType.Halloween)]
    [InlineData("2027-11-06", SpecialEventType.None)]
    [InlineData("2027-12-10", SpecialEventType.Xmas)]
    [InlineData("2028-01-06", SpecialEventType.Xmas)]
    [InlineData("2028-01-07", SpecialEventType.None)]
    public void The_shipped_calendar_announces_the_skins_but_no_themed_event(string day, SpecialEventType skin)
    {
        SetClock(DateTime.Parse(day).AddHours(12));
        SetRemote(FolderAssets.BesideProgram().ReadText("config/remote.json")!);
        Assert.Equal((skin, false, false), (RemoteConfig.EventType, SpecialEventManager.HasEvent, SpecialEventManager.Xmas));
    }

    [Fact]
    public void The_season_pass_counts_from_the_first_point_until_the_game_is_closed()
    {
        Assert.False(SpecialEventManager.SeasonPassEnabled);
        GamePrefs.SeasonPoints = 1;
        Assert.True(SpecialEventManager.SeasonPassEnabled);
        GamePrefs.SeasonPoints = 0;
        Assert.True(SpecialEventManager.SeasonPassEnabled);
    }

    private sealed class Harvest : BaseEventAssetBundle<Harvest>
    {
        public override SpecialEventType EventType => SpecialEventType.Thanksgiving;

        protected override (string? Url, int Version) Source => ($"https://{Configs.BundleHost}/Harvest.zip", 0);
    }
}
