using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Carries a pile of things that fly to the goal counter one by one: as many as cars match beside a cell, or the one
/// over the cell that a special car hits. Empty, it leaves the board.
/// </summary>
public abstract class EntityTray : EntityGroup
{
    public const float DamagedDuration = 0;
    public const float DamagedStep = 0.1f;
    public const float DestroyDuration = 0.5f;

    private const int LeavingOrder = 1000;

    private readonly List<TrayItem> _items = [];
    private GameObject _itemParent = null!;
    private int _damageId = -1;
    private float _damagedDelay;
    private ActionBehaviour? _damagedAction;

    /// <summary>What shows the tray itself.</summary>
    public GameObject Tray { get; private set; } = null!;

    public abstract GameObject ItemTemplate { get; }

    // Where the pile lies on the tray, and the steps to the next thing and to the next layer.

    public abstract float ItemOffsetX { get; }

    public abstract float ItemOffsetY { get; }

    public abstract float ItemStepX { get; }

    public abstract float ItemStepY { get; }

    public abstract float LayerOffsetY { get; }

    public abstract TargetType TargetType { get; }

    public IReadOnlyList<TrayItem> Items => _items;

    public override bool Target => true;

    public override bool LayoutEnabled => false;

    public override Vector3 ScorePosition => Tray.transform.Position;

    /// <summary>Above what stands in its upper row.</summary>
    public override void SetSortingOrder(int sortingOrder) => base.SetSortingOrder(sortingOrder + SortingOrders.ObjectStep + 1);

    public override float PlayHighlight() => PlayHighlight(_itemParent);

    protected override void OnCreate() => Tray = gameObject.GetChild("Tray")!;

    /// <param name="callback">Sets up each thing; it gets its index, row by row and layer by layer.</param>
    public void Construct(int rowCount, int columnCount, int itemCount, Callback<int, TrayItem>? callback, bool isInfo)
    {
        InfoOnly = isInfo;
        Init(rowCount, columnCount);
        _itemParent = Tray.Child("Items");
        var cellSize = CurrentBoard.UnscaledCellSize;
        var first = new Vector3(ItemOffsetX + cellSize * (1 - columnCount) / 2, ItemOffsetY + cellSize * (rowCount - 1) / 2, 0);
        for (var i = 0; i < itemCount; i++)
        {
            var (line, column) = (i / columnCount, i % columnCount);
            var (layer, row) = (line / rowCount, line % rowCount);
            var item = ItemTemplate.Copy(_itemParent.transform);
            item.transform.LocalPosition = first + new Vector3(column * ItemStepX, layer * LayerOffsetY - row * ItemStepY, 0);
            item.GetComponentInChildren<SpriteRenderer>()!.SortingOrder = line + 1;
            var trayItem = new TrayItem(item, layer + 1) { CellId = BoardHelper.GetCellId(CurrentBoard, Row + row, Column + column) };
            callback?.Invoke(i, trayItem);
            _items.Add(trayItem);
        }
    }

    public override float OnItemDamaged(EntityItem item, DamageType damageType, DamageInfo? damageInfo)
        => OnDamaged(item.Cell!.Id, damageType, damageInfo);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo) => OnDamaged(Cell!.Id, damageType, damageInfo);

    private float OnDamaged(int cellId, DamageType damageType, DamageInfo? damageInfo)
    {
        if (_items.Count == 0)
            return -1;
        var time = -1f;
        if (damageType == DamageType.MatchingAdjacent && damageInfo is not null)
        {
            var items = RemoveDamagedItemsByMatching(damageInfo);
            if (items.Count > 0)
                OnItemsTaken();
            foreach (var item in items)
            {
                time = CollectItem(item);
                _damagedDelay += DamagedStep;
            }
        }
        else if (damageType.IsSpecialCar() && RemoveDamagedItemBySpecialCar(cellId) is { } item)
        {
            OnItemsTaken();
            time = CollectItem(item);
        }
        if (_items.Count > 0)
            return time;
        DelayCall(time, OnDestroyed);
        return time + DestroyDuration;
    }

    /// <summary>One damage may hit several of its cells: it shakes once, and the things fly one after the other.</summary>
    private void OnItemsTaken()
    {
        if (_damageId == DamageInfo.DamageId)
        {
            _damagedDelay += DamagedStep;
            return;
        }
        _damageId = DamageInfo.DamageId;
        _damagedDelay = DamagedDuration;
        PlayDamaged();
    }

    protected virtual void PlayDamaged() => Tray.Replay(ref _damagedAction, AnimationConfig.FountainDamaged);

    public virtual void InfoOnDamaged() => PlayDamaged();

    /// <summary>The last ones of the highest layers, as many as matched cars touch the cell.</summary>
    private List<TrayItem> RemoveDamagedItemsByMatching(DamageInfo damageInfo)
    {
        var removed = new List<TrayItem>();
        for (var layer = _items[^1].Layer; layer > 0; layer--)
        {
            for (var i = _items.Count - 1; i >= 0 && removed.Count < damageInfo.AdjacentDamageCount; i--)
            {
                if (_items[i].Layer != layer || !_items[i].Color.IsNoneOrEquals(damageInfo.Color))
                    continue;
                removed.Add(_items[i]);
                _items.RemoveAt(i);
            }
        }
        return removed;
    }

    /// <summary>The highest over the cell.</summary>
    private TrayItem? RemoveDamagedItemBySpecialCar(int cellId)
    {
        var index = _items.FindLastIndex(item => item.CellId == cellId);
        if (index < 0)
            return null;
        var item = _items[index];
        _items.RemoveAt(index);
        return item;
    }

    protected virtual float CollectItem(TrayItem trayItem) => PlayCollect(trayItem.Item, _damagedDelay, () =>
    {
        // The tray may go before it arrives.
        trayItem.Item.transform.SetParent(transform.Parent);
        SoundManager.PlaySound(SoundFactory.CollectTarget);
        MainGameEvent.BroadcastTarget(TargetType);
        _board.RemoveColor(trayItem.Color);
        trayItem.OnCollectCallback?.Invoke();
    }, moveDown: false, null);

    protected virtual void OnDestroyed()
    {
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        SpawnScore(0, isSmall: true);
        RemoveFromCells();
        SetSortingOrder(LeavingOrder);
        this.PlayAction(CreateRemoveTray(gameObject)).SetFinishType(FinishType.DestroyGameObject);
    }

    /// <summary>It hops up and slides out over the nearer side.</summary>
    public static ActionX CreateRemoveTray(GameObject tray)
    {
        const float hopTime = 0.1f;
        const float waitTime = 0.2f;
        const float slideTime = 0.3f;
        const float beyondEdge = 3;
        var (x, y) = (tray.transform.Position.X, tray.transform.Position.Y);
        var camera = Camera.Main!;
        var endX = x < 0 ? camera.GetLeft() - beyondEdge : camera.GetRight() + beyondEdge;
        return Sequence.Create(
            Parallel.Create(Move1D.CreateMoveY(tray, FloatController.CreateLerp(y, y + 0.5f, hopTime)), Scale.Create(tray, 2, hopTime)),
            Scale.Create(tray, 2, 1.2f, hopTime),
            Delay.Create(waitTime),
            Parallel.Create(
                Move1D.CreateMoveX(tray, FloatController.CreateLerp(x, endX, slideTime, EaseType.SineIn)),
                Fade.Create(tray, 1, 0, slideTime)));
    }
}
