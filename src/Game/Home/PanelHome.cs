using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>What lies over the map: the pages, the bar above them and their tabs below.</summary>
public sealed partial class PanelHome : BasePopup, IMainMenu, IOpenMainPanel, Pellwright.IKeyListener
{
    private const float TabsWidth = 688;
    private const float MaxTabWidth = 190;

    private readonly List<PageBehaviour> _pages = [];

    public override Type PopupType => typeof(IMainMenu);

    public override bool CanPlaySound => false;

    public MainPanelID CurrentPage => Current.ID;

    internal PageBehaviour Current { get; private set; } = null!;

    protected override void Build(GameObject popup)
    {
        popup.With<Pellwright.KeyListener>();
        var frame = popup.RectChild("Frame").With<WideFrame>(static frame => frame.MinWidth = MapPage.WideWidth);
        var pages = frame.RectChild("Pages").Stretched();
        var top = frame.RectChild("Top").Stretched();
        var bottom = frame.RectChild("Bottom").Stretched();
        var scroller = new PageScroller(this);
        TopBar.Build(top);
        var found = OrderedAttribute.Create<MenuPage, MenuPageAttribute>().ToList();
        var tabWidth = Math.Min(MaxTabWidth, TabsWidth / found.Count);
        var tabs = bottom.RectChild("Tabs").Image("ui/panel-blue").Sized(tabWidth * found.Count + 24, 124).Placed(
            static tabs => tabs.Anchored(Anchor.Bottom, 0, 2),
            static tabs => tabs.Anchored(Anchor.BottomLeft, 14, 12));
        foreach (var (page, attribute) in found)
        {
            var id = attribute.ID;
            var tab = tabs.RectChild($"{id}Tab").Sized(tabWidth, 110).Anchored(Anchor.Left, 12 + tabWidth * _pages.Count, 4);
            tab.AddComponent<ButtonMainMenu>().Build(page, () => OnClickTab(id));
            var behaviour = pages.RectChild($"{id}Page").Stretched().Hidden().AddComponent<PageBehaviour>();
            behaviour.Construct(id, page, tab.GetComponent<ButtonMainMenu>()!, scroller);
            _pages.Add(behaviour);
        }
        popup.With<SlideAway>(slide => slide.Add(top, 0, 130).Add(bottom, 0, -170).Add(pages, 0, 0));
        Current = Find(MainPanelID.SelectLevel)!;
    }

    protected override void OnStarted() => GetComponent<IAddKeyListener>()!.AddListener(this);

    /// <summary>Unless another one was asked for.</summary>
    internal void ShowFirstPage()
    {
        if (!Current.IsBuilt)
            Current.Show(fromSide: 0);
    }

    private PageBehaviour? Find(MainPanelID id) => _pages.Find(page => page.ID == id);

    private void OnClickTab(MainPanelID id)
    {
        if (id == CurrentPage)
            Current.Page.OnPressedAgain();
        else
            TurnTo(id);
    }

    /// <summary>The nearest page to the left (-1) or to the right (1) that would open.</summary>
    internal PageBehaviour? GetNeighbour(int side)
    {
        for (var i = _pages.IndexOf(Current) + side; i >= 0 && i < _pages.Count; i += side)
        {
            if (_pages[i].Page.CanOpen)
                return _pages[i];
        }
        return null;
    }

    /// <summary>By the player's own wish.</summary>
    internal void TurnTo(MainPanelID id)
    {
        Find(id)!.Page.OnTabPressed();
        OnOpenMainPanel(id);
    }

    public void OnOpenMainPanel(MainPanelID mainPanelID)
    {
        if (mainPanelID == MainPanelID.Live)
            ButtonBuyLives.OpenRefill();
        if (Find(mainPanelID) is not { } next || next == Current)
            return;
        if (!next.Page.CanOpen)
        {
            next.Page.ShowInstead();
            return;
        }
        var side = Math.Sign(_pages.IndexOf(next) - _pages.IndexOf(Current));
        Current.Hide(toSide: -side);
        Current = next;
        next.Show(side);
        MainMenu.ShowSaga = mainPanelID == MainPanelID.SelectLevel;
        Log.Info($"Page {mainPanelID}");
        Messenger.Broadcast(EventID.OpenMainPanel, mainPanelID);
    }

    public void OnKeyPress(Key keyCode)
    {
        if (UserInput.BlockOtherButtons)
            return;
        if (keyCode == Key.Enter)
            Current.Page.OnEnterKey();
        else if (CurrentPage == MainPanelID.SelectLevel)
            AskToQuit();
        else
            OnOpenMainPanel(MainPanelID.SelectLevel);
    }

    private static void AskToQuit()
        => PanelHelper.ShowConfirmQuitOrRestart(TextManager.GetText(TextID.Title_Quit_Game), TextManager.GetText(TextID.Message_Quit_Game),
            Engine.Game.Current.Quit, null, TextManager.GetText(TextID.Text_Button_Quit),
            TextManager.GetText(TextID.Text_Button_Stay), null);
}
