using Engine;

namespace Nimbril;

/// <summary>Opens the settings; the back key asks at once whether to leave, unless a booster is chosen.</summary>
public sealed class ButtonSettingIngame : Component, Pellwright.IKeyListener
{
    /// <summary>Not before the first turn, nor while a win is celebrated.</summary>
    public static void OnClick()
    {
        if (MainGame.Instance.IsPlaying)
            PanelHelper.ShowSettingInGame();
    }

    public void OnKeyPress(Key keyCode)
    {
        if (!MainGame.Instance.Interactable || MainGame.Instance.Tutorial is not null)
            return;
        if (keyCode == Key.Enter)
            PanelHelper.ShowSettingInGame();
        else if (keyCode == Key.Escape && MainGame.Instance.SelectedBooster == BoosterType.None)
            Messenger.Broadcast(EventID.SettingQuit);
    }
}
