using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// A rectangle of cells on which an aircraft lands when a turn leaves them all free. The aircraft counts for the goal and stays
/// in the way for the rest of the level.
/// </summary>
public abstract partial class PadController
{
    protected const float SoundStep = 0.5f;

    /// <summary>The longest wait for a landing animation to report its end.</summary>
    protected const float LandingTimeout = 1.25f;

    private const float CountDelay = 0.2f;
    private const float RestTime = 0.5f;

    protected Cell[,] _cells = null!;
    protected int _row;
    protected int _column;
    protected int _rowCount;
    protected int _columnCount;

    private GameObject _pad = null!;
    private Pad _padEntity = null!;

    public GameObject Pad => _pad;

    public Pad PadEntity => _padEntity;

    public abstract EntityType PadType { get; }

    /// <summary>What must be able to enter the cells, and what fills them after the landing.</summary>
    public virtual EntityType ObjectType => EntityType.EmptyObject;

    public abstract GameObject PadPrefab { get; }

    /// <summary>From its landing to that of the next area of the same turn.</summary>
    public virtual float ClearDelayTime => 0.5f;

    public abstract TargetType TargetType { get; }

    public abstract int Score { get; }

    public virtual Vector3 ScorePosition => _pad.transform.Position;

    public int ObjectSortingOrder => SortingOrders.GetObject(_row) + 1;

    protected static MainGameConfig Config => MainGameConfig.Instance!;

    protected void Construct(Transform parent, Cell?[,] cells, int startRow, int startColumn, int rowCount, int columnCount)
    {
        (_row, _column, _rowCount, _columnCount) = (startRow, startColumn, rowCount, columnCount);
        _cells = new Cell[rowCount, columnCount];
        for (var i = 0; i < rowCount; i++)
        {
            for (var j = 0; j < columnCount; j++)
                _cells[i, j] = cells[startRow + i, startColumn + j]!;
        }
        _pad = CreatePad(parent, (_cells[0, 0].Position + _cells[rowCount - 1, columnCount - 1].Position) / 2);
        _padEntity = _pad.AddComponent<Pad>();
        _padEntity.Construct(PadType, this);
        _padEntity.Set(startRow, startColumn);
        _cells[0, 0].Add(_padEntity);
        Register();
    }

    protected virtual GameObject CreatePad(Transform parent, Vector3 position) => PadPrefab.Create(parent, position)!;

    /// <summary>Flies the aircraft in, and calls back when it stands.</summary>
    protected abstract void OnCollected(Callback callback);

    public void GetSize(out int rowCount, out int columnCount) => (rowCount, columnCount) = (_rowCount, _columnCount);

    public bool IsAt(int row, int column) => _row == row && _column == column;

    public bool IsClear()
    {
        foreach (var cell in _cells)
        {
            if (!cell.EnableToEnter(ObjectType, Direction.None))
                return false;
        }
        return true;
    }

    public void OnClear(Callback? callback = null) => OnCollected(() =>
    {
        _padEntity.PlayEffect(EffectFactory.Instance?.EffectFirework, ScorePosition);
        Entity.CountInPlace(TargetType, Score, ScorePosition, CountDelay);
        MainGame.Instance.DelayCall(CountDelay + RestTime, callback);
    });

    public float OnHighlight(int index, bool isSkip)
    {
        if (isSkip)
            return -1;
        SoundManager.PlaySound(SoundFactory.GetHighlightTarget(index));
        foreach (var cell in _cells)
            cell.HighlightJump();
        return Entity.PlayHighlight(_pad);
    }

    /// <summary>The aircraft blocks the whole area from now on.</summary>
    public void AddObjectEntities(GameObject aircraft)
    {
        foreach (var cell in _cells)
            AddObjectEntity(aircraft, cell);
    }

    /// <summary>Areas may overlap, and one aircraft may have taken the cell just before the other.</summary>
    protected void AddObjectEntity(GameObject aircraft, Cell cell)
    {
        if (cell.HasObject)
            return;
        var entity = aircraft.AddComponent<CustomEntity>();
        entity.Construct(ObjectType);
        cell.Add(entity);
    }

    /// <summary>In the air it is drawn above everything; on the ground, among the things of its row.</summary>
    protected void SortOnGround(GameObject aircraft)
    {
        var group = aircraft.GetComponent<SortingGroup>()!;
        (group.SortingLayerId, group.SortingOrder) = (SortingLayers.DefaultID, ObjectSortingOrder);
    }

    public static bool IsLeft(Vector3 padPosition) => padPosition.X < 0.1f;

    /// <summary>Puts the aircraft beyond the nearer side of the view, facing the pad.</summary>
    protected static void PlaceBeside(GameObject aircraft, Vector3 padPosition, float offsetX, float offsetY)
    {
        var camera = Context.MainCamera!;
        var x = IsLeft(padPosition) ? camera.GetLeft() - offsetX : camera.GetRight() + offsetX;
        aircraft.transform.Position = padPosition with { X = x, Y = padPosition.Y + offsetY };
        if (!IsLeft(padPosition))
            aircraft.transform.LocalScale *= new Vector3(-1, 1, 1);
    }
}
