namespace Nimbril;

/// <content>The master levels.</content>
public static partial class GamePrefs
{
    public static int MasterNormalLevelCount
    {
        get => LocalPrefs.GetInt("mt_nlc");
        set => LocalPrefs.SetInt("mt_nlc", value);
    }
}
