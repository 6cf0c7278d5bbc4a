using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests;

/// <summary>What one flight changes of the data that many share.</summary>
public sealed class FlightOverrideTests : GameTest
{
    private static readonly AnimationData _data = new()
    {
        Move = new MoveData { EndDelay = 0.5f },
        Rotate = new RotateData { Range = new(Start: 0) },
        Scale = new ScaleData { Range = new(End: 3) },
        Fade = new FadeData { Range = new(End: 0) },
    };

    [Theory]
    [InlineData(false, 10, 40, 2, 0.5f)]
    [InlineData(true, 5, -40, 4, 1)]
    public void Half_way_it_shows_the_overrides_and_the_values_that_were_asked_for(
        bool overrides, float x, float angle, float scale, float alpha)
    {
        var thing = new GameObject("Thing").With<SpriteRenderer>();
        var data = overrides ? _data with { OverrideEndDelay = 0, RotateFlipX = true, ScaleFactor = 2, FadeDisabled = true } : _data;
        thing.PlayAction(data.CreateAction(thing, Vector3.Zero, new Vector3(10, 0, 0), startAngle: static () => 7,
            endAngle: static () => 80))
            .ForceUpdate(0.5f);
        Assert.Equal((x, angle), (thing.transform.Position.X, thing.transform.LocalAngle));
        Assert.Equal((scale, alpha), (thing.transform.LocalScale.X, thing.GetComponent<SpriteRenderer>()!.Color.A));
    }

    [Theory]
    [InlineData(1, 1, 0, 3, 3)]
    [InlineData(1, 2, 0, 1, 3)]
    [InlineData(1, 2, 2.5f, 2.5f, 3)]
    [InlineData(0, 0, 2, 0, 0)]
    public void A_burst_keeps_its_shape_with_other_radii(float from, float to, float overrideFrom, float least, float most)
    {
        var distances = new List<float>();
        (EmitData.CreateSolidCircle(from, to, 4) with { OverrideFromRadius = overrideFrom, OverrideToRadius = 3 })
            .GetPositions(Vector3.Zero, 200, (_, place) => distances.Add(place.Length()));
        distances.Sort();
        Assert.Equal(least, distances[0], 0.1f);
        Assert.Equal(most, distances[^1], 0.1f);
    }
}
