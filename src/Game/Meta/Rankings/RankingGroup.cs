using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Pellwright;
using Pellwright.Server;

namespace Nimbril;

/// <summary>The list of the ranking by levels and stars: the best players, a separator, and those around the player.</summary>
public sealed class RankingGroup : ScrollViewDataSource<ItemRanking>
{
    private const int CountWithoutRows = 50;
    private const float FirstScrollDuration = 0.2f;
    private const float GoToDuration = 0.4f;

    private List<SagaRankingResult>? _rows;
    private ItemMyRanking _myRanking = null!;
    private Callback? _onComplete;
    private int _myIndexData = -1;
    private bool _canFollow;

    /// <summary>Counts the lists that were given, so that the first scroll of one doesn't complete the next.</summary>
    private int _fill;

    /// <summary>The separator takes the place of the last of the best.</summary>
    public bool UnknownMyRanking { get; set; }

    public override int ItemCount => _rows is null ? CountWithoutRows : _rows.Count + 1;

    private int TopRanking => Math.Min(_rows?.Count ?? 0, Configs.TopRanking);

    /// <summary>Makes its object the window of the list.</summary>
    public void Build(float width)
    {
        var list = gameObject.RecyclingList<RecyclableScrollRect>(ItemRanking.Height,
            row => row.Sized(width, ItemRanking.Height).AddComponent<ItemRanking>().Build(isMyRanking: false));
        gameObject.With<ScrollViewAttach>(attach => attach.ScrollRect = list);
        _myRanking = gameObject.RectChild("MyRanking").Sized(width, ItemRanking.Height).Hidden().AddComponent<ItemMyRanking>();
        _myRanking.Build(GoToMyRanking);
    }

    public void SetScrollConflic(IPointerDrag parentScroll)
        => gameObject.GetParent().AddComponent<ScrollConflictManager>().ParentScroll = parentScroll;

    protected override void OnCreated() => Messenger.AddListener<string>(EventID.ChangeUserName, OnChangeUserName);

    protected override void OnRemoved() => Messenger.RemoveListener<string>(EventID.ChangeUserName, OnChangeUserName);

    private void OnChangeUserName(string userName) => _myRanking.MyRanking.UserName = userName;

    /// <summary>Shows the rows in their order, and calls back when they can be scrolled. The pinned row is hidden.</summary>
    public void SetData2(List<SagaRankingResult> rows, Callback? onComplete)
    {
        (_rows, _onComplete, _canFollow) = (rows, onComplete, false);
        _fill++;
        _myIndexData = rows.FindIndex(static row => row.IsCurrentUser);
        _myRanking.SetActive(false);
        if (_myIndexData >= 0)
            Fill(_myRanking.MyRanking, rows[_myIndexData], bound: null);
        InitItems();
    }

    /// <summary>A player who is not in the list has no pinned row.</summary>
    public void ShowMyRanking(bool isShown) => _myRanking.gameObject.SetActive(isShown && _myIndexData >= 0);

    public void GoToMyRanking() => GoToMyRanking(GoToDuration, null);

    /// <summary>Aims two rows beyond the player's, so that it comes to rest inside the window.</summary>
    public void GoToMyRanking(float duration, Callback? onComplete)
    {
        var (place, count) = _myIndexData < TopRanking - 1 ? (_myIndexData, ItemCount - 1) : (_myIndexData + 2, ItemCount);
        var position = (count - place + (place < count / 2 ? 2 : -2)) / (float)count;
        GoToPosition(Math.Clamp(position, 0, 1), duration, UserInput.HoldUntil(this, onComplete));
    }

    protected override void SetItemData(ItemRanking cell, int index)
    {
        var row = index > TopRanking ? index - 1 : index;
        var isSeparator = index == TopRanking - (UnknownMyRanking ? 1 : 0);
        var bound = row < TopRanking ? UIFactory.GetRankingDeco(row == 0 ? 0 : 1) : null;
        if (!isSeparator && row == _myIndexData)
        {
            cell.SetAsMyRanking(bound);
            _myRanking.SetTarget(cell.transform);
            return;
        }
        _myRanking.OnCellReused(cell.transform, isBelow: row > _myIndexData);
        if (isSeparator)
            cell.SetAsBound(UIFactory.GetRankingDeco(2));
        else if (_rows is { Count: > 0 })
            Fill(cell, _rows[Math.Min(row, _rows.Count - 1)], bound);
    }

    private static void Fill(ItemRanking cell, SagaRankingResult row, Sprite? bound)
    {
        cell.UserID = row.UserID;
        cell.SetRank(row.Rank, row.MaxLevel, row.TotalStars, bound);
        if (row.IsCurrentUser)
        {
            cell.SetProfile(GamePrefs.UserName, GamePrefs.UserAvatarStringID, GamePrefs.AvatarBorderID, GamePrefs.UserNameType,
                GamePrefs.Subscribed);
        }
        else
        {
            ServerHelper.GetRankingUserData(row.UserID, cell.OnSetUserData);
        }
    }

    protected override void OnInitComplete()
    {
        var fill = _fill;
        _myRanking.SetStartPosition();
        GoToPosition(1, FirstScrollDuration, UserInput.HoldUntil(this, () =>
        {
            if (fill != _fill)
                return;
            _canFollow = true;
            _onComplete?.Invoke();
        }));
    }

    protected override void OnValueChanged(Vector2 position)
    {
        if (_canFollow)
            _myRanking.UpdatePosition(force: false);
    }
}
