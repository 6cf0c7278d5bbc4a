using System;
using System.Numerics;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static void SafePlay(this ParticleSystem? particles) => particles.OrNull()?.Play();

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

    public static void StopParticleSystem(this GameObject go)
    {
        go.GetComponent<ParticleSystem>()?.Stop();
        for (var i = 0; i < go.transform.ChildCount; i++)
            go.transform.GetChild(i).gameObject.StopParticleSystem();
    }

    // The first one in or below it.

    public static void SetParticleSystemSortingLayerIDOrder(this GameObject go, int id, int order)
    {
        if (go.GetComponentInChildren<ParticleSystem>() is { } particles)
            (particles.SortingLayerId, particles.SortingOrder) = (id, order);
    }
}
