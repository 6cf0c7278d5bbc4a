using Engine;

namespace Nimbril;

/// <content>Features that open with the levels.</content>
public sealed partial class UIFactory
{
    /// <summary>The same for the announcement and for the level's button; null for a feature that is never announced.</summary>
    public static Sprite? GetUnlockIcon(UnlockFunctionType feature)
        => Feature.Find(feature) is { } found ? Resources.Load<Sprite>($"icons/icon-{found.Icon}") : null;
}
