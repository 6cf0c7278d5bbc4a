/*
 * Static shortcuts to the panels of the interface: they look up a panel or component by its
 * interface and forward the call to it. Many lookups are null-conditional, so that the call does
 * nothing when the panel is not there. The ShowPopupConfirm overloads supply a default title and
 * button text and end in the one that takes finished texts and two callbacks. ShowConfirm goes to
 * ShowPopupConfirmOption instead, which tells three answers apart.
 */
using System;
using System.Collections.Generic;
using Engine;
using Helper = Pellwright.Helper;
using Nimbril;
using Pellwright;

/// <content>Nothing in the game uses these.</content>
public static partial class PanelHelper
{
    public static void ShowPopupXmasTreeDeco(Callback? onClose) => ShowEventPopup<IPopupEventDecoration>(onClose);
    public static IChallenge? GetDecorationObject() => GetEventMap<IEventDecoration>();
    public static void ShowStartRush(Callback? onPlay, Callback? onClose) => GetInstance<IStartRush>()?.OnShow(onPlay, onClose);
    public static void SetActiveMainMenu(bool isActive) => GetMainMenu()?.gameObject.SetActive(isActive);

    /// <summary>
    /// Looks with autoSpawn off, since a ranking that is not there needs no hiding.
    /// </summary>
    public static void HideRanking() => GetInstance<ILevelRanking>(null, autoSpawn: false)?.Hide();

    /// <summary>
    /// The panel gets what RemoveEventItem returns, not the list of the caller. The callback goes
    /// to the lookup as well as to the panel.
    /// </summary>
    public static void ShowReward(List<ItemData> itemDatas, TextID textID, Callback? onClose)
        => GetInstanceOr<IReward>(onClose)?.OnShowReward(RemoveEventItem(itemDatas), TextManager.GetText(textID), onClose);

    public static void SetSpriteSagaIcon(Type type) => SagaIcons?.SetSagaIcon(type);

    public static void HideSagaIcons(Callback? onComplete)
    {
        // Without icons, or without an animation on them, the callback runs at once; a caller that
        // waits for it would otherwise never go on.
        if (SagaIcons?.GetComponent<IPlayAnimation>() is { } animation)
            animation.OnClose(onComplete);
        else
            onComplete?.Invoke();
    }

    public static void OpenShopIngame(Callback? onCloseShop) => OpenPopup<IShopInGame>(onCloseShop);

    public static void SetLogShopData(GameObject? popup, ShopFromType fromType, int extraValue)
        => popup?.GetComponent<IShopLogEvent>()?.SetData(fromType, extraValue);

    public static void SetTextFormat(GameObject? textObject, string format, TextID textID, params object[] values)
        => Helper.SetTextFormat(textObject, format, textID, values);

    public static void SetColor(GameObject? item, Color color) => Helper.SetColor(item, color);

    /// <summary>
    /// The text object must carry an ITextMaterial, because the result of the lookup is used
    /// without a check for null.
    /// </summary>
    public static void SetTextMaterial(GameObject textObject, EntityColor entityColor)
        => textObject.GetComponent<ITextMaterial>()!.SetMaterial(ToColorType(entityColor));

    /// <summary>
    /// None is a colour of its own here and becomes Gray; only a value without an arm of its own
    /// ends as Non.
    /// </summary>
    public static ColorType ToColorType(EntityColor entityColor) => entityColor switch
    {
        EntityColor.None => ColorType.Gray,
        EntityColor.Red => ColorType.Red,
        EntityColor.Green => ColorType.Green,
        EntityColor.Blue => ColorType.Blue,
        EntityColor.Yellow => ColorType.Yellow,
        EntityColor.Purple => ColorType.Purple,
        _ => ColorType.Non,
    };

    /// <summary>
    /// The format is parsed even when no values are given, so a literal brace has to be doubled,
    /// and a placeholder such as {1} needs at least two values, else string.Format throws.
    /// </summary>
    public static void OnShowNoticeFormat(string format, params object[] values) => OnShowNotice(string.Format(format, values));

    /// <param name="callback">True for the button, false when it was closed.</param>
    public static IPopupConfirm? ShowPopupConfirm(TextID2 titleID, TextID2 messageID, TextID2 okButtonID, Callback<bool>? callback)
        => ShowPopupConfirm(TextManager2.GetText(titleID), TextManager2.GetText(messageID), TextManager2.GetText(okButtonID),
            () => callback?.Invoke(true), () => callback?.Invoke(false));

    /// <summary>
    /// The callback may be null: the overload with three ids wraps it in lambdas that check for
    /// that when they run.
    /// </summary>
    public static IPopupConfirm? ShowPopupConfirm(TextID2 titleID, TextID2 messageID, Callback<bool>? callback)
        => ShowPopupConfirm(titleID, messageID, TextID2.OkButton, callback);

    public static IPopupConfirm? ShowPopupConfirm(TextID2 messageID, Callback<bool>? callback)
        => ShowPopupConfirm(TextID2.DefaultTitle, messageID, TextID2.OkButton, callback);

    /// <param name="callback">Yes, No or Close.</param>
    public static void ShowConfirm(string title, string message, Callback<ButtonType>? callback)
        => ShowPopupConfirmOption(title, message, () => callback?.Invoke(ButtonType.No), () => callback?.Invoke(ButtonType.Yes),
            GetText(TextID.Text_Button_No), GetText(TextID.Text_Button_Yes), () => callback?.Invoke(ButtonType.Close));

    public static void ShowConfirm(string message, Callback<ButtonType>? callback) => ShowConfirm("", message, callback);
}
