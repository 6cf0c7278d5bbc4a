using System.Globalization;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Everything that a level puts on a cell. A kind overrides what differs; every question has a default answer, so callers
/// need not check the kind first. With <see cref="InfoOnly"/> it plays in a demonstration: it shows all there and tells the level
/// nothing.
/// </summary>
public abstract partial class Entity : Component, IEntity
{
    public const int DefaultScore = 100;
    public const int ColorCount = Enums.EntityColorCount;

    private int _row;
    private int _column;
    private Cell? _cell;
    private bool _isLayoutEnabled = true;

    /// <summary>Where the board made it.</summary>
    public int Row => _row;

    public int Column => _column;

    /// <summary>The cell of the played board that holds it; the cell sets it.</summary>
    public Cell? Cell
    {
        get => _cell;
        set => _cell = value;
    }

    public bool InfoOnly { get; set; }

    /// <summary>The cell of the demonstration that holds it.</summary>
    public InfoCell? InfoCell { get; set; }

    public void Set(int row, int column) => (_row, _column) = (row, column);

    public virtual EntityType Type => EntityType.Snow;

    /// <summary>The level's goal counts it.</summary>
    public virtual bool Target => false;

    /// <summary>How many more hits it takes, where that depends on the kind's hits alone; else 0.</summary>
    public virtual int HitsLeft => 0;

    /// <summary>One more hit brings the goal nearer: hints look for it.</summary>
    public virtual bool WantsHit => Target;

    public virtual Direction Direction => Direction.None;

    public virtual EntityColor Color => EntityColor.None;

    public EntityLayer Layer => Type.GetEntityLayer();

    /// <summary>Takes part when things fall onto the board.</summary>
    public virtual bool LayoutEnabled => _isLayoutEnabled && Layer > EntityLayer.ObjectBelow;

    public void SetLayoutEnabled(bool enabled) => _isLayoutEnabled = enabled;

    public virtual bool HighlightEnabled => true;

    /// <summary>Above an object it hides what is below: colour, goal and all.</summary>
    public virtual bool Coverable => false;

    /// <summary>It belongs to its place or to something larger, so no belt can carry it.</summary>
    public virtual bool IsAnchored => false;

    /// <summary>Answers a finger that has no business here.</summary>
    public virtual bool Touchable => false;

    public virtual bool EnableToEnter(EntityType entityType, Direction direction) => Layer != EntityLayer.Object;

    public virtual bool EnableToHint(Direction direction) => Layer != EntityLayer.Object;

    public virtual bool EnableToAdd(EntityType entityType) => entityType != Type && entityType.GetEntityLayer() != Layer;

    /// <summary>
    /// The board settles anew when it comes. False for what comes between two turns: that pass would run on into the player's next move.
    /// </summary>
    public virtual bool StirsBoard => Type != EntityType.EmptyObject;

    public virtual int Score => DefaultScore;

    public virtual DoubleColor ScoreColor => EffectFactory.Instance!.GetScoreColor(Color);

    public virtual bool IsRedirecter => false;

    public virtual Vector3 ScorePosition => CellPosition;

    /// <summary>A police car of the bonus run drives through its lane.</summary>
    public virtual bool HasBonusScore() => false;

    /// <summary>What it is sure to score when the bonus run hits so many of its cells.</summary>
    public virtual int GetBonusScore(int hits) => HasBonusScore() ? Score : 0;

    /// <summary>
    /// Below 0: not affected, whatever is below may take the damage. Else the seconds that the board waits for the
    /// reaction; 0 also stops a damage without any.
    /// </summary>
    public virtual float OnDamaged(DamageType damageType, DamageInfo? damageInfo) => -1;

    /// <summary>A special car, or a match beside it; of its own colour, if it has one.</summary>
    protected bool IsHitBy(DamageType damageType, DamageInfo? damageInfo) => damageType.IsSpecialCar()
        || (damageType == DamageType.MatchingAdjacent && Color.IsNoneOrEquals(damageInfo?.Color ?? EntityColor.None));

    public virtual void OnPlay(bool isTutorial) { }

    public virtual void OnTutorialFinished() { }

    /// <summary>Its token in the text of a level.</summary>
    public virtual string Serialize() => Type.ToId().ToString(CultureInfo.InvariantCulture);

    /// <summary>Its parts are looked up here, before anything is asked of it.</summary>
    protected virtual void OnCreate() { }

    protected sealed override void OnCreated() => OnCreate();

    protected virtual void OnUpdate()
    {
        if (_touchedAnimTime > 0)
            _touchedAnimTime -= Clock.DeltaTime;
    }

    protected sealed override void OnFrame() => OnUpdate();
}
