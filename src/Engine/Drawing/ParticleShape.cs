namespace Engine;

/// <summary>Where in the <see cref="ParticleSystem.ShapeSize"/> new particles appear.</summary>
public enum ParticleShape
{
    Point,

    Rectangle,

    /// <summary>They fly away from its middle, whatever the direction says.</summary>
    Circle,
}
