/*
 * A lamp that is lit by its first hit and stays lit. Lamps on a cell join a list kept for each
 * game, and the hit that completes it also starts the removal of them all. The time returned then
 * covers both the switch and the removal.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Stays lit from its first hit on. The hit that lights the last one removes them all.</summary>
public sealed class StreetLight : Lamp
{
    public const float OnIdleDuration = 1.95f;
    public const float OffIdleDuration = 1.75f;
    public const float ChangeDuration = 0.5f;

    private static readonly PerGame<List<Lamp>> _streetLights = new(() => []);

    public override EntityType Type => EntityType.StreetLight;

    public override int Score => Configs.StreetLightScore;

    protected override float IdleDuration => On ? OnIdleDuration : OffIdleDuration;

    public void Construct()
    {
        if (Cell is null)
            return;
        _streetLights.Value.Add(this);
        if (!HasStatic(Type))
            AddStatic(Type, static () => _streetLights.Value.Clear());
    }

    protected override float OnDamaged()
    {
        if (On)
            return -1;
        Switch(isOn: true, SoundFactory.StreetLightOn);
        // Switch has already set On, so this lamp counts too. The last of three gives 0.5 + 0.5 =
        // 1.
        if (!AllOn(_streetLights.Value))
            return ChangeDuration;
        // Waits until the last lamp has finished switching before the removal animation starts.
        DelayCall(ChangeDuration, static () => RemoveAll(_streetLights.Value));
        return ChangeDuration + DisappearDuration;
    }
}

public static partial class Configs
{
    public const int StreetLightScore = 100;
}
