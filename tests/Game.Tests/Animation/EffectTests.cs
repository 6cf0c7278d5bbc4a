using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class EffectTests : GameTest
{
    private readonly GameObject _effects;

    public EffectTests()
    {
        _effects = new GameObject("Effects");
        EffectHelper.Init(_effects.transform);
    }

    private void Run(double seconds)
    {
        for (var time = 0.0; time < seconds; time += 1 / 60.0)
        {
            Step();
            EffectHelper.Update();
        }
    }

    private int Count(bool active)
        => Enumerable.Range(0, _effects.transform.ChildCount).Count(i => _effects.transform.GetChild(i).gameObject.ActiveSelf == active);

    [Fact]
    public void Every_effect_of_the_catalog_is_there()
    {
        var factory = EffectFactory.Instance!;
        foreach (var property in typeof(EffectFactory).GetProperties().Where(property => property.PropertyType == typeof(GameObject)))
            Assert.True(property.GetValue(factory) is GameObject, property.Name);
        foreach (var type in new[] { SpecialCarType.Joker, SpecialCarType.Clown, SpecialCarType.PoliceCar })
            Assert.NotNull(factory.GetDeploy(type) is null ? null : factory.GetCutscene(type));
        foreach (var isHorizontal in new[] { true, false })
        {
            Assert.NotNull(factory.GetConcreteBarrierDamaged(isHorizontal));
            Assert.NotNull(factory.GetObstacle1x2Damaged(isHorizontal));
        }
        Assert.Equal(("VBench", "HBench"), (factory.GetBench(Direction.Left)?.Name, factory.GetBench(Direction.Up)?.Name));
    }

    [Fact]
    public void Ten_finished_bursts_are_kept_and_used_again()
    {
        for (var i = 0; i < 12; i++)
            EffectHelper.CreateMatching(default);
        Run(0.1);
        Assert.Equal((12, 0), (Count(active: true), Count(active: false)));
        Run(2);
        Assert.Equal((0, 10), (Count(active: true), Count(active: false)));
        EffectHelper.CreateMatching(default);
        Assert.Equal((1, 9), (Count(active: true), Count(active: false)));
    }

    [Fact]
    public void Returned_smoke_clears_before_it_is_used_again()
    {
        var car = new GameObject("car");
        var smoke = EffectHelper.CreateCarSmoke(car.transform, new Vector3(1, 2, 0));
        var cloud = smoke!.GameObject;
        Run(0.5);
        EffectHelper.ReturnCarSmoke(ref smoke);
        Assert.Null(smoke);
        Assert.Equal((_effects.transform, true), (cloud.transform.Parent, cloud.ActiveSelf));
        Assert.NotSame(cloud, EffectHelper.CreateCarSmoke(car.transform, default)!.GameObject);
        Run(1);
        var next = EffectHelper.CreateCarSmoke(car.transform, default)!;
        Assert.Equal((cloud, true, true), (next.GameObject, next.FromPool, next.ParticleSystem!.IsPlaying));
    }

    [Fact]
    public void What_was_destroyed_with_its_car_is_forgotten()
    {
        var car = new GameObject("car");
        var smoke = EffectHelper.CreateCarSmoke(car.transform, default);
        car.Destroy();
        Run(0.5);
        EffectHelper.ReturnCarSmoke(ref smoke);
        Assert.False(EffectHelper.CreateCarSmoke(_effects.transform, default)!.FromPool);
    }

    [Fact]
    public void A_deployed_car_is_fully_seen_again()
    {
        var sprites = new TripleSprite(Helper.CreateMaskSprite(), Helper.CreateMaskSprite(), Helper.CreateMaskSprite());
        var item = EffectHelper.CreateDeployCar(default, sprites, EntityColor.Red, Direction.Up);
        var picture = item!.GameObject.GetComponent<SpriteRenderer>()!;
        EffectHelper.ReturnDeployCar(ref item);
        Assert.Equal(0, picture.Color.A);
        Run(2);
        item = EffectHelper.CreateDeployCar(default, sprites, EntityColor.Blue, Direction.Left);
        Assert.Equal((picture, 1, sprites.Right, true),
            (item!.GameObject.GetComponent<SpriteRenderer>(), picture.Color.A, picture.Sprite, picture.FlipX));
    }

    [Fact]
    public void Mana_arrives_once_also_outside_of_a_level()
    {
        var arrivals = 0;
        var item = EffectHelper.CreateManaMove(default, new Vector3(3, 4, 0), 0.5f, EaseType.Linear, () => arrivals++);
        Run(0.4);
        Assert.Equal(0, arrivals);
        Run(0.2);
        Assert.Equal((1, new Vector3(3, 4, 0)), (arrivals, item!.GameObject.transform.Position));
        EffectHelper.Destroy();
        Assert.Null(EffectHelper.CreateManaMove(default, default, 1, EaseType.Linear, () => arrivals++));
        Assert.Equal(2, arrivals);
    }

    [Theory]
    [InlineData("Ice", 0.3)]
    [InlineData("EffectFireworkWinGame", 2.2)]
    public void An_effect_removes_itself_when_its_last_part_is_over(string name, double late)
    {
        var effect = EffectHelper.Create(Resources.Load<GameObject>($"Effects/{name}"), new Vector3(1, 1, 0))!;
        var last = effect.GetComponentsInChildren<ParticleSystem>()[^1];
        Run(late);
        Assert.True(last.ParticleCount > 0);
        Run(1.5);
        Assert.False(effect.Exists());
    }

    [Fact]
    public void Ghosts_fade_and_come_back()
    {
        var ghosts = new GhostController(null, Prototype.Create("ghost", root => root.With<SpriteRenderer>()), fadeSpeed: 2);
        var ghost = ghosts.GetGhost(out var isNew)!;
        ghosts.AddGhost(ghost);
        Assert.True(isNew);
        Assert.False(ghosts.Update(0.25f));
        Assert.Equal(0.5f, ghost.Color.A);
        Assert.True(ghosts.Update(0.25f));
        Assert.False(ghost.IsShow());
        Assert.Same(ghost, ghosts.GetGhost());
        Assert.True(ghost.IsShow());
    }

    [Fact]
    public void A_swing_goes_there_and_back()
    {
        var sign = new GameObject("sign").With<SpriteRenderer>()
            .With<PingPongFadeZoom>(swing => (swing.FadeDuration, swing.ZoomDuration) = (0.5f, 1));
        Step(0.05);
        for (var i = 0; i < 10; i++)
            Step(0.05);
        Assert.Equal(1, sign.GetComponent<SpriteRenderer>()!.Color.A, 0.11f);
        Assert.Equal(1.1f, sign.transform.LocalScale.X, 0.02f);
        for (var i = 0; i < 10; i++)
            Step(0.05);
        Assert.Equal(0, sign.GetComponent<SpriteRenderer>()!.Color.A, 0.11f);
    }
}
