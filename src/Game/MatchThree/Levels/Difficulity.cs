namespace MatchThree;

/// <summary>Which chances of <see cref="LogicConfig"/> steer the pieces that fall in.</summary>
public enum Difficulity
{
    pay2win,
    easy,
    normal,
    hard,
    goodLuck,
    rety,
}
