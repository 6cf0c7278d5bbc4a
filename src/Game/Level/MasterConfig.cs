namespace Nimbril;

/// <summary>The master levels: levels of the map that are played again, once its end is reached.</summary>
public static class MasterConfig
{
    private const int NormalLevelExtraMoves = 2;
    private const int HardLevelExtraMoves = 4;

    /// <summary>The number that they all carry.</summary>
    public static int MaxLevel => Configs.MAX_LEVEL + 1;

    /// <param name="normalLevelCount">How many levels that are not hard were played since the last hard one.</param>
    public static int GetExtraMoves(int normalLevelCount) => normalLevelCount >= 1 ? NormalLevelExtraMoves : HardLevelExtraMoves;
}
