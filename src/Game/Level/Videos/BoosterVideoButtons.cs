using Engine;

namespace Nimbril;

/// <summary>The buttons beside the waiting car, or beside the garage in a wide window. Each is there while its video can be had.</summary>
public sealed class BoosterVideoButtons : Component
{
    private GameObject _joker = null!;
    private GameObject _changeCar = null!;
    private bool _wasInteractable;

    public static void Add(GameObject bottom)
    {
        var place = bottom.RectChild("Videos").Placed(
            static place => place.Sized(168, 104).Anchored(Anchor.BottomRight, -16, 160),
            // On both sides of the garage.
            static place => place.Sized(ControlGroup.Width, 104).Anchored(Anchor.Center, 0, 68));
        var buttons = place.AddComponent<BoosterVideoButtons>();
        buttons._joker = TempFactory.VideoAddBoosterPrefab.Copy(place.transform).Anchored(Anchor.Left).Hidden();
        buttons._changeCar = TempFactory.VideoChangeCarPrefab.Copy(place.transform).Anchored(Anchor.Right).Hidden();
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
