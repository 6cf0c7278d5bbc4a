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
        game.TopPanel = controls.RectChild("Top").Stretched();
        game.BottomPanel = controls.RectChild("Bottom").Stretched();
        AddGoal(game.TopPanel);
        ButtonSetting.Add(game.TopPanel, () => game.Interactable);
        game.BottomPanel.Button("HelpButton", ColorType.Blue, TextID.Title_How_To_Play, game.HowToPlay, 32, "icons/icon-question")
            .Sized(336, 104).Anchored(Anchor.Bottom, -176, 70);
        game.BottomPanel.Button("ResetButton", ColorType.Yellow, TextID.Text_Button_Restart,
                static () => Messenger.Broadcast(EventID.SettingRestart), 32, "icons/icon-restart")
            .Sized(336, 104).Anchored(Anchor.Bottom, 176, 70);
    }

    private static void AddGoal(GameObject top)
    {
        var panel = top.RectChild("Goal").Image("ui/panel").Sized(550, 148).Anchored(Anchor.Top, -71, -10);
        panel.RectChild("Icon").Image("vehicles/ambulance-right").Sized(104, 104).Anchored(Anchor.Left, 34, 0);
        panel.RectChild("Text").Sized(370, 96).Anchored(Anchor.Right, -30, 4).Text(TextID.UnblockCar_Goal, 30, PopupBuilding.Ink);
    }
}
