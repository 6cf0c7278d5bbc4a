using Nimbril;

namespace Game.Tests.Storage;

/// <summary>A small group of a player's values.</summary>
internal sealed class TestGroup : GroupDataController
{
    public TestGroup(string folder = "UserDatas/test", UpgradeDataHandler? upgrade = null)
        : base(upgrade)
    {
        FolderName = folder;
        Construct(Coins, Level, Name, Sound, Installed, Device, Stars, Scores, Streak, Claimed, Bought, OfferEnd);
        UserData.GroupDataControllers = [this];
    }

    public SharedIntController Coins { get; } = new(Keys2.Coin);

    public IntController2 Level { get; } = new(Keys2.MaxLevel, 1, SyncFuncs2.GreaterThan);

    public StringController2 Name { get; } = new(Keys2.UserName);

    public BoolController2 Sound { get; } = new("sound", true);

    public DateTimeController2 Installed { get; } = new(Keys2.InstallTime, DateTimeSyncType2.LessThan);

    public IntController2 Device { get; } = new("device", SyncFuncs2.Local);

    public StarController Stars { get; } = new(Keys2.StarGroupPrefix, 100);

    public ScoreController Scores { get; } = new(Keys2.ScoreGroupPrefix, 100);

    public IntController2 Streak { get; } = new(Keys2.WinStreak);

    public DateTimeController2 OfferEnd { get; } = new(Keys2.Show2PacksTime);

    public FlagsController Claimed { get; } = new(Keys2.ClaimedPremiumRewards);

    public FlagsController Bought { get; } = new(Keys2.IAPFlags, UserData.MergeIAPFlags);

    public override GroupFlags GroupFlag => GroupFlags.Common;

    public override string GroupKey => "Common";

    public override string KeyLastGlobalTime => Keys2.CommonLastGlobalTime;

    public override string KeyLastLocalTime => Keys2.CommonLastLocalTime;

    public TestGroup Load()
    {
        LoadLocalDictionary();
        UpgradeLocalDictionary();
        ReadLocalDictionary();
        return this;
    }
}
