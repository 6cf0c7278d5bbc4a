namespace Nimbril;

public enum DifficultyType
{
    Normal = 0,
    Medium,
    Hard,
}
