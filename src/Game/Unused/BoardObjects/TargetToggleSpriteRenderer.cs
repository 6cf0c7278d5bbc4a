using Engine;

namespace Nimbril;

public sealed class TargetToggleSpriteRenderer : TargetToggleAnimation
{
    private SpriteRenderer _spriteRenderer = null!;

    public Sprite? OnSprite { get; set; }

    public Sprite? OffSprite { get; set; }

    protected override void OnCreated() => _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;

    protected override void SetOn() => _spriteRenderer.Sprite = OnSprite;

    protected override void SetOff(bool isReset) => _spriteRenderer.Sprite = OffSprite;
}
