using Engine;

namespace Nimbril;

/// <summary>The home screen.</summary>
public static partial class MainMenu
{
    private static readonly PerGame<bool> _hasSupperOffer = new();

    /// <summary>The super offer lies on the screen.</summary>
    public static bool HasSupperOffer { get => _hasSupperOffer.Value; set => _hasSupperOffer.Value = value; }
}
