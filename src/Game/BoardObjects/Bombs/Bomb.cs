using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Breathes until the first hit; then it bursts, leaves its cell and spreads into the cells around it.</summary>
public abstract class Bomb : Entity
{
    private SpriteRenderer _bombRenderer = null!;
    private PingPongZoom? _pingPongZoom;
    private bool _isHit;

    protected abstract AudioClip? Sound { get; }

    protected abstract GameObject? Effect { get; }

    /// <summary>From the hit to the burst, to its effect, to the spread.</summary>
    protected abstract (DamagedDelayTime Damaged, float Effect, float Spawn) DelayTimes { get; }

    /// <summary>How long the spread shows.</summary>
    protected abstract float SpreadTime { get; }

    protected override void OnCreate()
    {
        _bombRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _bombRenderer.transform.LocalScale = new(0.9f, 1, 1);
    }

    protected void SetSprite(Sprite? sprite) => _bombRenderer.Sprite = sprite;

    public override void OnPlay(bool isTutorial) => PlayAnimation();

    public void PlayAnimation()
    {
        if (_pingPongZoom is null)
        {
            _pingPongZoom = _bombRenderer.gameObject.AddComponent<PingPongZoom>();
            _pingPongZoom.Construct(0.9f, 1, 1, 0.9f, 1);
        }
        _pingPongZoom.enabled = true;
    }

    public void StopAnimation() => _pingPongZoom?.enabled = false;

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_isHit || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        _isHit = true;
        return OnDamaged(damageType);
    }

    public float OnDamaged(DamageType damageType)
    {
        var times = DelayTimes;
        var delay = times.Damaged.GetDelayTime(damageType);
        DelayCall(delay, Burst);
        DelayCall(delay + times.Effect, Leave);
        DelayCall(delay + times.Effect + times.Spawn, () =>
        {
            Spread();
            gameObject.Destroy();
        });
        return delay + times.Effect + times.Spawn + SpreadTime;
    }

    private void Burst()
    {
        StopAnimation();
        SoundManager.PlaySound(Sound);
        _bombRenderer.PlayAction(MainGameConfig.Instance!.SnowBombDamaged).SetFinishType(FinishType.DestroyGameObject);
    }

    private void Leave()
    {
        PlayEffect(Effect, CellPosition);
        _board.RemoveColor(Color);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }

    protected abstract void Spread();
}
