using Engine;

namespace Pellwright;

/// <summary>
/// A cut of the game's own font, and what is asked first for the letters that it lacks: a font file, or a family of the system.
/// </summary>
public sealed record FontAsset(bool IsBold = false, string? Family = null, byte[]? File = null)
{
    /// <summary>Counts for all texts from now on. A family that the system doesn't have changes nothing.</summary>
    public void AddAsFallback()
    {
        if (File is not null && !Game.Current.Host.Text.AddFallback(File))
            Log.Warning("The font of a bundle can't be read.");
        if (!string.IsNullOrEmpty(Family))
            Game.Current.Host.Text.AddFallback(Family);
    }
}
