using Engine;

/// <summary>Names a place of a screen, such as where a character stands.</summary>
public interface IPositionCacher
{
    Transform? TransformPosition { get; }
}
