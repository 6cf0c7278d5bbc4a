using System.Numerics;
using Engine;

namespace Nimbril;

[Scene(Scenes.ParkingJam)]
internal sealed class ParkingJamScene : SceneBuilder
{
    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => backdrop.Drawing = ParkingJamAssetBundle.Background);

        var game = new GameObject("ParkingJam").AddComponent<ParkingJamController>();
        game.BoardTop = new GameObject("BoardTop").At(0, 5.05f).transform;
        game.BoardBottom = new GameObject("BoardBottom").At(0, -6.55f).transform;
        new GameObject("NextTap").With<NextTap>();

        var canvas = GameObject.CreateRect("Controls").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
        Context.MainCanvas = canvas.GetComponent<Canvas>();
        game.Controls = ParkingJamControls.Add(canvas.RectChild("Frame").With<WideFrame>(), game);
    }

    /// <summary>So that a script can play without knowing the cars: the foremost one that can be seen, then its parking.</summary>
    private sealed class NextTap : Component, IScriptTarget
    {
        public Vector3? Place => ParkingJamController.Instance switch
        {
            { Interactable: false } or { Paused: true } => null,
            { SelectedCar: { } selected } game => game.Board.GetParking(selected)?.GetEnterPosition(),
            { } game => game.Board.TopCars.Find(car => car is { Interactable: true } && car.LineId == game.TopCar!.LineId
                && car.transform.Position.Y > game.Board.TunnelPosY)?.transform.Position,
            _ => null,
        };
    }
}
