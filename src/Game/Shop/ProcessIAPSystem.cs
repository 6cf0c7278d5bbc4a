using Engine;

/// <summary>The flow of a purchase, from the player's tap to the reward.</summary>
public static partial class ProcessIAPSystem
{
    private static readonly PerGame<bool> _buying = new();

    /// <summary>A purchase has been started and has not finished.</summary>
    public static bool Buying
    {
        get => _buying.Value;
        internal set => _buying.Value = value;
    }
}
