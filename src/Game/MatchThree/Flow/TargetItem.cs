using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>One goal in the panel: its picture, and how many are missing or a tick.</summary>
public sealed class TargetItem : Component
{
    private static readonly Clip[] _clips =
    [
        new(AnimationName.Idle),
        new(AnimationName.Active) { { "Icon", ClipProperty.Scale, "0:1 0.08:1.2 0.25:1" } },
        new(AnimationName.Create) { { "Tick", ClipProperty.Scale, "0:0 0.18:1.5 0.35:1" } },
    ];

    private UiText _number = null!;
    private GameObject _tick = null!;
    private Animator _animator = null!;

    public ItemType Type { get; private set; }

    /// <summary>Still to collect.</summary>
    public int Current { get; set; }

    /// <summary>What is shown of that. The goal is met when this reaches 0.</summary>
    public int UICurrent
    {
        get;
        private set => (field, _number.Text) = (value, value > 0 ? $"{value:00}" : "");
    }

    public void Construct(ItemType type, int number)
    {
        gameObject.RectChild("Icon").Image(Config.GetTargetSprite(type)).Sized(92, 92).Anchored(Anchor.Center, -6, 2);
        _number = gameObject.RectChild("Number").Sized(76, 46).Anchored(Anchor.Center, 28, -28)
            .Text("", 36, UIFactory.GetTextMeshMaterial(ColorType.Non)).GetComponent<UiText>()!;
        _tick = gameObject.RectChild("Tick").Image("ui/badge-tick").Sized(50, 50).Anchored(Anchor.Center, 28, -24).Hidden();
        _animator = gameObject.AddComponent<Animator>();
        _animator.Clips.AddRange(_clips);
        (Type, Current, UICurrent) = (type, number, number);
    }

    public void CountDown()
    {
        UICurrent--;
        _tick.SetActive(UICurrent == 0);
        _animator.Play(UICurrent == 0 ? AnimationName.Create : AnimationName.Active);
        if (UICurrent > 0)
            return;
        SoundManager.PlaySound(Config.FindSound("goal"));
        EffectManager.CreateEffect(transform.Position, EffectType.CheckPass);
    }
}
