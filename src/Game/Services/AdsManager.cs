using Engine;

namespace Nimbril;

/// <summary>The ads of the game.</summary>
public static partial class AdsManager
{
    private static readonly PerGame<bool> showingAd = new();

    /// <summary>From the moment an ad is asked to show until its result arrives.</summary>
    public static bool ShowingAd
    {
        get => showingAd.Value;
        internal set => showingAd.Value = value;
    }
}
