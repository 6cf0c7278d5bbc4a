using System;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>Opens the settings in a mini game's scene; the back key asks at once whether to leave.</summary>
public sealed class ButtonSetting : Component, Pellwright.IKeyListener
{
    private Func<bool> _isInteractable = null!;

    /// <summary>To the upper right corner.</summary>
    public static GameObject Add(GameObject top, Func<bool> isInteractable)
    {
        ButtonSetting setting = null!;
        setting = LevelControls.AddSettingsButton(top, () => setting.OnClick()).AddComponent<ButtonSetting>();
        setting._isInteractable = isInteractable;
        return setting.gameObject;
    }

    private void OnClick()
    {
        if (_isInteractable())
            PanelHelper.ShowSettingInGame();
    }

    public void OnKeyPress(Key keyCode)
    {
        if (keyCode == Key.Enter)
            OnClick();
        else if (keyCode == Key.Escape)
            Messenger.Broadcast(EventID.SettingQuit);
    }
}
