using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>One goal in the panel: its picture, and how many are missing, a tick or a cross.</summary>
public sealed class TargetItem : Component
{
    private const float IconSize = 92;

    private static readonly Clip[] _clips =
    [
        new(AnimationName.Idle),
        new(AnimationName.Active) { { "Icon", ClipProperty.Scale, "0:1 0.08:1.2 0.25:1" } },
        new(AnimationName.Create) { { "Result", ClipProperty.Scale, "0:0 0.18:1.5 0.35:1" } },
    ];

    private UiText _number = null!;
    private GameObject _tick = null!;
    private GameObject _cross = null!;
    private Animator _animator = null!;

    public void Construct(ItemType type)
    {
        var icon = gameObject.RectChild("Icon").Image(Config.GetTargetSprite(type)).Sized(IconSize, IconSize)
            .Anchored(Anchor.Center, -6, 2);
        if (Config.GetSignSprite(type) is { } sign)
            icon.RectChild("Sign").Image(sign).Sized(IconSize, IconSize).Anchored(Anchor.Center).Scaled(Config.SignScale);
        _number = gameObject.RectChild("Number").Sized(76, 46).Anchored(Anchor.Center, 32, -32)
            .Text("", 36, UIFactory.GetTextMeshMaterial(ColorType.Non)).GetComponent<UiText>()!;
        var result = gameObject.RectChild("Result").Sized(50, 50).Anchored(Anchor.Center, 32, -28);
        _tick = result.RectChild("Tick").Image("ui/badge-tick").Stretched();
        _cross = result.RectChild("Cross").Image("ui/badge-close").Stretched();
        _animator = gameObject.AddComponent<Animator>();
        _animator.Clips.AddRange(_clips);
    }

    public void Reset(int number)
    {
        SetNumber(number);
        Show(finished: null);
        _animator.Play(AnimationName.Idle);
    }

    public void SetNumber(int number)
    {
        _number.Text = $"{number:00}";
        _animator.Play(AnimationName.Active);
    }

    public void SetFinished(bool finished)
    {
        Show(finished);
        _animator.Play(AnimationName.Create);
    }

    private void Show(bool? finished)
    {
        _number.gameObject.SetActive(finished is null);
        _tick.SetActive(finished is true);
        _cross.SetActive(finished is false);
    }
}
