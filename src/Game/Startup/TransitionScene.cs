using Engine;

namespace Nimbril;

[Scene(Scenes.Transition)]
internal sealed class TransitionScene : SceneBuilder
{
    /// <summary>What drives ahead of two cars: in each zone that the player reaches something else.</summary>
    private static readonly string[] _leaders =
    [
        "car-right:red", "bus-right", "lorry-right", "fire-truck-right", "snow-car-right",
        "pickup-truck-right", "clown-right", "race-car-right", "police-right", "ambulance-right",
    ];

    /// <summary>Faster than the cars hop, so that each hops at another place.</summary>
    private static readonly Clip _driving = new("Driving")
    {
        { "Convoy", ClipProperty.X, "linear 0:-560 0.6:560" },
        { "Car0", ClipProperty.Y, "0:0 0.1:14 0.2:0 0.3:14 0.4:0 0.5:14 0.6:0" },
        { "Car1", ClipProperty.Y, "0:10 0.05:14 0.15:0 0.25:14 0.35:0 0.45:14 0.55:0" },
        { "Car2", ClipProperty.Y, "0:0 0.08:14 0.18:0 0.28:14 0.38:0 0.48:14 0.58:0" },
    };

    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => backdrop.Drawing = "map/loading");
        var canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<CanvasScaler>().With<Transition>()
            .With<Animator>(static animator => animator.Clips.Add(_driving));
        var cars = canvas.RectChild("Convoy").Sized(600, 190).Anchored(Anchor.Center, 0, -490);
        string[] convoy = ["car-right:green", "car-right:yellow", _leaders[Configs.GetZoneIndex(GamePrefs.MaxLevel) % _leaders.Length]];
        for (var i = 0; i < convoy.Length; i++)
            cars.RectChild($"Car{i}").Image($"vehicles/{convoy[i]}").Sized(190, 190).Anchored(Anchor.Center, 200 * (i - 1), 0);
    }
}
