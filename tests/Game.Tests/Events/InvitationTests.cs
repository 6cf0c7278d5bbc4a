using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class InvitationTests : EventLifeTest
{
    private static readonly Type[] _invitations =
    [
        typeof(IPopupStartSeason), typeof(IPopupStartTournament), typeof(IPopupStartMinEvent), typeof(IPopupStartRollnWin),
        typeof(IPopupStartDecoSimulation),
    ];

    /// <summary>Of the events that the player is in before he is invited.</summary>
    private static readonly Type[] _ownInvitations
        = [typeof(IPopupStartSeason), typeof(IPopupStartRollnWin), typeof(IPopupStartDecoSimulation)];

    private static readonly Type[] _maps
        = [typeof(ISeasonPass), typeof(ITournamentRanking), typeof(IPopupMinEvent), typeof(IPopupRollnWin), typeof(IPopupDecoSimulation)];

    /// <summary>He wants none of it.</summary>
    protected override bool Answer(BasePopup popup)
    {
        if (!IsInvitation(popup.PopupType))
            return false;
        Host.Input.Press(Key.Escape);
        return true;
    }

    [Fact]
    public void Each_event_invites_once_and_after_a_no_it_waits_behind_its_icon()
    {
        Begin(286);
        VisitUntil(() => _invitations.All(Seen.Contains));
        for (var visit = 0; visit < 4; visit++)
        {
            WinLevels(0);
            Settle();
        }
        Assert.Equal(_invitations.Length, Seen.Count(_invitations.Contains));
        Assert.Empty(Seen.Intersect(_maps));
        Assert.True(HasIcon<ISeasonPass>() && HasIcon<ITournamentRanking>() && HasIcon<IParkingJam>() && HasIcon<IPopupRollnWin>()
            && HasIcon<IPopupDecoSimulation>());
    }

    /// <summary>He takes part from his first visit on, but it has no room for invitations.</summary>
    private void BeginBusily()
    {
        Begin(185);
        Interruption.Note();
        Settle();
        Assert.True(HasIcon<ISeasonPass>() && HasIcon<IPopupRollnWin>() && HasIcon<IPopupDecoSimulation>());
        Assert.False(HasIcon<IRollnWinOffer>() || HasIcon<IDecoSimulationOffer>());
        Assert.Empty(Seen.Intersect(_ownInvitations));
    }

    [Fact]
    public void Won_levels_earn_for_each_event_before_its_invitation()
    {
        BeginBusily();
        WinLevels(1);
        Assert.DoesNotContain(0, (int[])
            [GamePrefs.SeasonPoints, GamePrefs.ParkingJamTickets, GamePrefs.RollAndWinPoints, GamePrefs.DecoSimulationPoints]);
    }

    [Fact]
    public void An_invitation_comes_before_the_daily_reminder_of_another_event()
    {
        BeginBusily();
        GamePrefs.DecoSimulationStarted = true;
        VisitUntil(static () => !MainMenu.ShowPopupDuringEvent);
        Assert.Equal([typeof(IPopupStartMinEvent), typeof(IPopupDuringEvent)], Seen.TakeLast(2));
    }

    [Fact]
    public void An_invitation_that_found_no_room_may_still_come_on_the_last_day()
    {
        BeginBusily();
        Assert.Equal(GamePrefs.RollAndWinEndTime, GamePrefs.DecoSimulationEndTime);
        ComeBackAfter(GamePrefs.RollAndWinEndTime!.Value - TimeHelper.Now - TimeSpan.FromHours(1));
        VisitUntil(() => _ownInvitations.All(Seen.Contains));
    }

    /// <summary>For who plays so slowly that each win brings an ad.</summary>
    private void VisitAfterAd()
    {
        WinLevels(0);
        Interruption.Note();
        Settle();
    }

    [Fact]
    public void Invitations_come_though_no_visit_has_room_but_one_at_a_time_and_not_after_a_sale()
    {
        BeginBusily();
        // The last of these visits announces a feature, which comes first.
        for (var visit = 0; visit < 9; visit++)
            VisitAfterAd();
        Assert.Equal((false, 0), (MainMenu.HasUnlockFunction, Seen.Count(_ownInvitations.Contains)));
        (GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy) = (Configs.HalfFullPiggyPack, true);
        for (var count = 0; count <= _ownInvitations.Length; count++)
        {
            VisitAfterAd();
            Assert.Equal((true, count), (Seen.Contains(typeof(ISafePack)), Seen.Count(_ownInvitations.Contains)));
        }
    }

    [Fact]
    public void An_invitation_comes_though_each_visit_has_something_that_cannot_wait()
    {
        BeginBusily();
        for (var visit = 0; !_ownInvitations.Any(Seen.Contains); visit++)
        {
            Assert.True(visit < 24, "It never had its turn.");
            GamePrefs.IsNoticeFullPiggy = true;
            VisitAfterAd();
        }
    }

    [Theory]
    [InlineData(nameof(IconSeasonPass), typeof(IPopupStartSeason))]
    [InlineData(nameof(IconRollAndWin), typeof(IPopupStartRollnWin))]
    [InlineData(nameof(IconSimulation), typeof(IPopupStartDecoSimulation))]
    public void Whoever_taps_the_icon_first_is_invited_there_and_not_again(string icon, Type invitation)
    {
        BeginBusily();
        TapHome(icon);
        LiveUntil(() => Seen.Contains(invitation));
        VisitUntil(() => _ownInvitations.All(Seen.Contains));
        Assert.Single(Seen, invitation);
    }

    [Fact]
    public void What_has_begun_on_another_device_needs_no_invitation()
    {
        BeginBusily();
        (GamePrefs.RollAndWinStarted, GamePrefs.DecoSimulationStarted) = (true, true);
        SeasonTrack.Free.Claim(0);
        for (var visit = 0; visit < 8; visit++)
        {
            WinLevels(0);
            Settle();
        }
        Assert.Empty(Seen.Intersect(_ownInvitations));
        Assert.True(HasIcon<IRollnWinOffer>() && HasIcon<IDecoSimulationOffer>());
    }

    /// <summary>Else who plays once a week would miss the next edition, or the presents of the season.</summary>
    [Fact]
    public void Ends_wait_for_no_quieter_visit()
    {
        Begin(185);
        VisitUntil(static () => GamePrefs.ParkingJamId > 0);
        GamePrefs.ParkingJamStarted = true;
        var season = GamePrefs.SeasonSaveData.Id;
        ComeBackAfter(TimeSpan.FromDays(28));
        Interruption.Note();
        Settle();
        Assert.Equal((season + 1, true, true), (GamePrefs.SeasonSaveData.Id, HasIcon<ISeasonPass>(), HasIcon<IParkingJam>()));
    }
}
