namespace Engine;

/// <summary>How a text has come to stand in its rectangle.</summary>
/// <param name="Area">What its lines cover, in the object's own space.</param>
/// <param name="FontSize">After shrinking.</param>
/// <param name="IsWhole">All lines are inside the rectangle, and no word had to be cut.</param>
public readonly record struct TextFit(Rect Area, float FontSize, bool IsWhole);
