using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;
using RankingCallback = Nimbril.GetRankingCallback<Pellwright.Server.SagaRankingResult>;

public interface IRanking : IPopup;

/// <summary>The page of the best players of the world and of the player's country. It keeps each table once it has it.</summary>
[Popup(typeof(IRanking))]
public sealed class PopupRanking : BasePageMainMenu, IRanking, IPopupHasTab, IScrollRect
{
    private const float ListWidth = 590;
    private const float FadeDuration = 0.15f;

    private readonly Table _global = new(0, ServerHelper.GetLastSagaGlobalRanking, ServerHelper.GetSagaGlobalRanking);
    private readonly Table _local = new(1, ServerHelper.GetLastSagaLocalRanking, ServerHelper.GetSagaLocalRanking);
    private Table? _chosen;
    private RankingGroup _list = null!;
    private CanvasGroup _waiting = null!;
    private GameObject _waitingText = null!;
    private GameObject _spinner = null!;
    private GameObject _computerLegend = null!;
    private bool _isWaiting = true;
    private bool _getRankingOnfocus;

    protected override bool IsPlayOpenSound => true;

    protected override void Build(GameObject popup)
    {
        var sheet = popup.Sheet(TextID.Title_Ranking, isHigh: true);
        var window = sheet.RectChild("Window").Stretched(23, 164, 23, 82);
        _list = window.RectChild("List").Stretched().AddComponent<RankingGroup>();
        _list.Build(ListWidth);
        var cover = window.RectChild("Waiting").Image(Color.Parse("#fff4dc")).Stretched().With<TouchArea>();
        _waiting = cover.AddComponent<CanvasGroup>();
        _spinner = cover.RectChild("Spinner").Image("ui/spinner").Sized(110, 110).Anchored(Anchor.Center, 0, 90).With<Spinner>();
        _waitingText = cover.RectChild("Message").Sized(480, 130).Anchored(Anchor.Center, 0, -40)
            .Text(TextID.Text_Wait_A_Moment, 32, PopupBuilding.Ink);
        _computerLegend = sheet.RectChild("Legend").Hidden().Sized(540, 36).Anchored(Anchor.Bottom, 0, 40)
            .ComputerLegend(PopupBuilding.Ink);

        var tabs = sheet.RectChild("Tabs").Sized(560, 80).Anchored(Anchor.Top, 0, -76).Row(12).With<TabGroup>();
        GameObject[] buttons = [AddTab("GlobalTab", ShowGlobal), AddTab("LocalTab", ShowLocal)];
        popup.With<TabGroupController>(group => (group.TabGroup, group.TabObjects) = (tabs, buttons));

        GameObject AddTab(string name, Action onClick)
        {
            var tab = tabs.Button(name, ColorType.Gray, TextID.Blank_Text, onClick, 34).Sized(274, 80).With<TabButton>();
            tab.GetComponent<SetButtonProperties>()!.SpriteChangeables = [tab];
            return tab;
        }
    }

    public void SetTabButton(ITabButton itabButton, int index)
    {
        itabButton.SetButtonSprites(UIFactory.GetRectButton(ColorType.Green), UIFactory.GetRectButton(ColorType.Gray));
        var face = itabButton.GetComponent<ISetButtonIconText>()!;
        face.SetIconButton(index == _global.Tab ? UIFactory.IconTabGlobalRanking : UIFactory.IconTabLocalRanking);
        face.SetTextButton(index == _global.Tab ? TextID.Global : TextID.Local);
    }

    public override void UpdateTabButton(ITabButton tabButton, int index) => Pellwright.Helper.SetTextMaterial(
        tabButton.TextButton, UIFactory.GetTextMeshMaterial(tabButton.Selected ? ColorType.Green : ColorType.Gray));

    public override void OnShowPage()
    {
        if (GamePrefs.IsNameChanged)
        {
            ShowRanking();
        }
        else
        {
            ShowWaiting(TextID.Text_Wait_A_Moment);
            PanelHelper.ShowInputUserName(ShowRanking, price: 0, onClose: null);
        }
        base.OnShowPage();
    }

    public void SetScrollConflic(IPointerDrag parentScroll) => _list.SetScrollConflic(parentScroll);

