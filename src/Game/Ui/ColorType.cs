/// <summary>The colours of buttons and labels.</summary>
public enum ColorType
{
    Non = -1,
    Blue,
    Green,
    Red,
    Yellow,
    Orange,
    Gray,
    Gray2,
    Pink,
    Purple,
    HardLevel,
    LightGreen,
    Green2,
    Message,
    DarkOrange,
}
