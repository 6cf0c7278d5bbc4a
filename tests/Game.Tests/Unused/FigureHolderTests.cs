using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class FigureHolderTests : PopupTest
{
    private readonly GameObject _holder;
    private readonly Figure _figure;

    public FigureHolderTests()
    {
        _holder = new GameObject("Holder").Hidden().With<SpineAnimationObject>().With<PlaySpineAnimation>()
            .With<CustomSpineEventListener>();
        _figure = _holder.Child("Figure").With<SpriteRenderer>().AddComponent<Figure>();
        _figure.Clips.Add(new Clip("walk") { { "", ClipProperty.Y, "0:0 1:1" }, { 0.5f, "step" } });
        _holder.SetActive(true);
        Step();
    }

    [Fact]
    public void A_named_animation_loops_and_its_events_reach_the_listeners()
    {
        var (player, events) = (_holder.GetComponent<PlaySpineAnimation>()!, _holder.GetComponent<CustomSpineEventListener>()!);
        events.AddListener(Heard.Add);
        player.AnimationName = "walk";
        player.ChangeAnimation();
        Wait(1.8);
        events.RemoveListener(Heard.Add);
        Wait(1);
        Assert.Equal(["step", "step"], Heard);
        Assert.Equal(("step", null), (events.FindEventData("step"), events.FindEventData("jump")));
    }

    [Fact]
    public void An_override_gives_the_own_materials_back()
    {
        var part = _figure.GetComponent<SpriteRenderer>()!;
        var own = part.SharedMaterial = new Material();
        var outline = CustomMaterialOverride.CreateOutline(_figure);
        outline.SetOverride(true);
        Assert.Equal((Shaders.SpriteOutline, Material.DefaultShader), (part.SharedMaterial.Shader, own.Shader));
        outline.SetOverride(false);
        Assert.Same(own, part.SharedMaterial);
    }

    [Fact]
    public void An_outline_that_is_asked_for_again_stays_and_one_that_is_leaving_comes_back()
    {
        var (holder, part) = (_holder.GetComponent<SpineAnimationObject>()!, _figure.GetComponent<SpriteRenderer>()!);
        holder.SetOutline(true);
        Wait(0.2);
        holder.SetOutline(true);
        Assert.Equal(3, Width());
        holder.SetOutline(false);
        Step(0.05);
        holder.SetOutline(true);
        Wait(0.2);
        Assert.Equal(3, Width());
        holder.SetOutline(false);
        Wait(0.2);
        Assert.Null(Width());

        float? Width() => part.SharedMaterial is { Shader: Shaders.SpriteOutline } material
            ? material.GetNumber(MaterialProperties.OutlineWidth, 0)
            : null;
    }
}
