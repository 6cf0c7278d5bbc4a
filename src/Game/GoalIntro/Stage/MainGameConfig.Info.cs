namespace Nimbril;

public sealed partial class MainGameConfig
{
    /// <summary>Of the shade behind a demonstration.</summary>
    public float InfoBackgroundAlpha { get; } = 0.75f;
}
