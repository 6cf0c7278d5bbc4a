namespace Nimbril;

/// <summary>A scene as the events name it.</summary>
public enum SceneType
{
    Unknown = -1,
    Saga,
    MainGame,
}
