namespace Nimbril;

/// <summary>Who speaks in the story.</summary>
public enum CharacterType
{
    Non = -1,
    policer,
    nurse,
    mechanic,
    fireman,
    maleficent,
    pilot,
    limit,
}
