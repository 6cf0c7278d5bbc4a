using System;
using System.Linq;

namespace Engine;

/// <summary>
/// A character put together of parts: plays clips on several tracks at once, queues them, and can be turned round and
/// faded as a whole.
/// </summary>
public sealed class Figure : ClipPlayer
{
    private float _alpha = 1;

    /// <summary>Of everything that it shows.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            foreach (var item in GetComponentsInChildren<IHasColor>(includeInactive: true).OfType<Component>())
                GetPart(item.gameObject);
            _alpha = value;
            Show();
        }
    }

    /// <summary>Looks the other way.</summary>
    public bool FlipX
    {
        get => transform.LocalScale.X < 0;
        set
        {
            if (value != FlipX)
                transform.LocalScale = transform.LocalScale with { X = -transform.LocalScale.X };
        }
    }

    /// <summary>Replaces what the track plays and has queued. Null when there is no such clip.</summary>
    /// <param name="times">How many rounds; negative for ever.</param>
    public ClipRun? Play(string name, int times = 1, int track = 0, Action? onEnd = null, bool isReversed = false)
        => Play(Find(name), track, times, onEnd, isReversed);

    /// <summary>Plays it when the track has come to the end of what it plays; a loop ends with its round.</summary>
    public ClipRun? Enqueue(string name, int times = 1, int track = 0, float delay = 0, Action? onEnd = null)
        => Enqueue(Find(name), track, times, delay, onEnd);

    private protected override void Finish(ref Pose pose) => pose.Color = pose.Color.WithAlpha(pose.Color.A * _alpha);
}
