using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class SeasonPassTests : EventLifeTest
{
    private const string Tuning = "bundles/season_config/SeasonConfigsAssetBundle.json";

    /// <summary>Every reward has a bit of its own in the count of clowns, which nothing else gives to this player.</summary>
    private const string ShortSeason = """
        { "mileStonePass": { "mileStone": [0, 10, 20, 30] }, "mileStonePassDatas": [
          ["Clown|1", "Clown|2", "Clown|4_Joker|1", "Clown|8"],
          ["MaxLive|2_Clown|16", "Clown|32", "Clown|64", "Clown|128"],
          ["MaxLive|4_Clown|256", "Clown|512", "Clown|1024", "Clown|2048"]] }
        """;

    private bool _takesAll;

    private static GameObject Pass => PanelHelper.GetInstance<ISeasonPass>()!.gameObject;

    protected override bool Answer(BasePopup popup)
    {
        if (!_takesAll || popup is not ISeasonPass || GamePrefs.SeasonOver || !SeasonTrack.Free.HasUnClaimReward)
            return false;
        TapOnPass("Free", "TrackButton");
        return true;
    }

    private void TapOnPass(string part, string button) => Tap(Find(Find(Pass, part), button));

    /// <summary>Leaves him in front of the pass, with this many points.</summary>
    private void JoinShortSeason(int points)
    {
        Assets.Add(Tuning, ShortSeason);
        Begin(40);
        VisitUntil(HasIcon<ISeasonPass>);
        (GamePrefs.SeasonPoints, GamePrefs.Clowns) = (points, 0);
        TapHome(nameof(IconSeasonPass));
        LiveUntil<ISeasonPass>();
    }

    private void Buy(string track, string storeButton = "PayButton")
    {
        TapOnPass(track, "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        TapPart<IBuyTicketSeason>("BuyButton");
        AnswerStore(storeButton);
    }

    [Fact]
    public void Ten_levels_a_day_bring_most_of_a_season_and_then_the_next_begins()
    {
        _takesAll = true;
        Begin(40);
        VisitUntil(() => Seen.Contains(typeof(IPopupStartSeason)));
        Assert.Equal([typeof(IPopupStartSeason), typeof(ISeasonPass), typeof(IReward)], Seen.SkipWhile(IsOtherPopup).Take(3));
        var id = GamePrefs.SeasonSaveData.Id;
        for (var day = 0; day < 28; day++)
        {
            Assert.True(HasIcon<ISeasonPass>());
            WinLevels(10);
            Settle();
            ComeBackAfter(TimeSpan.FromDays(1));
            if (day < 27)
                Settle();
        }
        Assert.InRange(GamePrefs.SeasonCurrentMilestone, 20, 25);
        Assert.Equal(Enumerable.Range(0, GamePrefs.SeasonCurrentMilestone), Enumerable.Range(0, 25).Where(SeasonTrack.Free.IsClaimed));

        Settle();
        Assert.Contains(typeof(IPopupConfirm), Seen);
        VisitUntil(() => Seen.Contains(typeof(IPopupStartSeason)));
        Assert.Equal((id + 1, 0, true), (GamePrefs.SeasonSaveData.Id, GamePrefs.SeasonPoints, HasIcon<ISeasonPass>()));
        Assert.Equal([0], Enumerable.Range(0, 25).Where(SeasonTrack.Free.IsClaimed));

        static bool IsOtherPopup(Type popup) => popup != typeof(IPopupStartSeason);
    }

    [Fact]
    public void Points_count_from_the_first_visit_on_while_the_invitation_waits()
    {
        Begin(40);
        Interruption.Note();
        Settle();
        Assert.Equal((true, false), (HasIcon<ISeasonPass>(), Seen.Contains(typeof(IPopupStartSeason))));
        WinLevels(1);
        Assert.NotEqual(0, GamePrefs.SeasonPoints);
        VisitUntil(() => Seen.Contains(typeof(IPopupStartSeason)));
    }

    [Fact]
    public void The_points_of_a_played_level_fly_to_the_icon_and_open_a_stage_before_the_next_level()
    {
        JoinShortSeason(points: 5);
        Settle();
        PlayLevel();
        Assert.InRange(MainMenu.SeasonPoints, 5, 10);
        LiveUntil(static () => RewardFlights.IsFlying);
        LiveUntil<ISeasonPass>();
        Assert.Equal((2, 0), (GamePrefs.SeasonCurrentMilestone, MainMenu.SeasonPoints));
        LiveUntil(static () => OpenPopups.Any(static popup => popup is LevelInfo));
    }

    [Fact]
    public void A_full_chest_is_explained_when_the_points_have_landed()
    {
        JoinShortSeason(points: 0);
        Settle();
        StarChest.PreStarNumber = GamePrefs.ChestStars = Configs.CHEST_STAR_REQUIRES;
        WinLevels(1);
        LiveUntil(static () => RewardFlights.IsFlying);
        LiveUntil(static () => PanelHelper.IsOpen<IDialogue>());
        Assert.False(RewardFlights.IsFlying);
    }

    [Fact]
    public void Only_open_stages_of_held_tracks_can_be_claimed_and_each_only_once()
    {
        JoinShortSeason(points: 35);
        Assert.Equal((3, "5/30"), (GamePrefs.SeasonCurrentMilestone, Find(Pass, "Points").GetComponent<UiText>()!.Text));
        TapOnPass("Free3", "Plate");
        Assert.Equal("Reach stage 3 to collect this gift.", Notice);
        Host.Run(Game, 4);
        TapOnPass("Silver1", "Plate");
        Assert.Equal("This gift needs the Silver pass.", Notice);
        Host.Run(Game, 4);

        TapOnPass("Free1", "ClaimButton");
        LiveUntil<IReward>();
        LiveUntil<ISeasonPass>();
        TapOnPass("Free1", "Plate");
        Assert.Equal((2, true), (GamePrefs.Clowns, UserInput.Enabled));
        TapOnPass("Free", "TrackButton");
        Settle();
        Assert.Equal(1 + 2 + 4, GamePrefs.Clowns);
    }

    [Fact]
    public void A_pass_opens_its_track_and_raises_the_maximum_of_lives_until_the_season_ends()
    {
        JoinShortSeason(points: 10);
        var lives = GamePrefs.Lives;
        Buy("Silver", "CancelButton");
        CloseNotice();
        UntilPopup<IBuyTicketSeason>();
        Assert.False(GamePrefs.BoughtSeasonPass);
        LiveUntil<ISeasonPass>();

        Buy("Silver");
        LiveUntil<ISeasonPass>();
        Assert.Equal((7, UserNameType.Silver, 0), (GamePrefs.MaxLives, GamePrefs.UserNameType, GamePrefs.Clowns));
        Assert.Equal("MaxLive|7", SeasonTrack.Silver.GetRewards(0)[0].ToCSV());
        Assert.Equal("MaxLive|11", SeasonTrack.Golden.GetRewards(0)[0].ToCSV());
        TapOnPass("Silver", "TrackButton");
        Settle();
        Assert.Equal((16 + 32, lives), (GamePrefs.Clowns, GamePrefs.Lives));

        ComeBackAfter(TimeSpan.FromDays(1));
        Settle();
        Assert.Equal((7, UserNameType.Silver), (GamePrefs.MaxLives, GamePrefs.UserNameType));
        ComeBackAfter(TimeSpan.FromDays(27));
        VisitUntil(static () => !GamePrefs.BoughtSeasonPass);
        Assert.Equal((5, UserNameType.Default), (GamePrefs.MaxLives, GamePrefs.UserNameType));
    }

    [Theory]
    [InlineData(1, "MaxLive|7 Clown|16")]
    [InlineData(28, "Clown|16")]
    public void More_lives_are_promised_only_while_the_season_lasts(int days, string shown)
    {
        JoinShortSeason(points: 0);
        SeasonTrack.Silver.Activate();
        LetPass(TimeSpan.FromDays(days));
        Assert.Equal(shown, string.Join(' ', SeasonTrack.Silver.Claim(0).Select(static item => item.ToCSV())));
    }

    [Fact]
    public void The_golden_pass_is_offered_until_it_is_bought_and_then_leads_to_its_track()
    {
        JoinShortSeason(points: 0);
        Settle();
        var (offer, calls) = (new GoldenPassOffer(), 0);
        Assert.True(offer.IsDue);
        offer.Run(() => calls++);
        UntilPopup<IBuyTicketSeason>();
        TapPart<IBuyTicketSeason>("BuyButton");
        AnswerStore();
        LiveUntil<ISeasonPass>();
        Settle();
        Assert.Equal((1, false, 9), (calls, offer.IsDue, GamePrefs.MaxLives));
    }

    [Fact]
    public void On_the_last_day_only_the_season_itself_sells_the_golden_pass_and_says_how_long_it_lasts()
    {
        JoinShortSeason(points: 10);
        LetPass(TimeSpan.FromDays(27));
        Assert.False(new GoldenPassOffer().IsDue);
        TapOnPass("Golden", "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        var time = Find(PanelHelper.GetInstance<IBuyTicketSeason>()!.gameObject, "TimeLeft").GetComponentInChildren<UiText>()!;
        Assert.Matches("^[0-9]+h [0-9]+m left$", time.Text);
    }

    [Fact]
    public void The_offer_of_a_pass_follows_the_picture_of_the_player()
    {
        JoinShortSeason(points: 0);
        TapOnPass("Golden", "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        TapPart<IBuyTicketSeason>("CloseButton");
        Host.Run(Game, 0.5);
        GamePrefs.AvatarID = 19;
        Messenger.Broadcast(EventID.ChangeAvatar);
        TapOnPass("Golden", "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        var images = PanelHelper.GetInstance<IBuyTicketSeason>()!.gameObject.GetComponentsInChildren<Image>();
        Assert.Contains("avatars/avatar-19", images.Select(static image => image.Sprite?.Name));
    }

    [Fact]
    public void A_pass_that_is_paid_after_its_popup_has_gone_is_still_given()
    {
        JoinShortSeason(points: 0);
        Settle();
        ProcessIAPSystem.Instance.OnLateSuccess(SeasonConfigsAssetBundle.SilverPass, "late");
        Assert.Equal((true, false), (GamePrefs.BoughtSeasonSilver, GamePrefs.BoughtSeasonGold));

        GamePrefs.SetSeasonClaimedReward();
        ProcessIAPSystem.Instance.OnLateSuccess(SeasonConfigsAssetBundle.GoldenPass, "later");
        Assert.Equal(256, GamePrefs.Clowns);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_late_payment_opens_the_track_before_his_eyes_and_ends_its_offer(bool isOfferOpen)
    {
        JoinShortSeason(points: 0);
        if (isOfferOpen)
        {
            TapOnPass("Silver", "TrackButton");
            UntilPopup<IBuyTicketSeason>();
        }
        ProcessIAPSystem.Instance.OnLateSuccess(SeasonConfigsAssetBundle.SilverPass, "late");
        Host.Run(Game, 5);
        TapOnPass("Silver0", "ClaimButton");
        Settle();
        Assert.Equal(16, GamePrefs.Clowns);
    }

    [Fact]
    public void A_pass_whose_season_ends_before_the_tap_is_not_sold()
    {
        JoinShortSeason(points: 0);
        TapOnPass("Golden", "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        LetPass(TimeSpan.FromDays(28));
        TapPart<IBuyTicketSeason>("BuyButton");
        Host.Run(Game, 0.1);
        Assert.Equal("Ended", Notice);
        Settle();
        Assert.Equal((1, 0, false), (GamePrefs.Clowns, GamePrefs.BoughtIAPCount, GamePrefs.HasUnsettledSeason));
    }

    [Fact]
    public void A_pass_whose_season_ends_in_front_of_the_store_still_gives_what_was_reached()
    {
        JoinShortSeason(points: 10);
        TapOnPass("Golden", "TrackButton");
        UntilPopup<IBuyTicketSeason>();
        TapPart<IBuyTicketSeason>("BuyButton");
        UntilPopup<ITestStore>();
        LetPass(TimeSpan.FromDays(28));
        AnswerStore();
        Settle();
        Assert.Equal((1 + 2 + 256 + 512, false), (GamePrefs.Clowns, GamePrefs.HasUnsettledSeason));
    }

    [Fact]
    public void A_pass_without_a_product_cannot_be_bought()
    {
        PanelHelper.ShowBuyTicketSeason([], SeasonConfigsAssetBundle.GoldenPass, silver: false, null, null);
        UntilPopup<IBuyTicketSeason>();
        TapPart<IBuyTicketSeason>("BuyButton");
        Host.Run(Game, 1);
        Assert.IsAssignableFrom<IBuyTicketSeason>(OpenPopups.Last());
    }

    [Fact]
    public void A_game_that_is_left_open_settles_the_season_and_joins_the_next()
    {
        JoinShortSeason(points: 10);
        Settle();
        var id = GamePrefs.SeasonSaveData.Id;
        LetPass(TimeSpan.FromDays(28));
        VisitUntil(() => GamePrefs.SeasonSaveData.Id > id);
        Assert.Equal((true, 1 + 2), (HasIcon<ISeasonPass>(), GamePrefs.Clowns));
    }

    [Theory]
    [InlineData("Free1", "ClaimButton", 2)]
    [InlineData("Free", "TrackButton", 1 + 2 + 4)]
    public void A_claim_is_there_exactly_once_whenever_the_game_is_killed(string part, string button, int clowns)
    {
        JoinShortSeason(points: 30);
        var results = KillAtEveryFrame(() =>
        {
            TapOnPass(part, button);
            Settle();
        }, static () => (GamePrefs.Clowns, GamePrefs.ClaimedSeasonFreeRewards(1)));
        Assert.Equal([(0, false), (clowns, true)], results);
    }

    [Fact]
    public void A_season_that_ends_while_its_pass_is_open_pays_all_that_was_reached_however_the_game_is_killed()
    {
        JoinShortSeason(points: 10);
        GamePrefs.BoughtSeasonGold = true;
        // Enough for a stage that he has not yet seen opening.
        GamePrefs.SeasonPoints = 30;
        var results = KillAtEveryFrame(() =>
        {
            LetPass(TimeSpan.FromDays(28));
            Settle();
            Assert.False(HasIcon<ISeasonPass>());
        }, () =>
        {
            VisitUntil(static () => !GamePrefs.HasUnsettledSeason || GamePrefs.SeasonPoints == 0);
            return GamePrefs.Clowns;
        });
        Assert.Equal([1 + 2 + 4 + 256 + 512 + 1024], results);
    }

    [Fact]
    public void After_two_months_away_the_old_season_is_closed_without_rewards_and_a_new_one_is_joined()
    {
        JoinShortSeason(points: 30);
        GamePrefs.BoughtSeasonGold = true;
        var id = GamePrefs.SeasonSaveData.Id;
        ComeBackAfter(TimeSpan.FromDays(61));
        VisitUntil(HasIcon<ISeasonPass>);
        Assert.Equal((id + 2, 0, 5), (GamePrefs.SeasonSaveData.Id, GamePrefs.SeasonPoints, GamePrefs.MaxLives));
        Assert.Equal((UserNameType.Default, false), (GamePrefs.UserNameType, GamePrefs.BoughtSeasonGold));
        Assert.InRange(GamePrefs.Clowns, 0, 6);
    }

    [Fact]
    public void A_broken_bundle_hides_the_season_and_loses_no_points()
    {
        JoinShortSeason(points: 30);
        Assets.Add(Tuning, "{");
        ComeBackAfter(TimeSpan.FromDays(1));
        Settle();
        Assert.False(HasIcon<ISeasonPass>());
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("bundle season_config"));

        WinLevels(1);
        Settle();
        Assert.False(HasIcon<ISeasonPass>());
        Assets.Add(Tuning, ShortSeason);
        WinLevels(0);
        Settle();
        Assert.True(HasIcon<ISeasonPass>());
        Assert.InRange(GamePrefs.SeasonPoints, 35, 40);
    }

    [Fact]
    public void The_icon_is_marked_while_a_gift_waits_or_a_stage_is_reached()
    {
        Begin(40);
        VisitUntil(HasIcon<ISeasonPass>);
        Assert.True(IconSaysSomethingWaits<ISeasonPass>());
        SeasonTrack.Free.ClaimAll();
        Assert.False(IconSaysSomethingWaits<ISeasonPass>());
        GamePrefs.SeasonPoints += 100;
        Assert.True(IconSaysSomethingWaits<ISeasonPass>());
    }

    [Fact]
    public void He_stands_on_the_map_while_the_points_of_a_win_fly()
    {
        Begin(40);
        VisitUntil(HasIcon<ISeasonPass>);
        PlayLevel();
        LiveUntil(static () => MainMenu.SeasonPoints == 0);
        Host.Run(Game, 0.5);
        var avatar = PanelHelper.MainSaga!.gameObject.GetComponentInChildren<SagaAvatar>()!;
        Assert.Equal((40, 1, false), (avatar.Level, avatar.Board.transform.LocalScale.X, MainMenu.Instance!.Visit.IsSettled));
    }
}
