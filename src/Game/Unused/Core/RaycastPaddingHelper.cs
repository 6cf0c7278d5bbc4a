using Engine;

/// <summary>A mark without behaviour.</summary>
public sealed class RaycastPaddingHelper : Component;
