using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class FigureTests : GameTest
{
    private Figure Create(params string[] clips)
    {
        var figure = new GameObject("figure").AddComponent<Figure>();
        figure.gameObject.Child("body", body => body.With<SpriteRenderer>());
        foreach (var name in clips)
            figure.Clips.Add(new Clip(name) { { "body", ClipProperty.X, "linear 0:0 0.5:1" } });
        Step();
        return figure;
    }

    private float BodyX(Figure figure) => figure.gameObject.GetChild("body")!.transform.LocalPosition.X;

    [Theory]
    [InlineData("open", 0.2f)]
    [InlineData("close", 0.8f)]
    public void AMissingClipIsTheOtherBackwards(string clip, float place)
    {
        var figure = Create(clip);
        var ends = 0;
        figure.SetAnimation("open", "close", () => ends++);
        Host.Run(Game, 0.1);
        Assert.Equal(place, BodyX(figure), 0.05f);
        Host.Run(Game, 0.5);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void AnOutlineGrowsShrinksAndGoes()
    {
        var figure = Create();
        var body = figure.GetComponentInChildren<SpriteRenderer>()!;
        var ends = new List<string>();
        figure.SetOutline(true, 0.3f, () => ends.Add("on"));
        Host.Run(Game, 0.1);
        Assert.InRange(body.SharedMaterial!.GetNumber(MaterialProperties.OutlineWidth), 0.5f, 1.5f);
        figure.SetOutline(false, 0.3f, () => ends.Add("off"));
        Assert.Equal(["on"], ends);
        Assert.Equal(3, body.SharedMaterial!.GetNumber(MaterialProperties.OutlineWidth));
        Host.Run(Game, 0.5);
        Assert.Equal((Shaders.SpriteDefault, "on off"), (body.SharedMaterial!.Shader, string.Join(' ', ends)));
        figure.SetOutline(false, 0.3f, () => ends.Add("again"));
        Assert.Equal(3, ends.Count);
    }

    [Theory]
    [InlineData(false, null, 0.0)]
    [InlineData(true, null, 0.5)]
    [InlineData(true, 1f, 1.0)]
    public void AnEffectGoesWithItsClip(bool hasClip, float? delay, double life)
    {
        var effect = Prototype.Create("effect", root =>
        {
            if (hasClip)
                root.With<Animator>(animator => animator.Clips.Add(new Clip("play", length: 0.5f)));
            root.With<AutoDestroyAnimation>();
        }).Copy();
        if (delay is { } seconds)
            effect.GetComponent<AutoDestroyAnimation>()!.SetDelay(seconds);
        if (life > 0)
            Host.Run(Game, life - 0.1);
        Assert.True(effect.Exists());
        Host.Run(Game, 0.2);
        Assert.False(effect.Exists());
    }

    [Fact]
    public void ADelayedCallEndsWithItsObject()
    {
        var calls = 0;
        var go = new GameObject();
        go.DelayCall(0, () => calls++);
        Assert.Equal(1, calls);
        go.DelayCall(0.2f, () => calls++);
        new GameObject("kept").DelayCall(0.2f, () => calls += 10);
        Host.Run(Game, 0.1);
        go.Destroy();
        Host.Run(Game, 0.3);
        Assert.Equal(11, calls);
    }
}
