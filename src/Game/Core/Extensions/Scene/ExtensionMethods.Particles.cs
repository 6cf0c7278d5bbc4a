using System;
using System.Numerics;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static void SafePlay(this ParticleSystem? particles) => particles.OrNull()?.Play();

    public static void SafeStop(this ParticleSystem? particles) => particles.OrNull()?.Stop();

    public static void SetSpeed(this ParticleSystem particles, float speed) => particles.SimulationSpeed = speed;

    public static void SetEmissionEnabled(this ParticleSystem particles, bool isEnabled) => particles.EmissionEnabled = isEnabled;

    /// <summary>Particles that pick their colour from a gradient all take this one; the gradient's alpha stays.</summary>
    public static void SetStartColor(this ParticleSystem particles, Color color)
    {
        if (particles.StartColors is not { } colors)
            particles.StartColor = color;
        else
            particles.StartColors = new Gradient(Array.ConvertAll(colors.ColorKeys.ToArray(), key => key with { Color = color }),
                colors.AlphaKeys);
    }

    public static void AddShapeRectangle(this ParticleSystem? particles, float deltaWidth, float deltaHeight)
    {
        if (particles.Exists() && particles.Shape == ParticleShape.Rectangle)
            particles.ShapeSize += new Vector2(deltaWidth, deltaHeight);
    }

    // All particle systems in and below an object.

    public static void SetParticleSystemStartColor(this GameObject go, Color color)
        => go.TraverseComponentsInChildren<ParticleSystem>(particles => particles.SetStartColor(color));

    public static void StopParticleSystem(this GameObject go)
    {
        go.GetComponent<ParticleSystem>()?.Stop();
        for (var i = 0; i < go.transform.ChildCount; i++)
            go.transform.GetChild(i).gameObject.StopParticleSystem();
    }

    // The first one in or below it.

    public static void SetParticleSystemSortingOrder(this GameObject go, int order)
        => go.GetComponentInChildren<ParticleSystem>().SetSortingOrder(order);

    public static void AddParticleSystemSortingOrder(this GameObject go, int delta)
    {
        if (go.GetComponentInChildren<ParticleSystem>() is { } particles)
            particles.SortingOrder += delta;
    }

    public static void SetParticleSystemSortingLayerIDOrder(this GameObject go, int id, int order)
    {
        if (go.GetComponentInChildren<ParticleSystem>() is { } particles)
            (particles.SortingLayerId, particles.SortingOrder) = (id, order);
    }

    public static float GetEndTime(this Curve curve) => curve.EndTime;

    /// <summary>Adds the component that hands on that moment of the frame; none for an unknown one.</summary>
    public static UpdateBehaviour? AddUpdateComponent(this GameObject go, UpdateType type) => type switch
    {
        UpdateType.Update => go.AddComponent<UpdateBehaviour.UpdateCallback>(),
        UpdateType.FixedUpdate => go.AddComponent<UpdateBehaviour.FixedUpdateCallback>(),
        UpdateType.LateFixedUpdate => go.AddComponent<UpdateBehaviour.LateFixedUpdateCallback>(),
        UpdateType.LateUpdate => go.AddComponent<UpdateBehaviour.LateUpdateCallback>(),
        _ => null,
    };
}
