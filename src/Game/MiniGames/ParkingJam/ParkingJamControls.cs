using Engine;
using Nimbril.MiniGames;

namespace Nimbril;

/// <summary>What stands above the board: the lines that are left, the level with its help, the ice and the settings.</summary>
internal sealed class ParkingJamControls : Component
{
    private GameObject _linesText = null!;

    public UserIceBooster Ice { get; private set; } = null!;

    public static ParkingJamControls Add(GameObject top, ParkingJamController game)
    {
        var controls = top.AddComponent<ParkingJamControls>();
        var lines = top.RectChild("Lines").Image("ui/panel-blue").Sized(132, 140).Anchored(Anchor.TopLeft, 14, -10);
        lines.RectChild("Label").Sized(112, 30).Anchored(Anchor.Top, 0, -15).Text(TextID.ParkingJam_Lines, 22, ColorType.Non);
        controls._linesText = lines.RectChild("Number").Sized(120, 76).Anchored(Anchor.Top, 0, -40).Number(58, ColorType.Non);

        var sign = top.RectChild("Level").Image("ui/panel").Sized(266, 132).Anchored(Anchor.TopLeft, 158, -14);
        var title = sign.RectChild("Title").Stretched(30, 26, 30, 34).Text("", 40, PopupBuilding.Ink);
        Pellwright.Helper.SetText(title, TextID.Title_Level, ParkingJamController.Level);
        sign.AddInfoButton("HowToPlayButton", Anchor.TopRight, 4, 6, game.HowToPlay);

        controls.Ice = UserIceBooster.Add(top.RectChild("Ice").Hidden().Sized(125, 120).Anchored(Anchor.TopRight, -156, -17));
        ButtonSetting.Add(top, () => game.IsAtPlay);
        return controls;
    }

    public void ShowLines(int count) => Pellwright.Helper.SetText(_linesText, (object)count);
}
