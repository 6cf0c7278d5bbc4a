namespace Nimbril;

/// <summary>When a dialogue of the story comes.</summary>
public enum LocationDialogue
{
    menu = 0,
    ingame,
    win,
    lose,
    limit,
}