    public override void Exhibit()
    {
        _global.Rows = [.. Enumerable.Range(1, 12).Select(static rank
            => new SagaRankingResult($"{ServerHelper.FakeUserPrefix}{rank}", rank, 90 - rank,
                250 - 7 * rank) { IsCurrentUser = rank == 5 })];
        OpenPopup();
        ShowGlobal();
    }

    private void ShowRanking()
    {
        if (_global.Rows is null)
            Load(Choose(_local));
        else
            ShowGlobal();
    }

    public void ShowGlobal() => Show(Choose(_global));

    public void ShowLocal() => Show(Choose(_local));

    private Table Choose(Table table)
    {
        GetComponent<ITabGroupController>()!.UpdateTabs(table.Tab);
        return _chosen = table;
    }

    private void Show(Table table)
    {
        if (table.Rows is null)
            Load(table);
        else
            ShowRows(table);
    }

    /// <summary>The last answer shows at once, until the server has given a new one.</summary>
    private void Load(Table table)
    {
        ShowWaiting(TextID.Text_Wait_A_Moment);
        table.GetLast((tops, arounds) => OnAnswer(table, tops, arounds));
        Nimbril.Helper.CheckInternetConnection(isOnline =>
        {
            if (isOnline)
                table.Get(Configs.TopRanking, Configs.AroundRanking, (tops, arounds) => OnServerAnswer(table, tops, arounds));
            else if (IsMissing(table))
                ShowWaiting(TextID.Message_No_Internet);
        });
    }

    private void OnAnswer(Table table, List<SagaRankingResult>? tops, List<SagaRankingResult>? arounds)
    {
        if (tops is { Count: > 0 })
            table.Rows = [.. tops.UnionBy(arounds ?? [], static row => row.UserID)];
        if (table.Rows is not null && IsChosen(table))
            ShowRows(table);
    }

    private void OnServerAnswer(Table table, List<SagaRankingResult>? tops, List<SagaRankingResult>? arounds)
    {
        OnAnswer(table, tops, arounds);
        if (!IsMissing(table))
            return;
        Nimbril.Helper.CheckInternetConnection(isOnline =>
        {
            if (!IsMissing(table))
                return;
            _getRankingOnfocus |= !isOnline;
            ShowWaiting(isOnline ? TextID.Message_Request_Timeout : TextID.Message_No_Internet);
        });
    }

    /// <summary>An answer may come when the player has gone on to the other tab, or to a level.</summary>
    private bool IsChosen(Table table) => this.Exists() && table == _chosen;

    private bool IsMissing(Table table) => IsChosen(table) && table.Rows is null;

    protected override void OnAppFocus(bool focused)
    {
        if (!focused || !_getRankingOnfocus)
            return;
        _getRankingOnfocus = false;
        Load(_chosen!);
    }

    private void ShowRows(Table table)
    {
        ShowWaiting(TextID.Text_Wait_A_Moment);
        _list.SetData2(table.Rows!, () =>
        {
            if (!IsChosen(table))
                return;
            _isWaiting = false;
            _list.ShowMyRanking(true);
            _computerLegend.SetActive(table.Rows!.Exists(static row => row.IsFake));
            Log.Info($"Ranking of {table.Rows.Count} players");
        });
    }

    private void ShowWaiting(TextID message)
    {
        (_isWaiting, _waiting.Alpha) = (true, 1);
        _list.ShowMyRanking(false);
        _waiting.gameObject.SetActive(true);
        _spinner.SetActive(message == TextID.Text_Wait_A_Moment);
        SetText(_waitingText, message);
    }

    protected override void OnFrame()
    {
        if (_isWaiting || _waiting.Alpha == 0)
            return;
        _waiting.Alpha = Math.Max(0, _waiting.Alpha - Clock.UnscaledDeltaTime / FadeDuration);
        _waiting.gameObject.SetActive(_waiting.Alpha > 0);
    }

    private sealed class Table(int tab, Action<RankingCallback> getLast, Action<int, int, RankingCallback> get)
    {
        public int Tab => tab;

        public Action<RankingCallback> GetLast => getLast;

        public Action<int, int, RankingCallback> Get => get;

        /// <summary>The best players, then the others around the player. Null until there are some.</summary>
        public List<SagaRankingResult>? Rows { get; set; }
    }
}
