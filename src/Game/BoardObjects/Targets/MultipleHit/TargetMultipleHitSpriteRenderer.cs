using Engine;

namespace Nimbril;

/// <summary>It has a picture for each level, and effects at every hit and change.</summary>
public sealed class TargetMultipleHitSpriteRenderer : TargetMultipleHitAnimation
{
    private SpriteRenderer _spriteRenderer = null!;

    public GameObject? HitEffect { get; set; }

    public GameObject? ChangeEffect { get; set; }

    /// <summary>From level 1 on. With fewer than there are levels the last one stays.</summary>
    public Sprite?[] Sprites { get; set; } = [];

    protected override void OnCreated() => _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;

    protected override float PlayHit(int nextLevel)
    {
        HitEffect.Create(transform.Parent, Position);
        return base.PlayHit(nextLevel);
    }

    public override void SetLevel(int level, bool playEffect)
    {
        if (playEffect)
            ChangeEffect.Create(transform.Parent, Position);
        if (level <= Sprites.Length)
            _spriteRenderer.Sprite = Sprites[level - 1];
    }
}
