using Engine;

namespace Nimbril;

/// <summary>The head or a carriage of a <see cref="Train"/>, which moves it and decides in which order they are drawn.</summary>
public class Carriage : Entity
{
    /// <summary>Distances add up with small errors; this near to a bend it stands in it.</summary>
    private const float BendTolerance = 0.01f;

    private Train? _train;
    private TripleSprite _sprites = null!;
    private SpriteRenderer _spriteRenderer = null!;
    private Direction _direction = Direction.None;

    /// <summary>How far it is from the start of its segment; below 0 while it is before the rails begin.</summary>
    private float _delta;

    public override EntityType Type => EntityType.Train;

    public override bool IsAnchored => true;

    public override bool Target => true;

    public override int Score => Configs.TrainScore;

    public override Direction Direction => _direction;

    public GameObject Body => _spriteRenderer.gameObject;

    /// <summary>0 for the head.</summary>
    public int Index { get; private set; }

    public Segment Segment { get; set; } = null!;

    public override void SetSortingOrder(int sortingOrder) { }

    public void ForceSetSortingOrder(int sortingOrder) => _spriteRenderer.SortingOrder = sortingOrder;

    public override void SetMaskEnabled(bool enabled) => _spriteRenderer.SetMaskEnabled(enabled);

    protected override void OnCreate() => _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;

    /// <summary>In a demonstration it has no train.</summary>
    public void Construct(Train? train, int index, TripleSprite sprites, Segment segment, float delta)
    {
        (_train, Index, _sprites, Segment) = (train, index, sprites, segment);
        SetDirection(segment.Direction);
        MoveBy(delta);
        UpdateDirection();
        if (train is not null)
            UpdateSortingOrder();
    }

    public override void OnPlay(bool isTutorial)
    {
        if (Index == 0)
            _train?.OnPlay(isTutorial);
    }

    /// <summary>On the last segment it drives on past the end.</summary>
    public void MoveBy(float delta)
    {
        _delta += delta;
        while (_delta >= Segment.Length && Segment.Next is { } next)
        {
            (_delta, Segment) = (_delta - Segment.Length, next);
            SetDirection(next.Direction);
        }
        transform.Position = Segment.GetPosition(_delta);
    }

    /// <summary>Standing in a bend, it looks where it will go.</summary>
    public void UpdateDirection()
    {
        if (_delta > Segment.Length - BendTolerance && Segment.Next is { } next)
            SetDirection(next.Direction);
    }

    /// <summary>As any object of the row in which it stands.</summary>
    public void UpdateSortingOrder()
    {
        var row = _board.GetRow(transform.Position);
        ForceSetSortingOrder(row < 0 ? SortingOrders.Object + row : SortingOrders.GetObject(row));
    }

    public void SetDirection(Direction direction)
    {
        _direction = direction;
        _spriteRenderer.SetSprite(_sprites, direction);
        _train?.OnCarriageDirectionChanged(this);
    }
}

public static partial class Configs
{
    public const int TrainScore = 500;
}
