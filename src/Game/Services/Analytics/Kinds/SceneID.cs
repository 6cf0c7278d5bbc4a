namespace Nimbril;

/// <summary>Where the player is.</summary>
public enum SceneID
{
    Loading,
    MainMenu,
    GamePlay,
    Non,
}
