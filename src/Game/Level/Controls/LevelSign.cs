/*
 * Places a sign on the given object at once, but fills it only when the board has loaded, because
 * icon, label, text and level are read from the game at that moment. Add registers the listener
 * that leads to Show.
 */
using Engine;

namespace Nimbril;

/// <summary>The level's number under the moves; purple, with a crown, when the level is hard.</summary>
internal static class LevelSign
{
    public static void Add(GameObject top)
    {
        var sign = top.RectChild("Level").Sized(92, 44).Placed(
            static sign => sign.Anchored(Anchor.TopLeft, 16, -177),
            static sign => sign.Anchored(Anchor.Center, 0, 250));
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => Show(sign, MainGame.Instance.Level));
    }

    private static void Show(GameObject sign, int level)
    {
        // An icon replaces the whole sign: no pill, label, number or crown is added.
        if (MainGame.Instance.LevelIcon is { } icon)
        {
            sign.RectChild("Icon").Sized(76, 76).AddComponent<Image>().Sprite = icon;
            return;
        }
        // Outside saga levels the number says nothing about difficulty here, so the sign stays
        // plain.
        var isHard = MainGame.IsSagaLevel && LevelConfig.IsHardLevel(level);
        sign.Image(isHard ? "ui/pill-purple" : "ui/pill");
        var own = MainGame.Instance.LevelText;
        if (MainGame.Instance.LevelLabel is { } label)
            sign.RectChild("Label").Sized(116, 26).Anchored(Anchor.Top, 0, 27).Text(label, 19, ColorType.Non);
        sign.RectChild("Number").Stretched(left: 8, right: 8)
            .Text(own ?? $"{level}", own is null ? 28 : 24, UIFactory.GetTextMeshMaterial(isHard ? ColorType.Purple : ColorType.Non));
        if (isHard)
            sign.RectChild("Crown").Image("icons/icon-crown").Sized(40, 40).Anchored(Anchor.Top, 0, 28);
    }
}
