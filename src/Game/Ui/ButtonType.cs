/// <summary>What the player answered.</summary>
public enum ButtonType
{
    Ok = 0,
    Yes,
    No,
    Play,
    Buy,
    Watch,
    Retry,
    Next,
    Quit,
    Close,
}
