using Engine;

public sealed partial class PanelHome
{
    private static readonly PerGame<bool> _hasWeekendOffer = new();

    /// <summary>As the home screen found it last. Unlike asking the offer itself, reading this starts none.</summary>
    public static bool HasWeekendOffer { get => _hasWeekendOffer.Value; set => _hasWeekendOffer.Value = value; }
}
