using System;
using System.Numerics;
using Engine;

namespace Nimbril;

public enum EmitType
{
    Point = 0,
    Circle = 10,
    SolidCircle = 11,
}

/// <summary>Spreads things around a place, evenly but not regularly.</summary>
/// <param name="Radius">Without one they all stand at the place itself.</param>
/// <param name="PieceCount">This many sectors get one thing each before one gets a second; below 2, as many as there are things.</param>
public sealed record EmitData(FloatRange Radius, int PieceCount = 0)
{
    /// <summary>Takes the place of the smallest radius when it is above 0.</summary>
    public float OverrideFromRadius { get; init; }

    /// <summary>The same for the largest; of a circle, for its one radius.</summary>
    public float OverrideToRadius { get; init; }

    public float FromRadius => OverrideFromRadius > 0 ? OverrideFromRadius : Radius.Min;

    public float ToRadius => OverrideToRadius > 0 ? OverrideToRadius : Radius.Max;

    /// <summary>A point stays a point and a circle a circle, whatever is overridden.</summary>
    public EmitType EmitType => Radius.Max == 0 ? EmitType.Point : Radius.Min == Radius.Max ? EmitType.Circle : EmitType.SolidCircle;

    private FloatRange Reach => EmitType switch
    {
        EmitType.Circle => ToRadius,
        EmitType.SolidCircle => new FloatRange(FromRadius, ToRadius),
        _ => 0,
    };

    public static EmitData CreateCircle(float radius, int pieceCount) => new(radius, pieceCount);

    public static EmitData CreateSolidCircle(float fromRadius, float toRadius, int pieceCount) => new((fromRadius, toRadius), pieceCount);

    public void GetPositions(Vector3 origin, int count, Callback<int, Vector3> callback)
    {
        if (count == 1)
            callback(0, origin);
        if (count <= 1)
            return;
        var dice = Chance.Effects;
        var sectors = Helper.CreateIndices(PieceCount < 2 ? count : PieceCount);
        var turn = dice.Value;
        for (var i = 0; i < count; i++)
        {
            // Deals the sectors like cards, and mixes them anew when all have been dealt.
            var at = i % sectors.Length;
            var pick = dice.Range(at, sectors.Length);
            (sectors[at], sectors[pick]) = (sectors[pick], sectors[at]);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (turn + (sectors[at] + dice.Value) / sectors.Length));
            callback(i, origin + new Vector3(cos, sin, 0) * Reach.Pick(dice));
        }
    }
}
