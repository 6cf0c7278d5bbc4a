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
    /// <summary>He has taken part from his first visit on, but none had room for the invitations.</summary>
    [Fact]
    public void On_its_last_day_an_event_only_waits_behind_its_icon()
    {
        Begin(185);
        Interruption.Note();
        Settle();
        Assert.Equal(GamePrefs.RollAndWinEndTime, GamePrefs.DecoSimulationEndTime);
        ComeBackAfter(GamePrefs.RollAndWinEndTime!.Value - TimeHelper.Now - TimeSpan.FromHours(1));
        for (var visit = 0; visit < 8; visit++)
        {
            Settle();
            WinLevels(0);
        }
        Settle();
        Assert.True(HasIcon<IPopupRollnWin>() && HasIcon<IPopupDecoSimulation>());
        Assert.Empty(Seen.Intersect([typeof(IPopupStartRollnWin), typeof(IPopupStartDecoSimulation)]));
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
