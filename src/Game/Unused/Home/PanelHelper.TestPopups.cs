using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <content>For developers: the popups of the home screen or of a level, each opening when the one before has closed.</content>
public static partial class PanelHelper
{
    /// <summary>By the names of their templates, so that a build without one of these features passes over it.</summary>
    private static readonly string[] _mainMenuPopups =
    [
        "OneTimeOffer", "Offer2Pack", "WeekendOffer", "LimitedOffer", "Rating", "Credit", "Language", "BugReport", "GiftCode",
        "DailyReward", "LuckyCard", "MembershipOffer", "MembershipInfo", "SeasonPass", "SeasonPassInfo",
    ];

    public static void StartTestingPopupMainMenu()
    {
        IsTestPopup = true;
        ShowInTurn([.. _mainMenuPopups.Select(static name => (Callback<Callback>)(next => OpenTestPopup($"Popups/{name}", next))),
            static _ => ShowOthers()]);
    }

    public static void ShowOthers() => ShowInTurn(
        static next => ShowFreeGiftCode(hasGiftCode: true, next, next),
        static next => ShowFreeGiftCode(hasGiftCode: false, next, next),
        static next => OpenUserProfile(next),
        static next => ShowTestNameInput(next)?.DisableButtonClose(canClose: false),
        static next => ShowTestNameInput(next),
        static _ => GetInstance<IBuyLiveMainMenu>()?.OnShow(null, OnCloseBuyTicket, null));

    public static void OnCloseBuyTicket() { }

    public static void StartTestingPopupMainGame()
    {
        IsTestPopup = true;
        var (ambulance, helicopter)
            = (UIFactory.Instance?.GetTarget(TargetType.HelpAmbulance), UIFactory.Instance?.GetTarget(TargetType.HelpHelicopter));
        ShowInTurn(
            static next => ShowStartLevel(TargetType.HelpAmbulance, next),
            static next => ShowConfirmQuitLevel(TextID.Text_Content_Quit_Level, next, next, next),
            static next => ShowConfirmRestart(TextID.Text_Content_Restart, next, next, next),
            static next => ShowAddMove(next, 0),
            static next => ShowAddMoveOption(next, 0),
            static next => ShowRushAddMove(next, 0),
            static next => ShowRushAddMoveOption(next, 0),
            next => ShowRetry(14, isHard: false, ambulance, _ => next(), next),
            next => ShowRetry(15, isHard: true, helicopter, _ => next(), next),
            next => ShowRetryAndHelp(14, isHard: false, ambulance, _ => next(), next),
            next => ShowRetryAndHelp(15, isHard: true, helicopter, _ => next(), next),
            static next => GetInstance<IBuyLiveIngame>()?.OnShow(_ => next(), next),
            static _ => EndTestingPopupMainGame());
    }

    private static void EndTestingPopupMainGame()
    {
        GamePrefs.AddFreeLives(5, broadcastEvent: false);
        IsTestPopup = false;
    }

    /// <summary>Up to the first price, then once as on a hard level.</summary>
    public static void ShowAddMove(Callback? callback, int boughtCount)
    {
        var next = boughtCount < 1 ? () => ShowAddMove(callback, boughtCount + 1) : callback;
        ShowAddMove(boughtCount, _ => next?.Invoke(), next, hardLevel: boughtCount >= 1);
    }

    /// <summary>Up to the third price, then once as on a hard level.</summary>
    public static void ShowAddMoveOption(Callback? callback, int boughtCount)
    {
        var next = boughtCount < 3 ? () => ShowAddMoveOption(callback, boughtCount + 1) : callback;
        ShowAddMoveOption(boughtCount, _ => next?.Invoke(), next, hardLevel: boughtCount >= 3);
    }

    public static void ShowRushAddMove(Callback? callback, int boughtCount)
    {
        Callback next = () => ShowRushAddMove(callback, boughtCount + 1);
        if (boughtCount < 1)
            ShowRushAddMove(boughtCount, _ => next(), next, hardLevel: false);
        else
            callback?.Invoke();
    }

    public static void ShowRushAddMoveOption(Callback? callback, int boughtCount)
    {
        Callback next = () => ShowRushAddMoveOption(callback, boughtCount + 1);
        if (boughtCount < 3)
            ShowRushAddMoveOption(boughtCount, _ => next(), _ => next(), next, hardLevel: false);
        else
            callback?.Invoke();
    }

    private static void ShowInTurn(params Callback<Callback>[] popups) => popups[0](() => ShowInTurn(popups[1..]));

    private static void OpenTestPopup(string path, Callback next)
    {
        if (Game.Current.Types.Templates.Contains(path))
            Resources.Load<GameObject>(path)!.Copy(PoolManager.instance._ParentTestPopup).GetComponent<IPopup>()!.OpenPopup(next);
        else
            next();
    }

    private static IInputName? ShowTestNameInput(Callback next)
        => ShowPopupInputUserName(GamePrefs.UserName, _ => next(), TextID.Enter_your_name, LongestUserName, price: 0, next);
}
