using Engine;
using Nimbril;
using Pellwright;

/// <content>Around one level: its goal, its messages, its end.</content>
public static partial class PanelHelper
{
    private const float FireworkDelay = 1;

    /// <summary>Above the sheet, around the character.</summary>
    private const float FireworkHeight = 430;

    public static IStartLevel? ShowStartLevel(TargetType targetType, Callback? onClose)
        => ShowStartLevel(targetType, Configs.GetTargetDescription(targetType), onClose);

    public static IStartLevel? ShowStartLevel(TargetType targetType, string description, Callback? onClose)
    {
        var popup = GetInstance<IStartLevel>();
        popup?.OnShow(description, UIFactory.Instance!.GetTarget(targetType), UIFactory.GetCharacter(targetType), onClose);
        return popup;
    }

    public static void ShowLevelMessage(TextID textMessage, TargetType targetType, Callback? onClose)
        => ShowLevelMessage(GetText(textMessage), targetType, onClose);

    /// <summary>What a level has to say in its middle is bad news.</summary>
    public static void ShowLevelMessage(string textMessage, TargetType targetType, Callback? onClose)
        => GetInstance<ILevelMessage>()?.OnShow(textMessage, UIFactory.GetCharacter(targetType, "sad"), onClose);

    /// <summary>The popup of the won level, with fireworks.</summary>
    public static IWin? ShowWinLevel(TargetType targetType, int starCount, int scores, int rewards,
        bool isHard, bool isShowStars, bool isShowScores,
        Callback? onNext, Callback? onClose)
    {
        var popup = GetInstance<IWin>();
        if (popup is null)
            return null;
        Manager.Instance.DelayCall(FireworkDelay,
            () => popup.OrNull()?.transform.Celebrate(EffectFactory.Instance?.EffectFireworkWinGame)?.At(0, FireworkHeight));
        MoveWinPoints(popup);
        SetCharacter(popup, targetType, CharacterAnimation.Win);
        popup.OnShow(starCount, scores, rewards, isHard, isShowStars, isShowScores, onNext, onClose);
        return popup;
    }

    /// <summary>From the level to the home screen, past the popup.</summary>
    private static void MoveWinPoints(IPopup popup)
    {
        var points = MainGame.WinPoints;
        popup.GetComponent<DoubleCoinsOffer>()?.EventPoints = points;
        if (points <= 0)
            return;
        MainMenu.WinPoints += points;
        MainMenu.AddWinPoints(points);
        (MainGame.WinPoints2, MainGame.WinPoints) = (points, 0);
        popup.GetComponent<ISetEventPoint>()?.OnSetPoint(points, Manager.GetRewardCollectIcon(1));
    }

    /// <summary>Sets the mood of the character who stands at a popup.</summary>
    public static void SetCharacter(IPopup? popup, TargetType targetType, CharacterAnimation status)
    {
        if (popup?.GetComponent<IPositionCacher>()?.TransformPosition is not { } place)
            return;
        if (place.GetComponentInChildren<SetCharacter>(includeInactive: true) is not { } character)
            return;
        character.Who = UIFactory.GetCharacterName(targetType);
        character.SetCharacterStatus(place, status);
    }

    public static void ShowLevelComplete(TargetType targetType, Callback? onClose) => ShowLevelComplete(targetType, isHard: false, onClose);

    public static void ShowLevelComplete(TargetType targetType, bool isHard, Callback? onClose)
    {
        var popup = GetInstance<ILevelComplete>();
        SetCharacter(popup, targetType, CharacterAnimation.Win);
        popup?.GetComponent<IPlayAnimationDB>()?.OnPlay(isHard ? LevelComplete.Hard : LevelComplete.Normal);
        popup?.OnShow(onClose);
    }

    public static void ShowLevelFailed(TargetType targetType, Callback? onClose)
    {
        var popup = GetInstance<ILevelFailed>();
        SetCharacter(popup, targetType, CharacterAnimation.Sad);
        popup?.OnShow(onClose);
    }

    public static IRetry? ShowRetry(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose)
    {
        var popup = GetInstance<IRetry>();
        popup?.OnShow(level, isHard, targetIcon, onRetry, onClose);
        return popup;
    }

    /// <summary>The same with something to buy that helps. A player without a map must try again.</summary>
    public static IRetryAndHelp? ShowRetryAndHelp(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose)
    {
        var popup = GetInstance<IRetryAndHelp>();
        if (popup is null)
            return null;
        ShowInstanceOffer(popup.gameObject);
        popup.OnShow(level, isHard, targetIcon, onRetry, onClose);
        if (!Loading.HasMap)
            popup.DisableButtonClose(false);
        if (Context.LevelType == LevelType.Master)
            popup.GetComponent<ISetPopupTitle>()!.SetTitle(TextID.InfinityLevel);
        return popup;
    }

    public static IPopup? ShowAddMove(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        var popup = GetInstance<IAddMove>();
        popup?.OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);
        return popup;
    }

    /// <summary>The same with a choice.</summary>
    public static IPopup? ShowAddMoveOption(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        var popup = GetInstance<IAddMoveOption>();
        ShowInstanceOffer(popup?.gameObject);
        popup?.OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);
        return popup;
    }

    public static void ShowBuyBoosterInGame(BoosterType type)
    {
        PathTypeIDWrap.InGameBuyBooster();
        ShowPopupBuyItemByCoin(BuyItemData.GetBooster(type), AnalyticsManager.LogBuyBooster, null, null);
    }

    /// <summary>Sound, music and the ways out of the level; these come as SettingRestart and SettingQuit.</summary>
    public static void ShowSettingInGame(Callback? onClose = null) => OpenPopup<ISettingInGame>(onClose);

    public static void ShowRules(TextID rules, Callback? onClose)
        => GetInstanceOr<ILevelMessage>(onClose)?.OnShow(TextManager.GetText(rules), UIFactory.GetCharacter(TargetType.None), onClose);
}
