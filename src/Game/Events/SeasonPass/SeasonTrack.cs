using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>One of the season's three rows of rewards, as it stands for the player.</summary>
public readonly record struct SeasonTrack(SeasonPassType Type)
{
    public static SeasonTrack Free => new(SeasonPassType.Free);

    public static SeasonTrack Silver => new(SeasonPassType.Silver);

    public static SeasonTrack Golden => new(SeasonPassType.Golden);

    public static int StageCount => SeasonConfigsAssetBundle.GetMileStonePass()?.mileStone.Count ?? 0;

    /// <summary>The stages below this are open; the first one always is.</summary>
    public static int OpenStages => Math.Min(Math.Max(GamePrefs.SeasonCurrentMilestone, 1), StageCount);

    /// <summary>Whoever has taken the first gift, maybe on another device, needs none.</summary>
    public static bool HasInvitation => GamePrefs.DuringSeason && !GamePrefs.SeasonOver && !Free.IsClaimed(0)
        && Invitation.IsDue<IPopupStartSeason>(GamePrefs.SeasonSaveData.Id);

    /// <summary>The season's time is up, and it has yet to be settled.</summary>
    public static bool AwaitsEnd => GamePrefs.HasUnsettledSeason && GamePrefs.SeasonOver;

    /// <summary>Its rewards can be claimed.</summary>
    public bool IsHeld => Pick(true, GamePrefs.BoughtSeasonSilver, GamePrefs.BoughtSeasonGold);

    public TextID Name => Pick(TextID.text_season_free, TextID.text_season_silverPass, TextID.text_season_goldenPass);

    public TypeIAP Product => Pick(TypeIAP.Non, SeasonConfigsAssetBundle.SilverPass, SeasonConfigsAssetBundle.GoldenPass);

    /// <summary>The end of the names of its drawings.</summary>
    public string Look => Pick("free", "silver", "golden");

    /// <summary>A loop, as the icon asks in every frame.</summary>
    public bool HasUnClaimReward
    {
        get
        {
            for (var stage = 0; IsHeld && stage < OpenStages; stage++)
            {
                if (!IsClaimed(stage))
                    return true;
            }
            return false;
        }
    }

    private IEnumerable<int> Waiting => Enumerable.Range(0, OpenStages).Where(CanClaim);

    /// <summary>As the table has them.</summary>
    public List<ItemData> GetRow(int stage)
        => SeasonConfigsAssetBundle.GetMileStonePassDatas().ForceGet((int)Type)?.listMileStone.ForceGet(stage)?.listItem ?? [];

    /// <summary>As the player is shown them: <see cref="ItemType.MaxLive"/> tells the maximum with this pass, and adds no lives.</summary>
    public List<ItemData> GetRewards(int stage)
    {
        List<ItemData> rewards = [.. GetRow(stage)];
        var index = rewards.FindIndex(static item => item.itemType == ItemType.MaxLive);
        if (index >= 0)
            rewards[index] = new(ItemType.MaxLive, GamePrefs.MaxLives + (IsHeld && this != Free ? 0 : rewards[index].number));
        return rewards;
    }

    public bool IsClaimed(int stage) => Pick(GamePrefs.ClaimedSeasonFreeRewards(stage), GamePrefs.ClaimedSeasonSilverRewards(stage),
        GamePrefs.ClaimedSeasonGoldRewards(stage));

    /// <summary>But for the pass.</summary>
    public bool CanClaim(int stage) => stage < OpenStages && !IsClaimed(stage);

    /// <summary>Sets the mark. The caller grants the rewards in the same frame, so that both are in one save.</summary>
    public List<ItemData> Claim(int stage)
    {
        var rewards = GetRewards(stage);
        // The higher maximum goes with the season, so it is no present after its end.
        if (GamePrefs.SeasonOver)
            rewards.RemoveAll(static item => item.itemType == ItemType.MaxLive);
        Pick<Action<int, bool>>(GamePrefs.SetClaimedSeasonFreeRewards, GamePrefs.SetClaimedSeasonSilverRewards,
            GamePrefs.SetClaimedSeasonGoldRewards)(stage, true);
        AnalyticsManager.LogClaimSeasonRewards(Type, stage + 1, rewards);
        return rewards;
    }

    /// <summary>The same for every open stage, added up.</summary>
    public List<ItemData> ClaimAll()
    {
        List<ItemData> total = [];
        foreach (var item in Waiting.SelectMany(Claim))
        {
            // Items are equal when they can be added up.
            var index = total.IndexOf(item);
            if (index < 0)
                total.Add(item);
            else
                total[index] = new ItemData(item.itemType, total[index].number + item.number);
        }
        return total;
    }

    /// <summary>The pass is paid.</summary>
    public void Activate()
    {
        if (this == Silver)
            GamePrefs.BoughtSeasonSilver = true;
        else
            GamePrefs.BoughtSeasonGold = true;
        AnalyticsManager.LogBuySeasonPass(Type);
        Messenger.Broadcast(EventID.LivesChanged, GamePrefs.Lives);
    }

    /// <summary>The track that a product of the store opens, also while the tuning is missing; null for other products.</summary>
    public static SeasonTrack? SoldAs(TypeIAP product)
        => product == (SeasonConfigsAssetBundle.Instance ?? new()).SilverProduct ? Silver
            : product == Golden.Product || Configs.GetIAPDataByType(product).typeBundle == BundlePack.SuperPass ? Golden
            : null;

    /// <summary>
    /// For a payment that arrives late. After the season's end it still gives the rewards of the stages that were reached.
    /// </summary>
    public void ActivateLate()
    {
        var message = TextManager.GetText(TextID.Text_Season_Pass_Active, TextManager.GetText(Name));
        if (GamePrefs.HasUnsettledSeason)
        {
            Activate();
            PanelHelper.ShowNoticeMessage(message);
            return;
        }
        var track = this;
        SeasonAssetBundle.LoadWithConfigs(_ => PanelHelper.ShowReward(track.ClaimAll(), null));
    }

    /// <summary>Opens the pass. A new season invites first; after a no it waits behind its icon.</summary>
    public static void OpenPass(Callback? onClose, Callback? onNo)
    {
        if (!HasInvitation)
        {
            PanelHelper.OpenPopup<ISeasonPass>(onClose);
            return;
        }
        AnalyticsManager.LogStartSeason();
        Invitation.Note<IPopupStartSeason>(GamePrefs.SeasonSaveData.Id);
        Invitation.Show<IPopupStartSeason>(() => PanelHelper.OpenPopup<ISeasonPass>(onClose), () => onNo?.Invoke());
    }

    /// <summary>The season is settled: the passes go, with the lives, the name and the border that they gave.</summary>
    public static void CloseSeason()
    {
        GamePrefs.SetSeasonEnded();
        GamePrefs.SetSeasonClaimedReward();
        // What is forfeited while the clock is ahead can be had when it is right again.
        GamePrefs.ClaimedSeasonLastRewards = !GamePrefs.SeasonOverTimeGetRewards;
        GamePrefs.ResumeSeason();
        Messenger.Broadcast(EventID.ChangeAvatarBorder);
        Messenger.Broadcast(EventID.LivesChanged, GamePrefs.Lives);
        PanelHome.RefreshEventIcon(typeof(ISeasonPass));
    }

    private T Pick<T>(T free, T silver, T golden) => Type switch
    {
        SeasonPassType.Silver => silver,
        SeasonPassType.Golden => golden,
        _ => free,
    };
}
