using System;
using System.Linq;
using Game.Tests.Player.SavedGame;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

/// <summary>Whatever the code calls a value, it must stay under the key and the number that it has in the files of players.</summary>
public sealed class RichPlayerTests : SavedGameTest
{
    private static readonly DateTime _end = new(2030, 1, 1, 12, 0, 0);

    private const string Common = """
        b:0
        _b:501
        __b:[e0f27f61:0_0,0bc7db9a:501_0]
        b.ledger:
        c:3
        _c2:502
        c6:01/01/2030 12:00:00
        d:4
        _d2:503
        _e:504
        _e2:505
        _e3:506
        _e4:507
        _e5:508
        _e6:509
        _e7:510
        a5:786687
        a7:511
        f:32767
        f1:68719476735
        f3:31
        s2:[i:5,a:120,b:7,c:2,d:4,e:8,f:5,g:640290960000000000]
        to:[i:9,b:season1,c:table2,f:3,g:99,h:1]
        pj:[i:8,a:10,b:11,c:88,d:9,f:5,g:640290960000000000]
        rw2:[i:6,a:17,a2:18,b:2,c:3,d:4,e:33,f:5,t:640290960000000000]
        dcs:[i:7,a:77,s:1,a2:79,b:78,f:9,f2:2,t:640290960000000000,l:0|0|3]
        _r:511
        _l2:40
        _l4:6
        l27:01/01/2030 12:00:00
        l30:64
        l31:1
        txn:t1|t2
        mny:55.5
        q6:JUNCTION
        """;

    public RichPlayerTests()
    {
        WriteFile((null, "[v:26,_a6:12,_a7:150,_a9:44,a10:3,k1:4]"));
        Load();
        Write("Common", Common.ReplaceLineEndings("\n"));
        Write("Progress", "p2:205\np3:204\nstg1:4\nstg2:003");
        Write("Score", "scg1:[5555]\nscg2:[0,7777]");
        UserData.Init(null);

        static void Write(string name, string text)
            => FileHelper.SaveBinary(text, $"UserDatas/Default/{name}.data", createDirectoryIfNotExists: true);
    }

    [Fact]
    public void A_player_has_what_he_earned_and_paid_for()
    {
        Assert.Equal((501, 3, 502, _end), (GamePrefs.Coins, UserData.FreeLives, UserData.ExtraLives, GamePrefs.UnlimitedLivesEndTime));
        Assert.Equal((4, 503, 511), (UserData.FreeTickets, UserData.ExtraTickets, GamePrefs.BrainOutTickets));
        Assert.Equal((504, 505, 506, 507), (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars));
        Assert.Equal((508, 509, 510), (GamePrefs.NextCars, GamePrefs.AddMoves, GamePrefs.DoubleManas));
        Assert.Equal((205, 204), (GamePrefs.MaxLevel, GamePrefs.CurrentLevel));
        Assert.Equal((3, 2, 5555, 7777), (GamePrefs.GetStar(1), GamePrefs.GetStar(103), GamePrefs.GetScores(1), GamePrefs.GetScores(102)));
        Assert.Equal((12, 3, 150), (GamePrefs.ChestStars, GamePrefs.CountStarChest, GamePrefs.PiggyCoins));
        Assert.Equal((44, true), (GamePrefs.StartRewardStars, GamePrefs.IsClaimedStartReward(2)));
        Assert.Equal(("t1|t2", "JUNCTION"), (UserData.GrantedTransactions, UserData.GiftCodes));
        Assert.Equal((55.5f, 40, 6), (GamePrefs.TotalIAPMoney, GamePrefs.SumUserBuy, GamePrefs.BoughtIAPCount));
        Assert.Equal((true, true, _end), (GamePrefs.Subscribed, GamePrefs.MonthlySubscribed, GamePrefs.EndDaySubscription));
    }

