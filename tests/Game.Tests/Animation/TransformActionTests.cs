/*
 * Checks the actions that move, scale, turn, resize and show objects, by the values they write at
 * set times. Most tests play an action and call Update by hand, which gives exact times without
 * the game loop; those that start it through the object let Step drive it. The table of moves
 * pairs a factory with the expected local places, and one theory runs through it by name. Every
 * test gets a new object from the constructor, with uneven values that show which parts an action
 * changes.
 */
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
    private static readonly Curve _hill = Curve.Linear((0, 0), (0.5f, 1), (1, 0));

    /// <summary>
    /// The factories take the object as a parameter because the table is static while each test has
    /// its own object.
    /// </summary>
    private static readonly Dictionary<string, (Func<GameObject, ActionX> Make, Vector3[] Places)> _moves = new()
    {
        ["to a place of the world"] = (thing => Move.Create(thing, new(1, 2, 0), 1), [new(1, 2, 3), new(-4, 2, 3), new(-9, 2, 0)]),
        ["to a local place"] = (thing => Move.Create(thing, new(3, 4, 0), 1, local: true), [new(1, 2, 3), new(2, 3, 3), new(3, 4, 0)]),
        ["from a given place"] = (thing => Move.Create(thing, default, new(2, 0, 0), 1, Easers.QuadIn, local: true),
            [default, new(0.5f, 0, 0), new(2, 0, 0)]),
        ["bent"] = (thing => Move.CreateQuadBezier(thing, new(2, 4, 0), new(3, 2, 0), 1, local: true),
            [new(1, 2, 3), new(2, 3, 3), new(3, 2, 3)]),
        ["along one axis"] = (thing => Move1D.CreateMoveY(thing, FloatController.CreateLerp(5, 7, 1)),
            [new(1, 5, 3), new(1, 6, 3), new(1, 7, 3)]),
        ["a hop"] = (thing => AnimationCurveMove.Create(thing, _hill, new(3, 4, 5), 1, local: true),
            [new(1, 2, 3), new(2, 4, 0), new(3, 4, 5)]),
        ["a bent way shows itself from the first step on"]
            = (thing => QuadBezierMove.Create(thing, new(3, 2, 5), new(2, 4, 0), 1, EaseType.Linear, true),
            [new(1, 2, 3), new(2, 3, 0), new(3, 2, 5)]),
    };

    public static TheoryData<string> MoveNames => [.. _moves.Keys];

    private readonly GameObject _thing;

    public TransformActionTests()
    {
        _thing = new GameObject("thing", new GameObject("parent") { transform = { LocalPosition = new(10, 0, 0) } }.transform);
        _thing.transform.LocalPosition = new(1, 2, 3);
        _thing.transform.LocalAngle = -90;
        _thing.transform.LocalScale = new(1, 3, 2);
    }

    [Theory, MemberData(nameof(MoveNames))]
    public void A_move_writes_each_place(string name)
    {
        var (make, places) = _moves[name];
        var action = make(_thing);
        action.Play();
        for (var i = 0; i < 3; i++)
        {
            var place = _thing.transform.LocalPosition;
            Assert.True(Vector3.Distance(places[i], place) < 0.0001f, $"{place} instead of {places[i]}");
            // The action must finish exactly with the third place, after two updates of half a
            // second.
            Assert.Equal(i == 2, action.Finished);
            action.Update(0.5f);
        }
        _thing.transform.LocalPosition = new(1, 2, 3);
        action = make(_thing);
        action.Play();
        action.Stop(true);
        // Stop(true) jumps to the end. The depth is left out of the comparison, so only x and y
        // are required to match.
        Assert.Equal(places[2] with { Z = 0 }, _thing.transform.LocalPosition with { Z = 0 });
    }

    [Fact]
    public void A_move_made_early_starts_from_where_the_object_was()
    {
        // Create already stores the start (1, 2, 3), so playing the move puts the object back
        // there although it has been moved since.
        var move = Move.Create(_thing, default, 1, local: true);
        _thing.transform.LocalPosition = default;
        _thing.PlayAction(move);
        Assert.Equal(new Vector3(1, 2, 3), _thing.transform.LocalPosition);
        var other = new GameObject("other");
        Sequence.Create(move, Delay.Create(1)).Target = other;
        Step(0.1);
        // The new target takes over the stored start too: a tenth of the way from (1, 2) to zero
        // is (0.9, 1.8).
        Assert.Equal(new Vector3(0.9f, 1.8f, 3), other.transform.LocalPosition);
    }

    [Fact]
    public void Scales_begin_with_the_mean_and_flatten_the_depth()
    {
        var calls = 0;
        var runner = _thing.ScaleTo(4, 1, () => calls++);
        Assert.Equal(new Vector3(2, 2, 1), _thing.transform.LocalScale);
        Step(0.1);
        Assert.Equal(2.2f, _thing.transform.LocalScale.X, 0.0001f);
        // A depth of 9 shows that stopping writes x and y alone.
        _thing.transform.LocalScale = new(1, 1, 9);
        runner.Stop(true);
        Assert.Equal(new Vector3(4, 4, 9), _thing.transform.LocalScale);
        Assert.Equal(0, calls);

        Scale.Create(_thing, FloatController.CreateLerp(1, 2, 1), FloatController.CreateLerp(3, 4, 1)).Play();
        Assert.Equal(new Vector3(1, 3, 1), _thing.transform.LocalScale);
        Scale.Create(_thing, new FloatDiagram(0, 1, 1, 2), 1, factor: 3).Play();
        Assert.Equal(new Vector3(3, 3, 1), _thing.transform.LocalScale);
        Scale1D.CreateScaleY(_thing, FloatController.CreateLerp(5, 6, 1)).Play();
        Assert.Equal(new Vector3(3, 5, 1), _thing.transform.LocalScale);
    }

    [Fact]
    public void Turns_count_from_the_angle_up_to_360()
    {
        _thing.RotateTo(180, 0.2f);
        // The angle of -90 counts as 270, so the turn goes down to 180 and is at 225 halfway; from
        // -90 it would be at 45.
        Assert.Equal(270, _thing.transform.LocalAngle);
        Step(0.1);
        Assert.Equal(225, _thing.transform.LocalAngle, 0.001f);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 90)]
    [InlineData(-1, 0, 180)]
    [InlineData(0, 0, 0)]
    public void An_object_faces_the_way_it_goes(float x, float y, float angle)
    {
        var start = _thing.transform.Position;
        var action = UpdateRotation.Create(Move.Create(_thing, start + new Vector3(x, y, 0), 1), 10);
        action.Play();
        action.Update(0.5f);
        Assert.Equal(10 + angle, _thing.transform.LocalAngle, 0.001f);
    }

    [Fact]
    public void Parts_of_the_interface_move_from_their_anchors()
    {
        var rect = GameObject.CreateRect("rect").Rect!;
        rect.AnchoredPosition = new(1, 2);
        Parallel.Create(
            AnchoredMove.Create(rect, new Vector2(9, 9), 1),
            AnchoredMove1D.CreateMoveX(rect, FloatController.CreateLerp(5, 6, 1)),
            ChangeSizeDelta1D.CreateSizeDeltaY(rect, FloatController.CreateLerp(7, 8, 1))).Play();
        // Both moves write x on the first frame, and the 5 of the later one stands; y keeps its
        // start, 2.
        Assert.Equal(new Vector2(5, 2), rect.AnchoredPosition);
        Assert.Equal(new Vector2(100, 7), rect.SizeDelta);
    }

    [Fact]
    public void An_object_shows_while_the_value_is_above_zero()
    {
        // The steps hold 1 until second 1, 0 until second 2 and then 1 again, so the object goes
        // and comes back.
        var action = ChangeActive.Create(_thing, FloatController.CreateAnimationCurve(Curve.Steps((0, 1), (1, 0), (2, 1))));
        action.Play();
        Assert.True(_thing.ActiveSelf);
        action.Update(1);
        Assert.False(_thing.ActiveSelf);
        action.Update(1);
        Assert.True(_thing.ActiveSelf);
        ShowHide.Hide(_thing).Play();
        Assert.False(_thing.ActiveSelf);
    }
}
