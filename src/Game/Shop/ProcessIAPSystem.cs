using Engine;

/// <summary>The flow of a purchase, from the player's tap to the reward.</summary>
public static partial class ProcessIAPSystem
{
    private static readonly PerGame<bool> buying = new();

    /// <summary>A purchase has been started and has not finished.</summary>
    public static bool Buying
    {
        get => buying.Value;
        internal set => buying.Value = value;
    }
}
