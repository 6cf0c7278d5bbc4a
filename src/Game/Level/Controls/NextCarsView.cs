using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The cars that come next, as many as the player may see.</summary>
public sealed class NextCarsView : Component
{
    private const float CarSize = 58;

    private readonly List<Image> _cars = [];

    protected override void OnStarted() => MainGameEvent.AddListener(MainGameEventID.NextMoveCarsChanged, Show);

    private void Show()
    {
        var cars = MainGame.Instance.NextMoveCars;
        while (_cars.Count < cars.Count)
            _cars.Add(gameObject.RectChild("Car").Image(Color.White).GetComponent<Image>()!);
        var step = (gameObject.Rect!.Size.X - 24) / cars.Count;
        for (var i = 0; i < _cars.Count; i++)
        {
            var picture = _cars[i].gameObject;
            picture.SetActive(i < cars.Count);
            if (i >= cars.Count)
                continue;
            _cars[i].Sprite = EntityFactory.Instance!.GetCars(cars[i].CarType)?.Right;
            picture.Sized(CarSize, CarSize).Anchored(Anchor.Left, 12 + (i + 0.5f) * step - CarSize / 2, 6);
        }
    }
}
