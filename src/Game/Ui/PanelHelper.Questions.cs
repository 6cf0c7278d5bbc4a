/*
 * Asks the player to confirm something or to choose between two buttons. The overloads with TextID
 * look up their texts and call those with strings, which end in the one-button ShowPopupConfirm or
 * in Ask for two buttons. Both take the popup from GetInstance, fill it and return it, or return
 * null when there is none; then no callback is run. Callbacks and labels are passed with the
 * negative side before the positive one.
 */
using Engine;
using Nimbril;

/// <content>Asking the player something, and telling him something.</content>
public static partial class PanelHelper
{
    private static string GetText(TextID textID) => TextManager.GetText(textID);

    public static IPopupConfirm? ShowPopupConfirm(TextID title, TextID message, Callback? onConfirm = null, Callback? OnClose = null)
        => ShowPopupConfirm(title, message, TextID.Text_Button_Ok, onConfirm, OnClose);

    public static IPopupConfirm? ShowPopupConfirm(TextID title, TextID message, TextID buttonName,
        Callback? onConfirm = null, Callback? OnClose = null)
        => ShowPopupConfirm(GetText(title), GetText(message), GetText(buttonName), onConfirm, OnClose);

    public static IPopupConfirm? ShowPopupConfirm(string title, string message, string buttonName,
        Callback? onConfirm = null, Callback? OnClose = null)
        => ShowPopupConfirm(title, message, buttonName, null, onConfirm, OnClose);

    /// <summary>
    /// The icon stands before the button's name here but after it in the overload with strings, so
    /// the two change places in the call.
    /// </summary>
    public static IPopupConfirm? ShowPopupConfirm(
        TextID title, TextID message, Sprite? spriteIconButton, TextID buttonName, Callback? onConfirm = null, Callback? OnClose = null)
        => ShowPopupConfirm(GetText(title), GetText(message), GetText(buttonName), spriteIconButton, onConfirm, OnClose);

    public static IPopupConfirm? ShowPopupConfirm(
        string title, string message, string buttonName, Sprite? spriteIconButton, Callback? onConfirm = null, Callback? OnClose = null)
    {
        var popup = GetInstance<IPopupConfirm>();
        // This is where every one-button question ends; a null sprite means that the caller asked
        // for no icon.
        popup?.OnShowPopup(title, message, buttonName, spriteIconButton, onConfirm, OnClose);
        return popup;
    }

    /// <param name="callback">Called however it ends.</param>
    public static IPopupConfirm? ShowNoInternetConnection(Callback? callback)
        => ShowPopupConfirm(TextID.Title_No_Internet, TextID.Message_No_Internet, callback, callback);

    /// <summary>
    /// The shop isn't opened here: onOpenShop runs for the confirm button and has to do it. The
    /// popup isn't returned, so the caller can't tell whether one was shown.
    /// </summary>
    public static void ShowPopupNotEnoughtCoin(TextID title, Callback? onOpenShop, Callback? conClose)
        => ShowPopupConfirm(title, TextID.Message_Not_Enough_Coins, UIFactory.IconShop, TextID.Text_Button_Gotoshop, onOpenShop, conClose);

    public static IPopupConfirmOption? ShowPopupConfirmOption(TextID title, TextID message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, TextID buttonNegative, TextID buttonPositive, Callback? onClose = null)
        => ShowPopupConfirmOption(GetText(title), GetText(message), OnClickButtonNegative, OnClickButtonPositive,
            GetText(buttonNegative), GetText(buttonPositive), onClose);

    public static IPopupConfirmOption? ShowPopupConfirmOption(string title, string message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, string buttonNegative, string buttonPositive, Callback? onClose = null)
        => Ask<IPopupConfirmOption>(title, message, OnClickButtonNegative, OnClickButtonPositive, buttonNegative, buttonPositive, onClose);

    /// <summary>
    /// T alone decides which popup appears; IQuestion gives them all the same OnShowPopup. The two
    /// callbacks have one type and so have the two labels, so the compiler won't notice if negative
    /// and positive are swapped.
    /// </summary>
    private static T? Ask<T>(string title, string message, Callback? onNegative, Callback? onPositive,
        string negative, string positive, Callback? onClose)
        where T : class, IQuestion
    {
        var popup = GetInstance<T>();
        popup?.OnShowPopup(title, message, onNegative, onPositive, negative, positive, onClose);
        return popup;
    }

