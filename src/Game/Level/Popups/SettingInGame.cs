using Engine;
using Nimbril;
using Pellwright;

public interface ISettingInGame : IPopup;

/// <summary>Sound and music, and the two ways out of a level.</summary>
[Popup(typeof(ISettingInGame))]
public sealed class SettingInGame : BasePopupHasTitle, ISettingInGame
{
    private GameObject _restartButton = null!;

    protected override void Build(GameObject popup)
    {
        var links = new LinksEntry(isSocialOnly: true);
        var linksHeight = GamePrefs.MaxLevel <= RemoteConfig.LevelActiveLinkInGame ? links.Height : 0;
        var panel = popup.Panel(570, 640 + linksHeight);
        if (linksHeight > 0)
            links.Build(panel.RectChild("Links").Sized(486, linksHeight).Anchored(Anchor.Bottom, 0, 40));
        panel.Ribbon(TextID.Title_Settings, margin: 48);
        panel.CloseButton();
        new SoundEntry().Build(panel.RectChild("Sound").Sized(486, 106).Anchored(Anchor.Top, 0, -106));
        new MusicEntry().Build(panel.RectChild("Music").Sized(486, 106).Anchored(Anchor.Top, 0, -230));
        _restartButton = panel.Button("RestartButton", ColorType.Yellow, TextID.Text_Button_Restart, () => Leave(EventID.SettingRestart),
            44, "icons/icon-restart")
            .Sized(480, 98).Anchored(Anchor.Bottom, 0, 166 + linksHeight);
        var (quit, icon) = Loading.HasMap
            ? (TextID.Text_Button_Quit_Level, "icons/icon-home")
            : (TextID.Text_Button_Quit_Game, "icons/icon-leave");
        panel.Button("QuitButton", ColorType.Blue, quit, () => Leave(EventID.SettingQuit), 44, icon)
            .Sized(480, 98).Anchored(Anchor.Bottom, 0, 50 + linksHeight);
    }

    /// <summary>A level of the rush can't be begun anew.</summary>
    public override void OnOpenPopup()
    {
        if (MainGame.Active && !MainGame.LevelType.RestartEnabled())
            _restartButton.GetComponent<ISetButtonInteractable>()!.OnDisableInteractive(ColorType.Gray);
    }

    private void Leave(EventID eventID) => Answer(() => Messenger.Broadcast(eventID));
}
