namespace Engine;

/// <summary>Has a place in the order of drawing: a renderer, or a group of them.</summary>
public interface ISorted
{
    /// <summary>The id of a <see cref="SortingLayer"/>; layers are drawn one after the other.</summary>
    int SortingLayerId { get; set; }

    /// <summary>Within the layer, the lower first.</summary>
    int SortingOrder { get; set; }
}
