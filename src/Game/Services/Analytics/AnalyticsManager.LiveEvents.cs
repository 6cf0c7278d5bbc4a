/*
 * Reports the season pass, the parking jam, roll and win, the decoration game and tournaments to
 * the game server. Small private helpers either start an event with the fields its group shares,
 * as TournamentEvent and DecoEvent do, or add such fields to one already begun. The public methods
 * chain their own fields on and finish with Send. Much of the player's state is read from
 * GamePrefs at the moment of the call, so call these methods before that state is reset.
 */
using System.Collections.Generic;

namespace Nimbril;

/// <content>The live events: how they start, go on, pay and end.</content>
public static partial class AnalyticsManager
{
    // The season pass.

    public static void LogStartSeason() => LogStart("StartSeason");

    /// <summary>
    /// The claim is sent before LogGetItems runs, so the shared dictionary is free again by then.
    /// LogGetItems is called even while the server switch is off, and it receives null rewards
    /// unchanged.
    /// </summary>
    public static void LogClaimSeasonRewards(SeasonPassType passType, int stage, IEnumerable<ItemData>? rewards)
    {
        ServerEvent?.Always(Keys.Type, passType).Always(Keys.Stage, stage).AddMaxLevel().Send("ClaimSeasonRewards");
        LogGetItems(rewards, passType.ToGetFromType(), stage);
    }

    /// <summary>
    /// Starts from SeasonEvent, not ServerEvent, because AddSeasonStage needs the season's table.
    /// If the table is not loaded, nothing is sent for the purchase.
    /// </summary>
    public static void LogBuySeasonPass(SeasonPassType seasonPassType)
        => SeasonEvent?.Always(Keys.Type, seasonPassType).AddSeasonStage().AddMaxLevel().Send("BuySeasonPass");

    public static void LogSeasonEnded() => SeasonEvent?.AddSeasonStage().AddMaxLevel().AddCoinsBoosters().Send("SeasonEnded");

    /// <summary>The stage is not known without the season's table.</summary>
    private static Dictionary<string, object?>? SeasonEvent => SeasonConfigsAssetBundle.Instance is null ? null : ServerEvent;

    /// <summary>
    /// The stage is worked out from the player's season points, not passed in. Call it only on a
    /// dictionary that came from SeasonEvent, which has checked that the table is there.
    /// </summary>
    private static Dictionary<string, object?> AddSeasonStage(this Dictionary<string, object?> dict)
        => dict.Always(Keys.MaxStage, SeasonConfigsAssetBundle.GetSeasonMaxStage(GamePrefs.SeasonPoints));

    public static void LogClaimXmasTreeDecorRewards(int stage, IEnumerable<ItemData>? rewards)
    {
        ServerEvent?.Always(Keys.Stage, stage).AddMaxLevel().Send("ClaimXmasTreeRewards");
        LogGetItems(rewards, GetFromType.XmasTreeDecorRewards, stage);
    }

    // The parking jam.

    public static void LogStartParkingJam() => LogStart("StartParking");

    /// <summary>
    /// No level is passed in when the event ends, so the next level to play is taken from
    /// GamePrefs.
    /// </summary>
    public static void LogParkingJamEnded() => ServerEvent?.AddParkingJamParams(GamePrefs.ParkingJamNextLevel).Send("ParkingEnded");

    public static void LogPlayParkingJam(int level) => ServerEvent?.AddParkingJamParams(level).Send("PlayParking");

    /// <summary>
    /// UsedIce appears only when true, as 1, while a PlayTime of 0 is still sent.
    /// </summary>
    public static void LogEndParkingJam(int level, EndType endType, bool usedIce, int playTime)
        => ServerEvent?.Always(Keys.Level, level).Always(Keys.EndType, endType).AddParam(Keys.UsedIce, usedIce)
            .Always(Keys.PlayTime, playTime).Send("EndParking");

    public static void LogRetryParkingJam(int level) => ServerEvent?.AddParkingJamParams(level).Send("RetryParking");

    /// <summary>
    /// Dictionary.Add throws on a repeated key, so AddParkingJamParams must not come to add
    /// Keys.From itself.
    /// </summary>
    public static void LogBuyParkingJamTicket(int level, BuyTicketFromType fromType)
        => ServerEvent?.AddParkingJamParams(level).Always(Keys.From, fromType).Send("BuyParkingTicket");

    public static void LogUseParkingJamIce(int level) => ServerEvent?.AddParkingJamParams(level).Send("UseParkingIce");

    public static void LogBuyParkingJamIce(int level) => ServerEvent?.AddParkingJamParams(level).Send("BuyParkingIce");

    // Roll and win.

    public static void LogStartRollAndWin() => LogStart("StartRoll");

