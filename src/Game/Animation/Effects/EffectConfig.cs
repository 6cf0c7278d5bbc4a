/*
 * Holds a speed curve for each cutscene vehicle and picks it by the type of special car.
 */
using Engine;

namespace Nimbril;

/// <summary>How the large vehicles of the boosters cross the board: speed over time.</summary>
[Resource("Classic/EffectConfig")]
public sealed class EffectConfig : SingletonScriptableObject<EffectConfig>
{
    /// <summary>
    /// Pairs of time and speed: it enters at 9, slows to 4 from 0.4 to 0.9, and leaves at 12.
    /// </summary>
    private readonly Curve _cutsceneRainbowBusSpeed = Curve.Smooth((0, 9), (0.4f, 4), (0.9f, 4), (1.3f, 12));
    private readonly Curve _cutsceneTowTruckSpeed = Curve.Smooth((0, 7), (0.5f, 3), (1, 3), (1.5f, 10));
    private readonly Curve _cutscenePoliceCarSpeed = Curve.Smooth((0, 12), (0.3f, 6), (0.7f, 6), (1, 15));

    /// <summary>
    /// Null for the same types for which EffectFactory.GetCutscene gives null.
    /// </summary>
    public Curve? GetCutsceneSpeed(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => _cutsceneRainbowBusSpeed,
        SpecialCarType.Clown => _cutsceneTowTruckSpeed,
        SpecialCarType.PoliceCar => _cutscenePoliceCarSpeed,
        _ => null,
    };
}
