using Engine;

namespace Nimbril;

/// <summary>The buttons beside the waiting car. Each is there while its video can be had.</summary>
public sealed class BoosterVideoButtons : Component
{
    private GameObject _joker = null!;
    private GameObject _changeCar = null!;
    private bool _wasInteractable;

    public static void Add(GameObject bottom)
    {
        var place = bottom.RectChild("Videos").Sized(168, 104).Anchored(Anchor.BottomRight, -16, 160);
        var buttons = place.AddComponent<BoosterVideoButtons>();
        buttons._joker = AddButton(place, BoosterType.Joker, "icons/icon-booster-joker", Anchor.Left);
        buttons._changeCar = AddButton(place, BoosterType.ChangeCar, "icons/icon-booster-colour", Anchor.Right);
    }

    private static GameObject AddButton(GameObject place, BoosterType type, string picture, Anchor side)
    {
        var button = place.RectChild($"{type}VideoButton").Image("ui/panel-blue").Sized(82, 104).Anchored(side).Hidden();
        button.RectChild("Picture").Image(picture).Sized(66, 66).Anchored(Anchor.Top, 0, 2);
        button.RectChild("Sign").Image("icons/icon-video").Sized(44, 44).Anchored(Anchor.Bottom, 0, 8);
        return button.Pressable(() => MainGame.Instance.OnVideoClicked(type), SoundFactory.panelBooster);
    }

    /// <summary>Asks whenever the player's turn begins, as it does again after a video.</summary>
    protected override void OnFrame()
    {
        var isInteractable = MainGame.Active && MainGame.Instance.Interactable;
        if (isInteractable && !_wasInteractable)
        {
            _joker.SetActive(MainGame.Instance.HasVideo(BoosterType.Joker));
            _changeCar.SetActive(MainGame.Instance.HasVideo(BoosterType.ChangeCar));
        }
        _wasInteractable = isInteractable;
    }
}
