using Engine;

namespace Nimbril;

/// <summary>The templates of the buttons that give a booster for a video.</summary>
[Resource("Classic/TempFactory")]
public sealed class TempFactory : SingletonScriptableObject<TempFactory>
{
    private GameObject? _videoAddBoosterPrefab;
    private GameObject? _videoChangeCarPrefab;

    public static GameObject VideoAddBoosterPrefab
        => Instance!._videoAddBoosterPrefab ??= CreateButton(BoosterType.Joker, "icons/icon-booster-joker");

    public static GameObject VideoChangeCarPrefab
        => Instance!._videoChangeCarPrefab ??= CreateButton(BoosterType.ChangeCar, "icons/icon-booster-colour");

    private static GameObject CreateButton(BoosterType type, string picture) => Prototype.Create($"{type}VideoButton", button =>
    {
        button.Image("ui/panel-blue").Sized(82, 104);
        button.RectChild("Picture").Image(picture).Sized(66, 66).Anchored(Anchor.Top, 0, 2);
        button.RectChild("Sign").Image("icons/icon-video").Sized(44, 44).Anchored(Anchor.Bottom, 0, 8);
        button.Pressable(() => MainGame.Instance.OnVideoClicked(type), SoundFactory.panelBooster);
    }, isInterface: true);
}
