namespace Nimbril;

public sealed partial class UIFactory
{
    /// <summary>For a <see cref="Backdrop"/>: the drawing of the level's district, and the season's pictures if there are any.</summary>
    public static (string Drawing, BackdropSkin? Skin) GetMainGameBackground(int level)
        => (District.OfLevel(level).UseBackdrop(), EventAssetBundle.MainGameBackdrop);
}
