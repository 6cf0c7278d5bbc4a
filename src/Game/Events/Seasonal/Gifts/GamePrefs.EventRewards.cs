using System;

namespace Nimbril;

/// <content>Three rewards of a seasonal event that can be traded for; every few hours others take their place.</content>
public static partial class GamePrefs
{
    public static DateTime? EventEndTime
    {
        get => SpecialEventManager.HasEvent ? UserData.EventEndTime : null;
        set => UserData.EventEndTime = value;
    }

    public static DateTime? NextVideoTradeItemTime
    {
        get => GameData.NextVideoTradeItemTime.WithinWait(Configs.TimeRefreshVideo);
        set
        {
            IsRefreshedRedeem = false;
            GameData.NextVideoTradeItemTime = value;
        }
    }

    /// <summary>The player has asked for other rewards ahead of their time.</summary>
    public static bool IsRefreshedRedeem
    {
        get => IsFlagOn(GameLocalFlags.RefreshedRedeem);
        set => SetFlagOn(GameLocalFlags.RefreshedRedeem, value);
    }

    /// <summary>Which set is offered. Reading it moves on to the next set when that is due.</summary>
    public static int IndexEventReward
    {
        get
        {
            if (TimeHelper.IsCurrentTimeOver(NextVideoTradeItemTime, overIfNoValue: false))
            {
                NextVideoTradeItemTime = TimeHelper.GetNextDateTime(Configs.TimeRefreshVideo);
                RefreshEventRewards();
            }
            return GameData.IndexEventReward;
        }
        set => GameData.IndexEventReward = value;
    }

    public static void RefreshEventRewards()
    {
        SetFlagOn(GameLocalFlags.RewardEventRedeemed1 | GameLocalFlags.RewardEventRedeemed2 | GameLocalFlags.RewardEventRedeemed3, false);
        var next = IndexEventReward + 1;
        IndexEventReward = next < Configs.EventRewardCount ? next : 0;
    }

    public static bool IsEventRewardRedeemed(int index) => IsFlagOn(GetRedeemedFlag(index));
    public static void SetEventRewardRedeemed(int index, bool isRedeemed) => SetFlagOn(GetRedeemedFlag(index), isRedeemed);

    private static GameLocalFlags GetRedeemedFlag(int index) => index switch
    {
        0 => GameLocalFlags.RewardEventRedeemed1,
        1 => GameLocalFlags.RewardEventRedeemed2,
        2 => GameLocalFlags.RewardEventRedeemed3,
        _ => 0,
    };
}
