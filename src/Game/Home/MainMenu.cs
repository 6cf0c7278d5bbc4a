using Engine;

namespace Nimbril;

/// <summary>The controller of the home screen. Its static values are what the levels leave for the next visit.</summary>
public sealed partial class MainMenu : StaticSingleton<MainMenu>
{
    private static readonly PerGame<int> _nextLevel = new(static () => -1);
    private static readonly PerGame<bool> _newLevel = new();
    private static readonly PerGame<bool> _newInfinityLevel = new();
    private static readonly PerGame<bool> _showSaga = new();
    private static readonly PerGame<bool> _hasLostLevel = new();
    private static readonly PerGame<bool> _hasSupperOffer = new();
    private static readonly PerGame<bool> _showOfferViaButton = new(static () => true);
    private static readonly PerGame<int> _countShowOffer = new();

    /// <summary>The level whose info the map opens by itself; below 1 for none.</summary>
    public static int NextLevel { get => _nextLevel.Value; set => _nextLevel.Value = value; }

    /// <summary>A win has just opened a level, to which the avatar has yet to jump.</summary>
    public static bool NewLevel { get => _newLevel.Value; set => _newLevel.Value = value; }

    /// <summary>The map opens the master level's info by itself.</summary>
    public static bool NewInfinityLevel { get => _newInfinityLevel.Value; set => _newInfinityLevel.Value = value; }

    /// <summary>The map is the page in front.</summary>
    public static bool ShowSaga { get => _showSaga.Value; set => _showSaga.Value = value; }

    /// <summary>The last level before this visit was lost or given up.</summary>
    public static bool HasLostLevel { get => _hasLostLevel.Value; set => _hasLostLevel.Value = value; }

    /// <summary>The super offer lies on the screen.</summary>
    public static bool HasSupperOffer { get => _hasSupperOffer.Value; set => _hasSupperOffer.Value = value; }

    /// <summary>False for an offer that came up by itself.</summary>
    public static bool ShowOfferViaButton { get => _showOfferViaButton.Value; set => _showOfferViaButton.Value = value; }

    /// <summary>How many offers have come up by themselves in this run.</summary>
    public static int CountShowOffer { get => _countShowOffer.Value; set => _countShowOffer.Value = value; }

    public MenuVisit Visit { get; } = new();

    protected override void OnStarted()
    {
        ShowSaga = false;
        // Those of a level that was not won must not be paid for the next one.
        MainGame.SetWinPoints(0, 1);
        Open();
    }

    /// <summary>The map, the bars above and below it, and the page between them.</summary>
    private void Open()
    {
        PanelHelper.GetInstance<IMainSaga>(transform)!.GetComponent<ISaga>()!.OnSetBound();
        var home = PanelHelper.GetMainMenu()!.GetComponent<PanelHome>()!;
        home.GetComponent<Pellwright.IPopupBehaviour>()!.OnOpen = OnHomeOpened;
        PanelHelper.OpenPopupInScene<IMainMenu>();
        home.ShowFirstPage();
    }

    /// <summary>Nothing can be touched before the steps begin, or a popup of theirs would land on the player's own.</summary>
    private void OnHomeOpened() => TransitionManager.CallWhenFinished(UserInput.HoldUntil(this, () => Visit.Run(this)));

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Visit.End();
        (ShowSaga, HasLostLevel) = (false, false);
    }
}