    /// <summary>
    /// RollCount and Dices are read from GamePrefs while the other values are passed in. Whether
    /// they include this roll depends on whether the caller updates them before or after this call.
    /// </summary>
    public static void LogRollDice(int dice, int stage, int lap, int cell)
        => ServerEvent?.Always(Keys.RollCount, GamePrefs.RollCount).Always(Keys.Dice, dice).Always(Keys.Stage, stage)
            .Always(Keys.Lap, lap).Always(Keys.Cell, cell).Always(Keys.Dices, GamePrefs.RollAndWinDices).Send("RollDice");

    public static void LogGetRollAndWinRewards(ItemType itemType, int amount)
        => ServerEvent?.Always(Keys.ItemType, itemType).Always(Keys.Amount, amount).AddRollAndWinParams().Send("GetRollRewards");

    public static void LogBuyDice() => ServerEvent?.AddRollAndWinParams().Send("BuyDice");

    /// <summary>
    /// Dices goes through AddParam here, so a player with none left has no such key, whereas
    /// RollDice sends the 0.
    /// </summary>
    public static void LogCompleteLap(int stage, int lap, int totalLap)
        => ServerEvent?.Always(Keys.Stage, stage).Always(Keys.Lap, lap).Always(Keys.TotalLap, totalLap)
            .AddParam(Keys.Dices, GamePrefs.RollAndWinDices).Always(Keys.Points, GamePrefs.RollAndWinTotalPoints)
            .AddMaxLevel().AddCoinsBoosters().Send("CompleteLap");

    public static void LogEndRollAndWin()
        => ServerEvent?.AddRollAndWinParams().Always(Keys.Points, GamePrefs.RollAndWinTotalPoints).Send("EndRoll");

    // The decoration game.

    public static void LogStartNewEvent(NewEventType eventType) => LogDecoState("StartEvent", eventType);

    public static void LogEndNewEvent(NewEventType eventType) => LogDecoState("EndEvent", eventType);

    /// <summary>
    /// Every value goes through Always, so a level, stage or point count of 0 still arrives.
    /// </summary>
    public static void LogBuildDecoEvent(
        string objectName, int objectLevel, int totalPoint, int currentPoint, int stage, NewEventType eventType)
        => DecoEvent(eventType)?.Always("objectName", objectName).Always("objectLevel", objectLevel)
            .Always("currentPoint", currentPoint).Always("totalPoint", totalPoint).Always(Keys.Stage, stage).Send("EventBuild");

    public static void LogClaimRewardNewEvent(int stage, NewEventType eventType)
        => DecoEvent(eventType)?.Always(Keys.Stage, stage).Send("EventReward");

    /// <summary>
    /// Start and end carry the same fields, so a change here alters both events.
    /// </summary>
    private static void LogDecoState(string eventName, NewEventType eventType)
        => DecoEvent(eventType)?.AddMaxLevel().AddCoinsBoosters().Always(Keys.TotalIAP, GamePrefs.SumUserBuy).Send(eventName);

    /// <summary>
    /// The interpolation makes the type a text, so the server gets its name. Passed as an enum, it
    /// would be turned into a number by Always.
    /// </summary>
    private static Dictionary<string, object?>? DecoEvent(NewEventType eventType) => ServerEvent?.Always(Keys.NewEventType, $"{eventType}");

    // Tournaments.

    public static void LogNewTournament(string tournamentID)
        => ServerEvent?.Always(Keys.TournamentID, tournamentID).AddMaxLevel().AddCoinsBoosters().Send("NewTournament");

    /// <summary>
    /// Takes both IDs from the caller, while the later tournament events read them from GamePrefs.
    /// </summary>
    public static void LogJoinTournament(string tournamentID, string tableID, int userCount, int minPoints, int maxPoints, int joinPoints)
        => ServerEvent?.Always(Keys.TournamentID, tournamentID).Always(Keys.TableID, tableID).Always(Keys.UserCount, userCount)
            .Always(Keys.MinPoints, minPoints).Always(Keys.MaxPoints, maxPoints).Always(Keys.JoinPoints, joinPoints)
            .AddMaxLevel().AddCoinsBoosters().Send("JoinTournament");

    /// <summary>
    /// The IDs and points come from GamePrefs, so call this while it still holds the tournament
    /// that has ended.
    /// </summary>
    public static void LogEndTournament(int rank)
        => TournamentEvent?.Always(Keys.Rank, rank).AddTournamentResult().Send("EndTournament");

    public static void LogTournamentExpired() => TournamentEvent?.AddTournamentResult().Send("TournamentExpired");

    /// <summary>
    /// Each read begins a new event in the shared dictionary, so read it once per event.
    /// </summary>
    private static Dictionary<string, object?>? TournamentEvent
        => ServerEvent?.Always(Keys.TournamentID, GamePrefs.TournamentID).Always(Keys.TableID, GamePrefs.TournamentTableID);

    private static Dictionary<string, object?> AddTournamentResult(this Dictionary<string, object?> dict)
        => dict.Always(Keys.Points, GamePrefs.TournamentRankingPoints).AddMaxLevel().AddCoinsBoosters();

    private static void LogStart(string eventName) => ServerEvent?.AddMaxLevel().AddCoinsBoosters().Send(eventName);
}
