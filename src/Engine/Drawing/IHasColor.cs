namespace Engine;

/// <summary>Serves clips, fades and tints: sprites, pictures of the interface, texts.</summary>
public interface IHasColor
{
    Color Color { get; set; }
}
