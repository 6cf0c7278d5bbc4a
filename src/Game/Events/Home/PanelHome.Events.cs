using System;
using Nimbril;

/// <content>What the steps of all live events ask of the home screen.</content>
public sealed partial class PanelHome
{
    /// <summary>After the popups of an event the map opens the info of the newest level, which tells what that will earn.</summary>
    public static void SetForceShowLevelInfo()
    {
        if (GamePrefs.MaxLevel > Configs.MAX_LEVEL)
            (MainMenu.NewInfinityLevel, MainGame.LevelType) = (true, LevelType.Master);
        else
            MainMenu.NextLevel = GamePrefs.MaxLevel;
    }

    /// <summary>An event has begun or ended: its icon follows.</summary>
    public static void RefreshEventIcon(Type popupType) => PanelHelper.GetSagaIcon<BaseIconEvent>(null, popupType)?.Refresh();
}