    [Fact]
    public void His_events_go_on()
    {
        var season = GamePrefs.SeasonSaveData;
        Assert.Equal((5, 120, 7, _end), (season.Id, season.Points, season.CurrentMilestone, season.EndTime));
        Assert.Equal((false, true), (season.BoughtSilver, season.BoughtGold));
        Assert.True(season.ClaimedFreeRewards(1) && season.ClaimedSilverRewards(2) && season.ClaimedGoldRewards(3));
        var race = GamePrefs.TournamentSaveData;
        Assert.Equal((9, "season1", "table2", 99), (race.Id, race.TournamentID, race.TableID, race.Points));
        Assert.Equal((TournamentState.Joined, true, false), (race.TournamentState, race.BoughtOffer, race.BoughtOffer2));
        var jam = GamePrefs.ParkingJamSaveData;
        Assert.Equal((8, 10, 11, 88, 9, _end), (jam.Id, jam.CurrentLevel, jam.NextLevel, jam.Tickets, jam.Ices, jam.EndTime));
        Assert.True(jam.Started && jam.ClaimedStageRewards(2));
        var dice = GamePrefs.RollAndWinSaveData;
        Assert.Equal((6, 17, 33, _end), (dice.Id, dice.Points, dice.Dices, dice.EndTime));
        Assert.Equal((2, 3, 4, true, true), (dice.CurrentStage, dice.CurrentLap, dice.CurrentCell, dice.Started, dice.BoughtOffer1));
        var fair = GamePrefs.DecoSimulationSaveData;
        Assert.Equal((7, 77, 78, 3, _end), (fair.Id, fair.Points, fair.RewardPoints, fair.GetLevel(2), fair.EndTime));
        Assert.True(fair.Started && fair.BoughtOffer2 && fair.ClaimedStageRewards(1));
    }

    /// <summary>He has them all, and they come in the order of their numbers.</summary>
    [Fact]
    public void His_marks_mean_what_they_meant()
    {
        Assert.Equal("RainbowBusUnlocked TowTruckUnlocked PoliceCarUnlocked ChangeCarUnlocked NextCarUnlocked AddMoveUnlocked "
            + "DoubleManaUnlocked LuckyCardFirstFreePick LuckyCardClaimedULive ChangedName LoggedInFacebook RatedUs AdsRemoved "
            + "ClaimedLoseRewards ClaimedPremiumRewards",
            List<UserDataFlags>(UserData.IsOn));
        Assert.Equal("BoughtBundle299 BuyCoinLimitedTime BuySuperOffer BoughtSuperOfferUnderLevel60 Subscribed",
            List<UserDataIAPFlags>(UserData.IsOn));
        Assert.Equal("PoliceGirl Mechanic Nurse Pilot PoliceBoy Pumpkin Turkey Dog DefaultGirl DefaultBoy",
            List<UserAvatarType>(static type => GamePrefs.IsBoughtAvatar((int)type)));
        Assert.Equal("White Purple Green Blue RedStars PurpleStars Silver Golden XmasCandy",
            List<UserAvatarBorderType>(static type => GamePrefs.IsBoughtAvatarBorder((int)type)));
        Assert.Equal("LuckyWheel UITarget Offer Rush Rating Joker Clown PoliceCar StarChest ShowAdsWinGame Garage RetryAndHelp "
            + "NoMoreMoveBuyCoin NoMoreMoveOffer Hint UnlockLive UnlockCoin EventOffer FreeVideoCoin TutorialStarChest SpecialOffer "
            + "PiggyPack NextCar AddMoves DoubleMana ChangeCar StarterReward UnlockRanking DailyReward LuckyCards MiniGame "
            + "Adventure PremiumReward BrainOut ParkingJam MatchThree",
            List<UnlockFunctionType>(UserData.IsFunctionUnlocked));

        static string List<T>(Func<T, bool> isOn) where T : struct, Enum => string.Join(' ', Enum.GetValues<T>().Where(isOn));
    }
}
