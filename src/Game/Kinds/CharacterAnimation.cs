namespace Nimbril;

/// <summary>The mood of a popup character.</summary>
public enum CharacterAnimation
{
    Non = -1,
    Normal,
    Happy,
    Sad,
    Win,
}
