using System;
using Pellwright.Server;

namespace Nimbril;

/// <content>The tournament.</content>
public static partial class GamePrefs
{
    public static TournamentSaveData TournamentSaveData => UserData.TournamentSaveData;

    public static string? TournamentUserID { get => TournamentSaveData.UserID; set => TournamentSaveData.UserID = value; }
    public static string? TournamentID => TournamentSaveData.TournamentID;
    public static string? TournamentTableID { get => TournamentSaveData.TableID; set => TournamentSaveData.TableID = value; }
    public static TournamentState TournamentState
    {
        get => TournamentSaveData.TournamentState;
        set => TournamentSaveData.TournamentState = value;
    }
    public static int TournamentRankingPoints { get => TournamentSaveData.Points; set => TournamentSaveData.Points = value; }
    public static bool BoughtTournamentOffer { get => TournamentSaveData.BoughtOffer; set => TournamentSaveData.BoughtOffer = value; }
    public static bool BoughtTournamentOffer2 { get => TournamentSaveData.BoughtOffer2; set => TournamentSaveData.BoughtOffer2 = value; }

    public static bool DuringTournament => TournamentState.DuringTournament();

    /// <summary>It runs, or its prize is still to be handed out.</summary>
    public static bool HasUnsettledTournament => DuringTournament || TournamentState == TournamentState.Ended;

    public static bool CanShowTournamentOffer
        => DuringTournament && !DuringRollAndWin && !DuringDecoSimulation && !(BoughtTournamentOffer && BoughtTournamentOffer2);

    public static bool IsOldTournament() => TournamentSaveData.Id >= 1 && TournamentSaveData.Id < RemoteConfig.TournamentId;

    /// <summary>
    /// For each start. Only the server knows the times and prizes of another one; until it has told them, that one has no icon.
    /// </summary>
    internal static void ResumeTournament(Callback done)
    {
        // He has changed to another server, which knows neither his table nor the race.
        if (CurrentPlayer.HasAccount && TournamentUserID is { Length: > 0 } userID && userID != CurrentPlayer.ID)
        {
            TournamentSaveData.Leave();
            ServerHelper.ClearTournament();
        }
        var id = TournamentID;
        TournamentSaveData.Resume(RemoteConfig.TournamentId);
        if (id != TournamentID)
            ServerHelper.ClearTournament();
        if (DuringTournament && ServerHelper.CurrentTournament is null)
            TournamentEvent.AskServer<bool>(static answered => ServerHelper.UpdateTournament(() => answered(true)), _ => done());
        else
            done();
    }

    /// <param name="tournamentID">As the server calls it.</param>
    public static void NewTournament(string tournamentID, DateTime? rewardTime = null)
        => TournamentSaveData.Construct(Math.Max(1, RemoteConfig.TournamentId), tournamentID, TournamentState.New, rewardTime);

    /// <summary>A player who has none yet begins with the next one, so that this one's start gets in the way of no other.</summary>
    private static void PassOverTournament()
    {
        if (TournamentState == TournamentState.None)
            TournamentSaveData.Construct(Math.Max(1, RemoteConfig.TournamentId), "", TournamentState.Expired);
    }
}
