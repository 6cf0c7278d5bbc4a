using System;
using Nimbril.MiniGames;

namespace Nimbril.SavedGame;

/// <content>Rewards, events, mini games and videos.</content>
public sealed partial class GameData
{
    public DateTime? NextVideoTradeItemTime
    {
        get => _values.NextVideoTradeItemTime.Value;
        set => _values.NextVideoTradeItemTime.Value = value;
    }
    public int IndexEventReward { get => _values.IndexEventReward.Value; set => _values.IndexEventReward.Value = value; }
    public DateTime? EventEndTime { get => _values.EventEndTime.Value; set => _values.EventEndTime.Value = value; }
    public MiniGamesSaveData MiniGamesSaveData => _values.MiniGamesSaveData.SaveData;
    public DateTime? MiniGameEndTime { get => _values.MiniGameEndTime.Value; set => _values.MiniGameEndTime.Value = value; }
    public ParkingJamSaveData ParkingJamSaveData => _values.ParkingJamSaveData;
    public RollAndWinSaveData RollAndWinSaveData => _values.RollAndWinSaveData;
    public RocketRiseSaveData RocketRiseSaveData => _values.RocketRiseSaveData;
    public DecoSimulationSaveData DecoSimulationSaveData => _values.DecoSimulationSaveData;
    public SeasonSaveData SeasonSaveData => _values.SeasonSaveData;
    public TournamentSaveData TournamentSaveData => _values.TournamentSaveData;
    public XmasTreeDecorSaveData XmasTreeDecorSaveData => _values.XmasTreeDecorSaveData;
    public bool ClaimedSeasonLastRewards
    {
        get => _values.ClaimedSeasonLastRewards.Value;
        set => _values.ClaimedSeasonLastRewards.Value = value;
    }
    public int CurrentChallengeType { get => _values.CurrentChallengeType.Value; set => _values.CurrentChallengeType.Value = value; }
    public int CurrentChallengePlayCount
    {
        get => _values.CurrentChallengePlayCount.Value;
        set => _values.CurrentChallengePlayCount.Value = value;
    }
    public ChallengeSaveData RushSaveData => _values.RushSaveData.SaveData;
    public ChallengeSaveData AdventureSaveData => _values.AdventureSaveData.SaveData;
    public int GetRushVideoChangeCarCount(int level) => _values.RushVideoChangeCarCounts.GetValue(level - 1);
    public void SetRushVideoChangeCarCount(int level, int count) => _values.RushVideoChangeCarCounts.SetValue(level - 1, count);
    public void ClearRushVideoChangeCarCounts() => _values.RushVideoChangeCarCounts.Clear();
    public int AdventureVideoChangeCarCount
    {
        get => _values.AdventureVideoChangeCarCount.Value;
        set => _values.AdventureVideoChangeCarCount.Value = value;
    }
    public int BrainOutMaxLevel { get => _values.BrainOutMaxLevel.Value; set => _values.BrainOutMaxLevel.Value = value; }
    public int BrainOutRewardedLevel { get => _values.BrainOutRewardedLevel.Value; set => _values.BrainOutRewardedLevel.Value = value; }
    public int BrainOutVideoChangeCarCount
    {
        get => _values.BrainOutVideoChangeCarCount.Value;
        set => _values.BrainOutVideoChangeCarCount.Value = value;
    }
    public OnlineGiftSaveData OnlineGiftSaveData => _values.OnlineGiftSaveData;

    public CountNextTime VideoFreeCoin => _values.VideoFreeCoin;
    public CountNextTime VideoLife => _values.VideoLife;
    public CountNextTime VideoAdventureTicket => _values.VideoAdventureTicket;
    public CountNextTime VideoBrainOutTicket => _values.VideoBrainOutTicket;
    public CountNextTime VideoLuckyCard => _values.VideoLuckyCard;
    public CountNextTime VideoMiniGame => _values.VideoMiniGame;
    public CountNextTime VideoAdd3Moves => _values.VideoAdd3Moves;
    public CountNextTime VideoAddBooster => _values.VideoAddBooster;
    public int VideoChangeCarCount { get => _values.VideoChangeCarCount.Value; set => _values.VideoChangeCarCount.Value = value; }
    public int InterstitialWinCount { get => _values.InterstitialWinCount.Value; set => _values.InterstitialWinCount.Value = value; }
    public int InterstitialRetryCount { get => _values.InterstitialRetryCount.Value; set => _values.InterstitialRetryCount.Value = value; }
    public int WatchAdCount { get => _values.WatchAdCount.Value; set => _values.WatchAdCount.Value = value; }

