namespace Engine;

/// <summary>Lets touches reach the graphics of the canvas on its object; without it they are only seen.</summary>
public sealed class GraphicRaycaster : Component;
