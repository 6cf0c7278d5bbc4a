using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

/// <summary>
/// Where an object stands after the play and after each half second; it starts at (1, 2, 3), turned by -90 degrees,
/// scaled by (1, 3, 2), below a parent at (10, 0, 0).
/// </summary>
public sealed class TransformActionTests : GameTest
{
    private static readonly Curve hill = Curve.Linear((0, 0), (0.5f, 1), (1, 0));

    private static readonly Dictionary<string, (Func<GameObject, ActionX> Make, Vector3[] Places)> moves = new()
    {
        ["to a place of the world"] = (thing => Move.Create(thing, new(1, 2, 0), 1), [new(1, 2, 3), new(-4, 2, 3), new(-9, 2, 0)]),
        ["to a local place"] = (thing => Move.Create(thing, new(3, 4, 0), 1, local: true), [new(1, 2, 3), new(2, 3, 3), new(3, 4, 0)]),
        ["from a given place"] = (thing => Move.Create(thing, default, new(2, 0, 0), 1, Easers.QuadIn, local: true),
            [default, new(0.5f, 0, 0), new(2, 0, 0)]),
        ["bent"] = (thing => Move.CreateQuadBezier(thing, new(2, 4, 0), new(3, 2, 0), 1, local: true), [new(1, 2, 3), new(2, 3, 3), new(3, 2, 3)]),
        ["along one axis"] = (thing => Move1D.CreateMoveY(thing, FloatController.CreateLerp(5, 7, 1)), [new(1, 5, 3), new(1, 6, 3), new(1, 7, 3)]),
        ["a hop"] = (thing => AnimationCurveMove.Create(thing, hill, new(3, 4, 5), 1, local: true), [new(1, 2, 3), new(2, 4, 0), new(3, 4, 5)]),
        ["a bent way shows itself from the first step on"] = (thing => QuadBezierMove.Create(thing, new(3, 2, 5), new(2, 4, 0), 1, EaseType.Linear, true),
            [new(1, 2, 3), new(2, 3, 0), new(3, 2, 5)]),
    };

    public static TheoryData<string> MoveNames => [.. moves.Keys];

    private readonly GameObject thing;

    public TransformActionTests()
    {
        thing = new GameObject("thing", new GameObject("parent") { transform = { LocalPosition = new(10, 0, 0) } }.transform);
        thing.transform.LocalPosition = new(1, 2, 3);
        thing.transform.LocalAngle = -90;
        thing.transform.LocalScale = new(1, 3, 2);
    }

    [Theory, MemberData(nameof(MoveNames))]
    public void AMoveWritesEachPlace(string name)
    {
        var (make, places) = moves[name];
        var action = make(thing);
        action.Play();
        for (var i = 0; i < 3; i++)
        {
            var place = thing.transform.LocalPosition;
            Assert.True(Vector3.Distance(places[i], place) < 0.0001f, $"{place} instead of {places[i]}");
            Assert.Equal(i == 2, action.Finished);
            action.Update(0.5f);
        }
        thing.transform.LocalPosition = new(1, 2, 3);
        action = make(thing);
        action.Play();
        action.Stop(true);
        Assert.Equal(places[2] with { Z = 0 }, thing.transform.LocalPosition with { Z = 0 });
    }

    [Fact]
    public void AMoveMadeEarlyStartsFromWhereTheObjectWas()
    {
        var move = Move.Create(thing, default, 1, local: true);
        thing.transform.LocalPosition = default;
        thing.PlayAction(move);
        Assert.Equal(new Vector3(1, 2, 3), thing.transform.LocalPosition);
        var other = new GameObject("other");
        Sequence.Create(move, Delay.Create(1)).Target = other;
        Step(0.1);
        Assert.Equal(new Vector3(0.9f, 1.8f, 3), other.transform.LocalPosition);
    }

    [Fact]
    public void ScalesBeginWithTheMeanAndFlattenTheDepth()
    {
        var calls = 0;
        var runner = thing.ScaleTo(4, 1, () => calls++);
        Assert.Equal(new Vector3(2, 2, 1), thing.transform.LocalScale);
        Step(0.1);
        Assert.Equal(2.2f, thing.transform.LocalScale.X, 0.0001f);
        thing.transform.LocalScale = new(1, 1, 9);
        runner.Stop(true);
        Assert.Equal(new Vector3(4, 4, 9), thing.transform.LocalScale);
        Assert.Equal(0, calls);

        Scale.Create(thing, FloatController.CreateLerp(1, 2, 1), FloatController.CreateLerp(3, 4, 1)).Play();
        Assert.Equal(new Vector3(1, 3, 1), thing.transform.LocalScale);
        Scale.Create(thing, new FloatDiagram(0, 1, 1, 2), 1, factor: 3).Play();
        Assert.Equal(new Vector3(3, 3, 1), thing.transform.LocalScale);
        Scale1D.CreateScaleY(thing, FloatController.CreateLerp(5, 6, 1)).Play();
        Assert.Equal(new Vector3(3, 5, 1), thing.transform.LocalScale);
    }

    [Fact]
    public void TurnsCountFromTheAngleUpTo360()
    {
        thing.RotateTo(180, 0.2f);
        Assert.Equal(270, thing.transform.LocalAngle);
        Step(0.1);
        Assert.Equal(225, thing.transform.LocalAngle, 0.001f);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 90)]
    [InlineData(-1, 0, 180)]
    [InlineData(0, 0, 0)]
    public void AnObjectFacesTheWayItGoes(float x, float y, float angle)
    {
        var start = thing.transform.Position;
        var action = UpdateRotation.Create(Move.Create(thing, start + new Vector3(x, y, 0), 1), 10);
        action.Play();
        action.Update(0.5f);
        Assert.Equal(10 + angle, thing.transform.LocalAngle, 0.001f);
    }

    [Fact]
    public void PartsOfTheInterfaceMoveFromTheirAnchors()
    {
        var rect = GameObject.CreateRect("rect").Rect!;
        rect.AnchoredPosition = new(1, 2);
        Parallel.Create(
            AnchoredMove.Create(rect, new Vector2(9, 9), 1),
            AnchoredMove1D.CreateMoveX(rect, FloatController.CreateLerp(5, 6, 1)),
            ChangeSizeDelta1D.CreateSizeDeltaY(rect, FloatController.CreateLerp(7, 8, 1))).Play();
        Assert.Equal(new Vector2(5, 2), rect.AnchoredPosition);
        Assert.Equal(new Vector2(100, 7), rect.SizeDelta);
    }

    [Fact]
    public void AnObjectShowsWhileTheValueIsAboveZero()
    {
        var action = ChangeActive.Create(thing, FloatController.CreateAnimationCurve(Curve.Steps((0, 1), (1, 0), (2, 1))));
        action.Play();
        Assert.True(thing.ActiveSelf);
        action.Update(1);
        Assert.False(thing.ActiveSelf);
        action.Update(1);
        Assert.True(thing.ActiveSelf);
        ShowHide.Hide(thing).Play();
        Assert.False(thing.ActiveSelf);
    }
}
