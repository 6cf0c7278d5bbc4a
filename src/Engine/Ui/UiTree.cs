namespace Engine;

/// <summary>Notices when anything in the interface is added, removed, switched or moved to another place in the tree.</summary>
internal static class UiTree
{
    private static readonly PerGame<int> _version = new();

    /// <summary>Grows with every such change: canvases compare it with what they have collected.</summary>
    public static int Version => _version.Value;

    public static void Changed() => _version.Value++;
}
