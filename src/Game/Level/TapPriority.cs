namespace Nimbril;

/// <summary>The higher is asked first.</summary>
public enum TapPriority
{
    Train = 0,
    Board,
    MainGame,
    Popup,
}
