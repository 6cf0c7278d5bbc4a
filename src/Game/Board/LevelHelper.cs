namespace Nimbril;

/// <summary>What is known of a level without playing it.</summary>
public static partial class LevelHelper
{
    /// <summary>The score for three stars.</summary>
    public static int GetScore3(int level) => 3000;
}
