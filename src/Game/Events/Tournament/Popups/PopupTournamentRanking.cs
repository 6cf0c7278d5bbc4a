using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;
using ICell = Pellwright.ICell;

public interface ITournamentRanking : IPopup
{
    void OnShow(List<TournamentRankingResult> rankingDatas, Callback? onClose, Callback? onOpenCompleted);

    /// <summary>Scrolls slowly to the player's row, then calls back.</summary>
    void OnGotoMyRank(Callback? onComplete);
}

/// <summary>The player's table, in the server's order. His own row lies over the list and never leaves the view.</summary>
[Popup(typeof(ITournamentRanking))]
public sealed class PopupTournamentRanking
    : BasePopupHasTitle, ITournamentRanking, IGetCellCount, IInitCell, IUpdateCell, ITakeScrollValueChanged
{
    private const float Width = 600;
    private const float RowHeight = 112;
    private const int LastRankWithGift = 10;

    private List<TournamentRankingResult> _rankingDatas = [];
    private TournamentRankingResult? _myRankingData;
    private Callback? _onOpenCompleted;
    private ScrollViewAdapter _scroll = null!;
    private ItemNewMyRanking _myRanking = null!;
    private IViewTournamentReward _viewReward = null!;
    private GameObject _computerLegend = null!;

    public int ItemCount => _rankingDatas.Count;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(684, 1190).Anchored(Anchor.Center, 0, -18);
        panel.TournamentBanner(620).TournamentCountdown();
        var view = panel.RectChild("View").Sized(Width, 794).Anchored(Anchor.Bottom, 0, 102);
        view.RectChild("Ground").Image("ui/panel-inset").Stretched(-12, -8, -12, -8);
        var list = view.RectChild("List").Sized(Width, view.Rect!.Size.Y)
            .RecyclingList<ScrollLoop>(RowHeight, static row => row.TournamentRow());
        _scroll = popup.AddComponent<ScrollViewAdapter>();
        _scroll.ScrollView = list.gameObject;
        _myRanking = view.RectChild("MyRanking").Sized(Width, RowHeight).TournamentRow(isMine: true).AddComponent<ItemNewMyRanking>();
        _myRanking.Build();
        _myRanking.gameObject.RectChild("Frame").TournamentImage("row-own").Stretched(-4, -2, -4, -2).transform.SetAsFirstSibling();
        _computerLegend = panel.RectChild("Legend").Sized(Width, 34).Anchored(Anchor.Bottom, 0, 50).ComputerLegend(PopupBuilding.Ink);
        panel.Ribbon(margin: 76);
        panel.CloseButton().Anchored(Anchor.TopRight, 10, 20);
        panel.IconButton("InfoButton", ColorType.Blue, "icons/icon-info", ClickViewInfo).Sized(76, 78).Anchored(Anchor.TopLeft, -10, 20);
        _viewReward = panel.RectChild("Preview").With<ViewRewards>(static bubble => bubble.Build()).AddComponent<ViewTournamentReward>();
    }

    public void OnShow(List<TournamentRankingResult> rankingDatas, Callback? onClose, Callback? onOpenCompleted)
    {
        (_rankingDatas, _onOpenCompleted) = (rankingDatas, onOpenCompleted);
        _myRankingData = rankingDatas.Find(static row => row.IsCurrentUser);
        _myRanking.HasTarget = false;
        _myRanking.SetActive(_myRankingData is not null);
        if (_myRankingData is not null)
            SetRow(_myRanking.gameObject, _myRankingData);
        _computerLegend.SetActive(rankingDatas.Exists(static row => row.IsFake));
        SetTitle(Manager.TournamentName);
        OpenPopup(onClose);
        _scroll.OnInit(() => _myRanking.SetStartPosition(() => GotoMyRank(0.25f, null)));
    }

    /// <summary>Not again when it returns from the explanation.</summary>
    public override void OnOpenComplete()
    {
        var onOpenCompleted = _onOpenCompleted;
        _onOpenCompleted = null;
        onOpenCompleted?.Invoke();
    }

    public void OnGotoMyRank(Callback? onComplete) => GotoMyRank(1, onComplete);

    /// <summary>Aims a row or two towards the nearer end, so that the first and the last ranks bring the list all the way.</summary>
    private void GotoMyRank(float duration, Callback? onComplete)
    {
        var (last, index) = (ItemCount - 1, (_myRankingData?.Rank ?? 1) - 1);
        var rowsBelow = last - index + (index < last / 2 ? 1 : -1);
        _scroll.OnScrollTo(Math.Clamp((float)rowsBelow / Math.Max(1, last), 0, 1), duration, onComplete);
    }

    public void ClickViewInfo() => PlayCloseAnimationCallback(() => PanelHelper.OpenPopup<IPopupTournamentInfo>(PlayOpenAnimation));

    public void OnInitCell(ICell cell, int index) => OnUpdateCell(cell, index);

    public void OnUpdateCell(ICell cell, int index)
    {
        var row = _rankingDatas.ForceGet(index)!;
        SetRow(cell.gameObject, row);
        if (row.IsCurrentUser)
            _myRanking.SetTarget(cell.transform);
        else
            _myRanking.OnCellReused(cell.transform, isBelow: row.Rank > _myRankingData?.Rank);
    }

    public void OnItemUpdated() => _myRanking.UpdatePosition(force: false);

    private void SetRow(GameObject cell, TournamentRankingResult row)
    {
        var rank = row.Rank;
        cell.GetComponent<SetRankingOrder>()!.SetOrder(rank, null, EasterRaceAssetBundle.GetRankingOrderIcon(rank));
        cell.GetComponent<SetRankingPoint>()!.SetPoint(row.RankingPoints, EasterRaceAssetBundle.CollectIcon);
        var gift = cell.GetComponent<SetRankingGiftBox>()!;
        gift.SetGiftBox(EasterRaceAssetBundle.GetRankingGiftBoxIcon(rank), _viewReward.OnViewReward);
        gift.SetActive(rank <= LastRankWithGift);
        var profile = cell.GetComponent<INewItemRanking>()!;
        profile.SetData(row.UserID);
        if (row.IsCurrentUser)
            profile.OnSetUserData(RankingUserData.CreateFromCurrentUser(row.UserID));
        else
            ServerHelper.GetRankingUserData(row.UserID, profile.OnSetUserData);
        Pellwright.Helper.SetSprite(cell, EasterRaceAssetBundle.GetRankingItemBoard(rank));
    }

    public override void Exhibit() => TournamentBuilding.Exhibit(() => OnShow([.. Enumerable.Range(1, 30).Select(static rank
        => new TournamentRankingResult($"{ServerHelper.FakeUserPrefix}-{rank}", rank,
            640 - 21 * rank) { IsCurrentUser = rank == 5 })],
        null, null));
}