    public DateTime? NextOpenPiggyTime { get => _values.NextOpenPiggyTime.Value; set => _values.NextOpenPiggyTime.Value = value; }
    public int IsClaimedHalfPiggy { get => _values.IsClaimedHalfPiggy.Value; set => _values.IsClaimedHalfPiggy.Value = value; }
    public int IsClaimedFullPiggy { get => _values.IsClaimedFullPiggy.Value; set => _values.IsClaimedFullPiggy.Value = value; }
    public int CountStarChest { get => _values.CountStarChest.Value; set => _values.CountStarChest.Value = value; }
    public DateTime? StarChestStartTime { get => _values.StarChestStartTime.Value; set => _values.StarChestStartTime.Value = value; }
    public DateTime? FreeChestReadyTime { get => _values.FreeChestReadyTime.Value; set => _values.FreeChestReadyTime.Value = value; }
    public DateTime? FreeCoinsVideoStartTime
    {
        get => _values.FreeCoinsVideoStartTime.Value;
        set => _values.FreeCoinsVideoStartTime.Value = value;
    }
    public DateTime? FreeLuckyCardReadyTime
    {
        get => _values.FreeLuckyCardReadyTime.Value;
        set => _values.FreeLuckyCardReadyTime.Value = value;
    }
    public int CountFreeSpin { get => _values.CountFreeSpin.Value; set => _values.CountFreeSpin.Value = value; }
    public int CountPaidSpin { get => _values.CountPaidSpin.Value; set => _values.CountPaidSpin.Value = value; }
    public string FreeGiftCode { get => _values.FreeGiftCode.Value; set => _values.FreeGiftCode.Value = value; }
    public int ClaimedStartRewards { get => _values.ClaimedStartRewards.Value; set => _values.ClaimedStartRewards.Value = value; }
    public int ClaimedDailyRewards { get => _values.ClaimedDailyRewards.Value; set => _values.ClaimedDailyRewards.Value = value; }
    public int DayOfDailyRewards { get => _values.DayOfDailyRewards.Value; set => _values.DayOfDailyRewards.Value = value; }
    public int LastDayGetDailyRewards { get => _values.LastDayGetDailyRewards.Value; set => _values.LastDayGetDailyRewards.Value = value; }
    public int CountWeek { get => _values.CountWeek.Value; set => _values.CountWeek.Value = value; }
    public int ClaimWelcomeLevelReward
    {
        get => _values.ClaimWelcomeLevelReward.Value;
        set => _values.ClaimWelcomeLevelReward.Value = value;
    }
    public int ClaimedPremiumReward { get => _values.ClaimedPremiumReward.Value; set => _values.ClaimedPremiumReward.Value = value; }
    public int IndexPremiumReward { get => _values.IndexPremiumReward.Value; set => _values.IndexPremiumReward.Value = value; }
    public int WelcomeBackCount { get => _values.WelcomeBackCount.Value; set => _values.WelcomeBackCount.Value = value; }
    public DateTime? DailyStartTime { get => _values.DailyStartTime.Value; set => _values.DailyStartTime.Value = value; }
    public DateTime? DailyStartTime2 { get => _values.DailyStartTime2.Value; set => _values.DailyStartTime2.Value = value; }
    public DateTime? LastStartTime { get => _values.LastStartTime.Value; set => _values.LastStartTime.Value = value; }
    public DateTime? TimeShowDailyNotification
    {
        get => _values.TimeShowDailyNotification.Value;
        set => _values.TimeShowDailyNotification.Value = value;
    }
    public int[]? LuckyCardRatios { get => _values.LuckyCardRatios.Values; set => _values.LuckyCardRatios.Values = value; }
    public int[]? LuckyCardFreeRatios { get => _values.LuckyCardFreeRatios.Values; set => _values.LuckyCardFreeRatios.Values = value; }
    public IDictIntInt LuckyRatioIAPLuckyRatios => _values.LuckyRatioIAPLuckyRatios;
    public DateTime? LuckyRatioRetryStartTime
    {
        get => _values.LuckyRatioRetryStartTime.Value;
        set => _values.LuckyRatioRetryStartTime.Value = value;
    }
    public int LuckyRatioRetryCount { get => _values.LuckyRatioRetryCount.Value; set => _values.LuckyRatioRetryCount.Value = value; }
    public int LuckyRatioConversionCount
    {
        get => _values.LuckyRatioConversionCount.Value;
        set => _values.LuckyRatioConversionCount.Value = value;
    }

    public int GetLuckyCardRatio(int index) => _values.LuckyCardRatios.GetValue(index);
    public void SetLuckyCardRatio(int index, int ratio) => _values.LuckyCardRatios.SetValue(index, ratio);
    public int GetLuckyCardFreeRatio(int index) => _values.LuckyCardFreeRatios.GetValue(index);
    public void SetLuckyCardFreeRatio(int index, int ratio) => _values.LuckyCardFreeRatios.SetValue(index, ratio);
}
