using Engine;

namespace Pellwright;

/// <summary>A cut of the game's own font, and the family of the system that is asked first for the letters that it lacks.</summary>
public sealed record FontAsset(bool IsBold = false, string? Family = null)
{
    /// <summary>Counts for all texts from now on. A family that the system doesn't have changes nothing.</summary>
    public void AddAsFallback()
    {
        if (!string.IsNullOrEmpty(Family))
            Game.Current.Host.Text.AddFallback(Family);
    }
}
