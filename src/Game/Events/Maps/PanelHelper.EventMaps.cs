using Nimbril;
using Pellwright;

/// <summary>The map of an event, which takes the place of the saga's while the event's popup is open.</summary>
public interface IChallenge
{
    void OnShowSaga();

    /// <summary>The event's popup has finished opening.</summary>
    void OnShowCompleted();

    void OnHideSaga();

    /// <summary>The event's time has run out.</summary>
    void OnEndCountdow();
}

public interface IParkingJam : IPool;

public interface IRollnWinSaga : IPool;

public interface IEventDecoration : IPool;

public interface IPopupRollnWin : IPopup
{
    /// <summary>The roll button calls it once; then it waits for the next.</summary>
    void SetRollable(Callback onRoll);

    /// <summary>Lets the die tumble, and calls back when it shows that number.</summary>
    void OnRoll(int dicePoint, Callback callback);
}

/// <content>The popups and maps of the events. The home screen steps aside for each popup.</content>
public static partial class PanelHelper
{
    public static void ShowChallengePopup(Callback? onClose) => ShowEventPopup<IPopupChallenge>(onClose);

    public static void ShowMiniEventPopup(Callback? onClose) => ShowEventPopup<IPopupMinEvent>(onClose);

    public static void ShowPopupRollnWin(Callback? onClose) => ShowEventPopup<IPopupRollnWin>(onClose);

    public static IChallenge? GetMiniEventSaga() => GetEventMap<IParkingJam>();

    public static IChallenge? GetRollnWinSaga() => GetEventMap<IRollnWinSaga>();

    private static IChallenge? GetEventMap<T>() where T : class, IPool => GetInstance<T>(parent: null)?.GetComponent<IChallenge>();
}
