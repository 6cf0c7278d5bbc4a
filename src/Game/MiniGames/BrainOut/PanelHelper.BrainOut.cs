using Engine;
using Nimbril;

/// <content>The ways into a puzzle.</content>
public static partial class PanelHelper
{
    private static readonly PerGame<(int Points, int Multiple)> _brainOutPoints = new(static () => (0, 1));

    /// <summary>From the home screen: the next puzzle's popup, whose Play leaves for the board.</summary>
    public static void ShowNextBrainOut(Callback? onClose) => ShowBrainOut(static _ =>
    {
        MainGame.LevelType = LevelType.BrainOut;
        LoadMainGame();
    }, onClose);

    /// <summary>The points that the popup shows are what the puzzle is worth when it is played.</summary>
    public static void ShowBrainOut(Callback<int>? onPlay, Callback? onClose)
    {
        if (Configs.EnableBeginBooster)
            ShowNewBrainOut(Play, onClose);
        else
            ShowOldBrainOut(Play, onClose);

        void Play(int level)
        {
            MainGame.SetWinPoints(_brainOutPoints.Value.Points, _brainOutPoints.Value.Multiple);
            _brainOutPoints.Value = (0, 1);
            onPlay?.Invoke(level);
        }
    }

    public static void ShowNewBrainOut(Callback<int>? onPlay, Callback? onClose) => OpenBrainOut<IPopupBrainOutNew>(onPlay, onClose);

    public static void ShowOldBrainOut(Callback<int>? onPlay, Callback? onClose) => OpenBrainOut<IPopupBrainOut>(onPlay, onClose);

    public static void ShowBrainOutReward(Callback? onClose) => GetInstanceOr<IPopupBrainOutReward>(onClose)?.OnShow(onClose);

    private static void OpenBrainOut<T>(Callback<int>? onPlay, Callback? onClose) where T : class, IPopupBrainOut
    {
        var popup = GetInstanceOr<T>(onClose);
        popup?.OnShow(onPlay, onClose);
        SetExtraBrainOutReward(popup?.gameObject, GamePrefs.BrainOutCurrentLevel);
    }

    public static void SetExtraBrainOutReward(GameObject? popupObject, int level)
    {
        if (popupObject?.GetComponent<ISetExtralLevelInfo>() is not { } info)
            return;
        var hasPoints = Manager.GetWinPoints(LevelType.BrainOut, level, out var points, out var multiple);
        _brainOutPoints.Value = hasPoints ? (points, multiple) : (0, 1);
        info.SetReward(_brainOutPoints.Value.Points, _brainOutPoints.Value.Multiple);
    }

    /// <summary>Sells puzzle tickets, in a level or on the home screen. Only one of the callbacks is called.</summary>
    /// <param name="onLeave">Called when the player leaves for the shop's page.</param>
    public static void ShowNoMoreTicket(Callback onSuccess, Callback? onCancel, Callback? onLeave = null)
    {
        if (MainGame.Active)
        {
            ShowPopupBuyItemByCoin(BuyItemData.BrainOutTicket, item =>
            {
                AnalyticsManager.LogRefillBrainOutTicketInGame(item);
                onSuccess();
            }, onCancel, onShowShop: null, hasVideo: true);
            return;
        }
        PathTypeIDWrap.MenuRefillBrainOutTicket();
        ShowPopupBuyBrainOutTicketMainMenu(BuyItemData.BrainOutTicket, item =>
        {
            AnalyticsManager.LogRefillBrainOutTicketMainMenu(item);
            onSuccess();
        }, onCancel, onLeave);
    }
}
