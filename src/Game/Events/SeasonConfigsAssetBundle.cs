namespace Nimbril;

/// <summary>The season.</summary>
public sealed class SeasonConfigsAssetBundle : EventConfigsAssetBundle<SeasonConfigsAssetBundle>
{
    public static int SilverPassMaxLives => 2;

    public static int GoldenPassMaxLives => 4;
}
