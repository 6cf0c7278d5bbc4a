using Engine;

namespace Nimbril.MiniGames.UnblockCar;

[Scene(Scenes.UnblockCar)]
internal sealed class UnblockCarScene : SceneBuilder
{
    /// <summary>As high as the narrowest window is wide, so that the board fits however the window is changed.</summary>
    private const float BandHeight = 6.8f;

    public override void Build()
    {
        new GameObject("Camera").With<Camera>(static camera => camera.Background = Color.Parse("#8fd65c")).With<DesignCamera>();
        new GameObject("Backdrop").With<Backdrop>(static backdrop => (backdrop.Drawing, backdrop.Skin)
            = UIFactory.GetMainGameBackground(UnblockCarController.SceneryLevel));

        var game = new GameObject("UnblockCarController").With<KeyListener>().AddComponent<UnblockCarController>();
        game.BoardController = new GameObject("Board").AddComponent<UnblockCarBoardController>();
        game.BoardController.TopTransform = new GameObject("Top of the board").At(0, BandHeight / 2).transform;
        game.BoardController.BottomTransform = new GameObject("Bottom of the board").At(0, -BandHeight / 2).transform;
        new GameObject("DragStart").With<BestDrag>();
        new GameObject("DragEnd").With<BestDrag>(static drag => drag.IsEnd = true);

        var controls = GameObject.CreateRect("Controls").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
        Context.MainCanvas = controls.GetComponent<Canvas>();
        var frame = controls.RectChild("Frame").With<WideFrame>();
        var status = ControlGroup.Add(frame, "Status", upright: 1, wide: -1);
        var menu = ControlGroup.Add(frame, "Menu", upright: 1, wide: 1, isAtEdges: true);
        var help = ControlGroup.Add(frame, "Help", upright: -1, wide: 1);
        game.Controls = [status, menu, help];
        AddGoal(status.gameObject);
        ButtonSetting.Add(menu.gameObject, () => game.Interactable);
        help.gameObject.Button("HelpButton", ColorType.Blue, TextID.Title_How_To_Play, game.HowToPlay, 32, "icons/icon-question")
            .Sized(336, 104)
            .Placed(static button => button.Anchored(Anchor.Bottom, -176, 70), static button => button.Anchored(Anchor.Center, 0, 65));
        help.gameObject.Button("ResetButton", ColorType.Yellow, TextID.Text_Button_Restart,
                static () => Messenger.Broadcast(EventID.SettingRestart), 32, "icons/icon-restart")
            .Sized(336, 104)
            .Placed(static button => button.Anchored(Anchor.Bottom, 176, 70), static button => button.Anchored(Anchor.Center, 0, -65));
    }

    private static void AddGoal(GameObject status)
    {
        var panel = status.RectChild("Goal").Image("ui/panel").Placed(
            static panel => panel.Sized(550, 148).Anchored(Anchor.Top, -71, -10),
            static panel => panel.Sized(ControlGroup.Width, 240).Anchored(Anchor.Center, 0, -76));
        panel.RectChild("Icon").Image("vehicles/ambulance-right").Sized(104, 104).Placed(
            static icon => icon.Anchored(Anchor.Left, 34, 0),
            static icon => icon.Anchored(Anchor.Top, 0, -24));
        panel.RectChild("Text").Text(TextID.UnblockCar_Goal, 30, PopupBuilding.Ink).Placed(
            static text => text.Sized(370, 96).Anchored(Anchor.Right, -30, 4),
            static text => text.Sized(284, 84).Anchored(Anchor.Bottom, 0, 34));
    }
}
