using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Spreads things around a place, evenly but not regularly.</summary>
/// <param name="Radius">Without one they all stand at the place itself.</param>
/// <param name="PieceCount">So many sectors get one thing each before one gets a second; below 2, as many as there are things.</param>
public sealed record EmitData(FloatRange Radius, int PieceCount = 0)
{
    public void GetPositions(Vector3 origin, int count, Callback<int, Vector3> callback)
    {
        if (count == 1)
            callback(0, origin);
        if (count <= 1)
            return;
        var dice = Chance.Effects;
        var sectors = new int[PieceCount < 2 ? count : PieceCount];
        for (var i = 0; i < sectors.Length; i++)
            sectors[i] = i;
        var turn = dice.Value;
        for (var i = 0; i < count; i++)
        {
            // Deals the sectors like cards, and mixes them anew when all have been dealt.
            var at = i % sectors.Length;
            var pick = dice.Range(at, sectors.Length);
            (sectors[at], sectors[pick]) = (sectors[pick], sectors[at]);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (turn + (sectors[at] + dice.Value) / sectors.Length));
            callback(i, origin + new Vector3(cos, sin, 0) * Radius.Pick(dice));
        }
    }
}
