using Engine;

namespace Nimbril;

[Template("Entities/Construction")]
internal sealed class ConstructionTemplate() : EntityTemplate("objects/site-off")
{
    private const string Body = "Body";

    public override void Build(GameObject root)
    {
        base.Build(root);
        var (off, on) = (Resources.Load<Sprite>("objects/site-off"), Resources.Load<Sprite>("objects/site-on"));
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip("Reset") { { Body, (0, off) } },
            new Clip("On")
            {
                { Body, (0, off), (0.12f, on) },
                { Body, ClipProperty.ScaleX, "0:1 0.12:1.15 0.22:0.92 0.32:1.04 0.4:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.12:0.8 0.22:1.15 0.32:0.97 0.4:1" },
            },
            new Clip("Off")
            {
                { Body, (0, on), (0.15f, off) },
                { Body, ClipProperty.ScaleY, "0:1 0.15:0.85 0.3:1" },
            },
        ]));
        root.With<TargetToggleAnimator>(static animation => (animation.OnTime, animation.OffTime) = (0.4f, 0.3f));
    }
}

[Template("Entities/TrophyBox")]
internal sealed class TrophyBoxTemplate() : EntityTemplate("objects/trophy-box-open")
{
    private const string Body = "Body";
    private const float LidTime = 0.12f;

    public override void Build(GameObject root)
    {
        base.Build(root);
        var (open, closed) = (Resources.Load<Sprite>("objects/trophy-box-open"), Resources.Load<Sprite>("objects/trophy-box-closed"));
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip(AnimationNames.Opened) { { Body, (0, open) } },
            new Clip(AnimationNames.Closed) { { Body, (0, closed) } },
            CreateTurn(AnimationNames.Open, closed, open),
            CreateTurn(AnimationNames.Close, open, closed),
        ]));
    }

    private static Clip CreateTurn(string name, Sprite? from, Sprite? to) => new(name)
    {
        { Body, (0, from), (LidTime, to) },
        { Body, ClipProperty.ScaleX, "0:1 0.12:1.12 0.22:0.94 0.3:1" },
        { Body, ClipProperty.ScaleY, "0:1 0.12:0.8 0.22:1.12 0.3:1" },
    };
}
