using System;
using Nimbril;
using Nimbril.SavedGame;

namespace Game.Tests.Player;

/// <summary>A test with a new player, whose clock and remote values it can set.</summary>
public abstract class PlayerTest : GameTest
{
    /// <param name="levelConfig">Needed this early: the saved game asks how many levels there are.</param>
    protected PlayerTest(string levelConfig = "{}")
    {
        Assets.Add("config/LevelConfig.json", levelConfig);
        GamePrefs.Init(new GameData());
    }

    protected static DateTime Now => TimeHelper.CurrentDateTime;

    protected void SetRemote(string values)
    {
        Assets.Add("config/remote.json", values);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
    }
}
