using System;
using Engine;
using Nimbril;
using Pellwright;

public interface ISettingInGame : IPopup;

/// <summary>Sound and music, and the two ways out of a level.</summary>
[Popup(typeof(ISettingInGame))]
public sealed class SettingInGame : BasePopupHasTitle, ISettingInGame
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(570, 640);
        panel.Ribbon(TextID.Title_Settings, margin: 48);
        panel.CloseButton();
        AddSwitch(panel, "Sound", TextID.Text_Sound, -106, static () => GamePrefs.SoundEnabled, static isOn =>
        {
            GamePrefs.SoundEnabled = isOn;
            SoundManager.SoundEnabled = isOn;
        });
        AddSwitch(panel, "Music", TextID.Text_Music, -230, static () => GamePrefs.MusicEnabled, static isOn =>
        {
            GamePrefs.MusicEnabled = isOn;
            SoundManager.MusicEnabled = isOn;
        });
        panel.Button("RestartButton", ColorType.Yellow, TextID.Text_Button_Restart, () => Leave(EventID.SettingRestart),
            44, "icons/icon-restart")
            .Sized(480, 98).Anchored(Anchor.Bottom, 0, 166);
        panel.Button("QuitButton", ColorType.Blue, Loading.HasMap ? TextID.Text_Button_Quit_Level : TextID.Text_Button_Quit_Game,
            () => Leave(EventID.SettingQuit), 44, "icons/icon-home")
            .Sized(480, 98).Anchored(Anchor.Bottom, 0, 50);
    }

    private static void AddSwitch(GameObject panel, string name, TextID label, float y, Func<bool> isOn, Callback<bool> set)
    {
        var row = panel.RectChild(name).Image("ui/panel-inset").Sized(486, 106).Anchored(Anchor.Top, 0, y);
        row.RectChild("Label").Sized(200, 60).Anchored(Anchor.Left, 128, 0).Text(label, 38, PopupBuilding.Ink, Anchor.Left);
        row.AddComponent<SettingSwitch>().Build(name, isOn, set);
    }

    private void Leave(EventID eventID) => Answer(() => Messenger.Broadcast(eventID));
}
