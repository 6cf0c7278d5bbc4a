using System;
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

    private sealed class Harvest : BaseEventAssetBundle<Harvest>
    {
        public override SpecialEventType EventType => SpecialEventType.Thanksgiving;

        protected override (string? Url, int Version) Source => ($"https://{Configs.BundleHost}/Harvest.zip", 0);
    }
}
