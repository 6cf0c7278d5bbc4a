using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Many small pictures that appear, fly and vanish. One that is set up plays by itself when it begins to work.
/// <code>
/// smoke.With&lt;ParticleSystem&gt;(puff => (puff.Sprite, puff.Rate, puff.Life, puff.SizeOverLife) = (dot, 20, (0.5f, 1), "0:0.3 1:1"));
/// </code>
/// Lengths are in units of the object, angles in degrees, 90 is up.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    public Sprite? Sprite { get; set; }

    /// <summary>How long new particles come, in seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Begins again after each <see cref="Duration"/>, until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Before the first particle, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>This many at once at each beginning.</summary>
    public int Burst { get; set; }

    /// <summary>This many a second.</summary>
    public float Rate { get; set; }

    /// <summary>No new ones come while there are this many.</summary>
    public int MostParticles { get; set; } = 200;

    /// <summary>False keeps new ones from coming while it plays.</summary>
    public bool EmissionEnabled { get; set; } = true;

    /// <summary>Plays each time it begins to work.</summary>
    public bool PlaysByItself { get; set; } = true;

    /// <summary>How fast its time runs.</summary>
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Particles move with the object; otherwise they stay behind, as smoke does.</summary>
    public bool IsLocal { get; set; }

    public ParticleShape Shape { get; set; }

    /// <summary>Width and height.</summary>
    public Vector2 ShapeSize { get; set; } = Vector2.One;

    public float Direction { get; set; } = 90;

    /// <summary>How far particles may differ from the direction, to both sides together.</summary>
    public float Spread { get; set; } = 360;

    public FloatRange Speed { get; set; } = 1;

    public FloatRange Life { get; set; } = 1;

    /// <summary>1 is the sprite's own size.</summary>
    public FloatRange Size { get; set; } = 1;

    public FloatRange Angle { get; set; } = 0;

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; set; } = 0;

    public Color StartColor { get; set; } = Color.White;

    /// <summary>When it is set, each particle takes some colour of it instead of <see cref="StartColor"/>.</summary>
    public Gradient? StartColors { get; set; }

    /// <summary>Pulls down, or up when it is negative.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second, roughly.</summary>
    public float Drag { get; set; }

    /// <summary>Multiplied into the size, from 0 (birth) to 1 (end).</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>Multiplied into the colour, from 0 (birth) to 1 (end).</summary>
    public Gradient? ColorOverLife { get; set; }

    /// <summary>After the last particle is gone; also when the object is hidden or destroyed before. Once for each play.</summary>
    public event Action? Ended;

    /// <summary>New particles come, or are about to.</summary>
    public bool IsPlaying { get; private set; }

    public int ParticleCount => _count;

    /// <summary>Whether it plays or has particles left, or one below it.</summary>
    public bool IsAlive(bool withChildren = true)
        => IsPlaying || _count > 0 || (withChildren && HasLivingChild(transform));

    private static bool HasLivingChild(Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.GetChild(i);
            if ((child.gameObject.GetComponent<ParticleSystem>()?.IsAlive(withChildren: false) ?? false) || HasLivingChild(child))
                return true;
        }
        return false;
    }

    /// <summary>Begins anew, unless it plays already; particles that are still there live on.</summary>
    public void Play()
    {
        if (IsPlaying || !IsActiveAndEnabled)
            return;
        IsPlaying = _isUnderWay = true;
        _waited = _time = _due = 0;
        _turn = Chance.Effects.Value;
    }

    /// <summary>No new particles; the others live to their end.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Stops and removes every particle at once.</summary>
    public void Clear()
    {
        IsPlaying = false;
        _count = 0;
        EndIfOver();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysByItself)
            Play();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    private void EndIfOver()
    {
        if (!_isUnderWay || IsPlaying || _count > 0)
            return;
        _isUnderWay = false;
        Ended?.Invoke();
    }
}