    /// <param name="callback">1 or 2 for the buttons, 0 when it was closed.</param>
    public static void ShowOption(string title, string message, string button1, string button2, Callback<int>? callback)
        => ShowPopupConfirmOption(title, message, () => callback?.Invoke(1), () => callback?.Invoke(2),
            button1, button2, () => callback?.Invoke(0));

    /// <summary>
    /// Yes is the negative button, as restarting gives up the running game; Play On gets
    /// noCallback. No onClose is passed, so only the two buttons have a callback.
    /// </summary>
    public static void ShowMiniGameRestart(Callback? yesCallback, Callback? noCallback)
        => ShowPopupConfirmOption(TextID.Title_Restart, TextID.Text_Confirm_Restart_Level, yesCallback, noCallback,
            TextID.Text_Button_Restart, TextID.Text_Button_Play_On);

    /// <summary>
    /// noCallback is given twice, for Play On and for closing, so that closing the popup counts as
    /// going on with the level.
    /// </summary>
    public static void ShowMiniGameQuit(Callback? yesCallback, Callback? noCallback)
        => ShowPopupConfirmOption(TextID.Title_Quit_Level, TextID.Text_Confirm_Quit_Level, yesCallback, noCallback,
            TextID.Text_Button_Quit, TextID.Text_Button_Play_On, noCallback);

    /// <param name="OnClickButtonNegative">Gives the level up.</param>
    /// <param name="OnClickButtonPositive">Goes on with it.</param>
    public static IConfirmRestart? ShowConfirmRestart(TextID message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, Callback? onClose)
        => ShowConfirmQuitOrRestart(GetText(TextID.Title_Restart), GetText(message), OnClickButtonNegative, OnClickButtonPositive,
            GetText(TextID.Text_Button_Restart), GetText(TextID.Text_Button_Play_On), onClose);

    /// <inheritdoc cref="ShowConfirmRestart"/>
    public static IConfirmRestart? ShowConfirmQuitLevel(TextID message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, Callback? onClose)
        => ShowConfirmQuitOrRestart(GetText(TextID.Title_Quit_Level), GetText(message), OnClickButtonNegative, OnClickButtonPositive,
            GetText(TextID.Text_Button_Quit), GetText(TextID.Text_Button_Play_On), onClose);

    /// <summary>
    /// Restarting and quitting share the IConfirmRestart popup and differ only in their texts.
    /// </summary>
    public static IConfirmRestart? ShowConfirmQuitOrRestart(string title, string message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, string buttonNegative, string buttonPositive, Callback? onClose)
        => Ask<IConfirmRestart>(title, message, OnClickButtonNegative, OnClickButtonPositive, buttonNegative, buttonPositive, onClose);

    public static IPopupConfirmSwitchMode? ShowPopupConfirmSwitchMode(Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, bool canSkip)
    {
        // OnClickButtonNegative also serves as onClose: closing the popup means the same as Keep
        // Playing, and the mode is left as it is.
        var popup = ShowPopupConfirmSwitchMode(GetText(TextID.TitleNewGameMode), GetText(TextID.MessageNewGameMode), OnClickButtonNegative,
            OnClickButtonPositive, GetText(TextID.Text_Button_Keep_Playing), GetText(TextID.Play), OnClickButtonNegative);
        // OnShowPopup has no parameter for the skip button, so it is set in a call of its own once
        // the popup is filled.
        popup?.SetActiveSkipButton(canSkip);
        return popup;
    }

    public static IPopupConfirmSwitchMode? ShowPopupConfirmSwitchMode(string title, string message, Callback? OnClickButtonNegative,
        Callback? OnClickButtonPositive, string buttonNegative, string buttonPositive, Callback? onClose)
        => Ask<IPopupConfirmSwitchMode>(title, message, OnClickButtonNegative, OnClickButtonPositive,
            buttonNegative, buttonPositive, onClose);
}
