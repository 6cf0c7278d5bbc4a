/*
 * Opens the popups that belong to a level, from its start to its win, failure or retry. Most calls
 * follow one path: GetInstance finds the popup, the character and its mood are set where the popup
 * has one, and OnShow fills it and hands over the callbacks. A missing popup is passed over
 * quietly, so nothing is shown and no callback is run from here.
 */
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
        // The arguments are evaluated only when there is a popup, so UIFactory.Instance has to be
        // set only in that case.
        popup?.OnShow(description, UIFactory.Instance!.GetTarget(targetType), UIFactory.GetCharacter(targetType), onClose);
        return popup;
    }

    public static void ShowLevelMessage(TextID textMessage, TargetType targetType, Callback? onClose)
        => ShowLevelMessage(GetText(textMessage), targetType, onClose);

    public static void ShowLevelMessage(string textMessage, TargetType targetType, Callback? onClose)
        => GetInstance<ILevelMessage>()?.OnShow(textMessage, UIFactory.GetCharacter(targetType), onClose);

    /// <summary>The popup of the won level, with fireworks.</summary>
    public static IPopup? ShowWinLevel(TargetType targetType, int starCount, int scores, int rewards, bool isHard, bool isShowStars, bool isShowScores,
        Callback? onNext, Callback? onClose)
    {
        var popup = GetInstance<IWin>();
        if (popup is null)
            return null;
        // The popup may be gone when the delay is over, so OrNull is asked inside the callback and
        // not now; AddFirework then gets null and does nothing.
        Manager.Instance.DelayCall(FireworkDelay, () => AddFirework(popup.OrNull()?.transform));
        SetCharacter(popup, targetType, CharacterAnimation.Win);
        popup.OnShow(starCount, scores, rewards, isHard, isShowStars, isShowScores, onNext, onClose);
        return popup;
    }

    private static void AddFirework(Transform? parent)
    {
        // The effect is optional: without a factory, a prefab or a copy, the win popup simply
        // stays without fireworks.
        if (!parent.Exists() || EffectFactory.Instance?.EffectFireworkWinGame?.Copy(parent) is not { } firework)
            return;
        // One above SortingOrderCanvas3 in the Ui layer, so that the firework is drawn in front of
        // what has that order.
        firework.At(0, FireworkHeight).Scaled(Sprite.DefaultPixelsPerUnit).With<SortingGroup>(static group
            => (group.SortingLayerId, group.SortingOrder) = (SortingLayer.Ui, SortingOrders.SortingOrderCanvas3 + 1));
    }

    /// <summary>Sets the mood of the character who stands at a popup.</summary>
    public static void SetCharacter(IPopup? popup, TargetType targetType, CharacterAnimation status)
    {
        // Null is allowed here, so callers hand over the result of GetInstance unchecked. A popup
        // without an IPositionCacher, or with no place in it, has no character to set.
        if (popup?.GetComponent<IPositionCacher>()?.TransformPosition is not { } place)
            return;
        // Inactive children are searched too, since the character may still be switched off before
        // the popup is shown.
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
        // The animation component is optional and is started before OnShow; isHard changes nothing
        // but which animation plays.
        popup?.GetComponent<IPlayAnimationDB>()?.OnPlay(isHard ? LevelComplete.Hard : LevelComplete.Normal, 1);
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
        // The popup is returned so that the caller can go on working with it; null means that none
        // was found and neither callback will come from it.
        var popup = GetInstance<IRetry>();
        popup?.OnShow(level, isHard, targetIcon, onRetry, onClose);
        return popup;
    }

    public static void ShowAddMove(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
        => GetInstance<IAddMove>()?.OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);

    /// <summary>Sound, music and the ways out of the level; these come as SettingRestart and SettingQuit.</summary>
    public static void ShowSettingInGame(Callback? onClose = null) => OpenPopup<ISettingInGame>(onClose);
}
