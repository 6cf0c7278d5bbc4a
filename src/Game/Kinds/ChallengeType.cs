namespace Nimbril;

public enum ChallengeType
{
    Rush = 0,
    Adventure,
}
