using Engine;
using Nimbril.MiniGames;

namespace Nimbril;

/// <summary>What stands above the board: the lines that are left, the level with its help, the ice and the settings.</summary>
internal sealed class ParkingJamControls : Component
{
    private GameObject _linesText = null!;

    public UserIceBooster Ice { get; private set; } = null!;

    public static ParkingJamControls Add(GameObject frame, ParkingJamController game)
    {
        var controls = frame.AddComponent<ParkingJamControls>();
        var status = ControlGroup.Add(frame, "Status", upright: 1, wide: -1).gameObject;
        var lines = status.RectChild("Lines").Image("ui/panel-blue").Sized(132, 140).Placed(
            static lines => lines.Anchored(Anchor.TopLeft, 14, -10),
            static lines => lines.Anchored(Anchor.Center, 0, 160));
        lines.RectChild("Label").Sized(112, 30).Anchored(Anchor.Top, 0, -15).Text(TextID.ParkingJam_Lines, 22, ColorType.Non);
        controls._linesText = lines.RectChild("Number").Sized(120, 76).Anchored(Anchor.Top, 0, -40).Number(58, ColorType.Non);

        var sign = status.RectChild("Level").Image("ui/panel").Sized(266, 132).Placed(
            static sign => sign.Anchored(Anchor.TopLeft, 158, -14),
            static sign => sign.Anchored(Anchor.Center, 0, 10));
        var title = sign.RectChild("Title").Stretched(30, 26, 30, 34).Text("", 40, PopupBuilding.Ink);
        Pellwright.Helper.SetText(title, TextID.Title_Level, ParkingJamController.Level);
        sign.AddInfoButton("HowToPlayButton", Anchor.TopRight, 4, 6, game.HowToPlay);

        controls.Ice = UserIceBooster.Add(status.RectChild("Ice").Hidden().Sized(125, 120).Placed(
            static ice => ice.Anchored(Anchor.TopRight, -156, -17),
            static ice => ice.Anchored(Anchor.Center, 0, -140)));
        ButtonSetting.Add(ControlGroup.Add(frame, "Menu", upright: 1, wide: 1, isAtEdges: true).gameObject, () => game.IsAtPlay);
        return controls;
    }

    public void ShowLines(int count) => Pellwright.Helper.SetText(_linesText, (object)count);
}
