namespace Nimbril;

/// <summary>
/// The first hit switches it on, another one collects it. Left alone for a whole move after that, it goes off again.
/// </summary>
public sealed class TargetToggle : Entity
{
    private EntityType _entityType = EntityType.None;
    private TargetType _targetType = TargetType.None;
    private int _score;
    private bool _isOn;

    /// <summary>Switched on in this move: the next one leaves it on.</summary>
    private bool _isDamaged;
    private bool _isCollected;
    private TargetToggleAnimation _animation = null!;

    public override EntityType Type => _entityType;

    public override bool WantsHit => !_isCollected;

    public override int Score => _score;

    public float OnTime => _animation.OnTime;

    public float OffTime => _animation.OffTime;

    public float CollectTime => _animation.CollectTime;

    protected override void OnCreate() => _animation = GetComponentInChildren<TargetToggleAnimation>()!;

    public void Construct(EntityType entityType, TargetType targetType, int score, bool isInfo)
    {
        (_entityType, _targetType, _score, InfoOnly) = (entityType, targetType, score, isInfo);
        if (!isInfo)
            MainGameEvent.AddListener(MainGameEventID.MoveStarted, OnMoveStarted);
    }

    protected override void OnRemoved()
    {
        if (!InfoOnly)
            MainGameEvent.RemoveListener(MainGameEventID.MoveStarted, OnMoveStarted);
    }

    public override float PlayHighlight() => _animation.PlayHighlight();

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => !_isCollected && damageType.IsMatchingAdjacentOrSpecialCar() ? InfoOnDamaged() : -1;

    /// <summary>Any kind of hit.</summary>
    public float InfoOnDamaged()
    {
        if (!_isOn)
        {
            (_isOn, _isDamaged) = (true, true);
            return _animation.OnOn();
        }
        var time = _animation.OnCollect(0);
        if (InfoOnly)
            return time;
        _isCollected = true;
        return PlayCollect(gameObject, time, OnCollected, moveDown: false, null);
    }

    private void OnCollected()
    {
        MainGameEvent.BroadcastTarget(_targetType);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }

    private void OnMoveStarted()
    {
        if (_isDamaged)
            _isDamaged = false;
        else if (_isOn && !_isCollected)
            InfoOnOff();
    }

    public void InfoOnOff()
    {
        _isOn = false;
        _animation.OnOff();
    }

    public void InfoReset()
    {
        (_isOn, _isDamaged) = (false, false);
        _animation.Reset();
    }
}
