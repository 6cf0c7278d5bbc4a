/*
 * A lamp that changes its colour with each matching hit. Hits never remove it: CheckAll, a board
 * task for the end of matching, looks at the whole list, so only the colours left at that point
 * count.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Every hit switches it between red and green. They go when the matches of a turn leave them all green.</summary>
public sealed class TrafficLight : Lamp
{
    public const float ChangeDuration = 1.3f;

    private const int TaskPriority = 10;

    private static readonly PerGame<List<Lamp>> _trafficLights = new(() => []);

    public override EntityType Type => EntityType.TrafficLight;

    public override int Score => Configs.TrafficLightScore;

    protected override float IdleDuration => 1.833f;

    public void Construct()
    {
        if (Cell is null)
            return;
        _trafficLights.Value.Add(this);
        // The first lamp adds the task for all of them, so the list is checked once.
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _trafficLights.Value.Clear());
        _board.AddTaskOnCheckMatchingFinished(CheckAll, TaskPriority);
    }

    protected override float OnDamaged()
    {
        // Both arguments read On before Switch changes it.
        Switch(!On, On ? SoundFactory.TrafficLightOff : SoundFactory.TrafficLightOn);
        return ChangeDuration;
    }

    private static void CheckAll(Callback callback)
    {
        // Kept, because RemoveAll empties the list and AllOn would then give false.
        var isAllOn = AllOn(_trafficLights.Value);
        if (isAllOn)
            RemoveAll(_trafficLights.Value);
        DelayCall(isAllOn ? DisappearDuration : 0, callback);
    }
}

public static partial class Configs
{
    public const int TrafficLightScore = 100;
}
