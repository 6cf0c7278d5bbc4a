using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class EffectTests : GameTest
{
    private readonly GameObject effects;

    public EffectTests()
    {
        effects = new GameObject("Effects");
        EffectHelper.Init(effects.transform);
    }

    private void Run(double seconds)
    {
        for (var time = 0.0; time < seconds; time += 1 / 60.0)
        {
            Step();
            EffectHelper.Update();
        }
    }

    private int Count(bool active) => Enumerable.Range(0, effects.transform.ChildCount).Count(i => effects.transform.GetChild(i).gameObject.ActiveSelf == active);

    [Fact]
    public void EveryEffectOfTheCatalogIsThere()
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
    public void TenFinishedBurstsAreKeptAndUsedAgain()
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
    public void ReturnedSmokeClearsBeforeItIsUsedAgain()
    {
        var car = new GameObject("car");
        var smoke = EffectHelper.CreateCarSmoke(car.transform, new Vector3(1, 2, 0));
        var cloud = smoke!.GameObject;
        Run(0.5);
        EffectHelper.ReturnCarSmoke(ref smoke);
        Assert.Null(smoke);
        Assert.Equal((effects.transform, true), (cloud.transform.Parent, cloud.ActiveSelf));
        Assert.NotSame(cloud, EffectHelper.CreateCarSmoke(car.transform, default)!.GameObject);
        Run(1);
        var next = EffectHelper.CreateCarSmoke(car.transform, default)!;
        Assert.Equal((cloud, true, true), (next.GameObject, next.FromPool, next.ParticleSystem!.IsPlaying));
    }

    [Fact]
    public void WhatWasDestroyedWithItsCarIsForgotten()
    {
        var car = new GameObject("car");
        var smoke = EffectHelper.CreateCarSmoke(car.transform, default);
        car.Destroy();
        Run(0.5);
        EffectHelper.ReturnCarSmoke(ref smoke);
        Assert.False(EffectHelper.CreateCarSmoke(effects.transform, default)!.FromPool);
    }

    [Fact]
    public void ADeployedCarIsFullySeenAgain()
    {
        var sprites = new TripleSprite(Helper.CreateMaskSprite(), Helper.CreateMaskSprite(), Helper.CreateMaskSprite());
        var item = EffectHelper.CreateDeployCar(default, sprites, EntityColor.Red, Direction.Up);
        var picture = item!.GameObject.GetComponent<SpriteRenderer>()!;
        EffectHelper.ReturnDeployCar(ref item);
        Assert.Equal(0, picture.Color.A);
        Run(2);
        item = EffectHelper.CreateDeployCar(default, sprites, EntityColor.Blue, Direction.Left);
        Assert.Equal((picture, 1, sprites.Right, true), (item!.GameObject.GetComponent<SpriteRenderer>(), picture.Color.A, picture.Sprite, picture.FlipX));
    }

    [Fact]
    public void ManaArrivesOnceAlsoOutsideOfALevel()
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

    [Fact]
    public void AnEffectRemovesItselfWhenItIsOver()
    {
        var effect = EffectHelper.Create(EffectFactory.Instance!.Ice, new Vector3(1, 1, 0))!;
        Run(0.3);
        Assert.True(effect.Exists());
        Run(1.5);
        Assert.False(effect.Exists());
    }

    [Fact]
    public void GhostsFadeAndComeBack()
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
    public void ASwingGoesThereAndBack()
    {
        var sign = new GameObject("sign").With<SpriteRenderer>().With<PingPongFadeZoom>(swing => (swing.FadeDuration, swing.ZoomDuration) = (0.5f, 1));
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
