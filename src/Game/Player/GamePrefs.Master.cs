using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>The master levels, which this device chooses for itself.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<List<int>?> _masterPrevLevels = new();

    /// <summary>Offered lately, the oldest first.</summary>
    public static List<int> MasterPrevLevels
        => _masterPrevLevels.Value ??= [.. LocalPrefs.GetString("mt_pls").Split('|').Select(static level => level.ToInt())
            .Where(static level => level > 0)];

    /// <summary>The saga level that is offered now.</summary>
    public static int MasterCurrentLevel
    {
        get
        {
            if (LocalPrefs.GetInt("mt_cl") < 1)
                NextMasterLevel();
            return LocalPrefs.GetInt("mt_cl");
        }
        set => LocalPrefs.SetInt("mt_cl", value);
    }

    public static void NextMasterLevel()
    {
        var normalLevelCount = MasterNormalLevelCount;
        var level = MasterConfig.GetNextLevel(MasterPrevLevels, ref normalLevelCount);
        LocalPrefs.SetString("mt_pls", string.Join('|', MasterPrevLevels));
        MasterNormalLevelCount = normalLevelCount;
        MasterCurrentLevel = level;
    }

    public static int MasterNormalLevelCount
    {
        get => LocalPrefs.GetInt("mt_nlc");
        set => LocalPrefs.SetInt("mt_nlc", value);
    }

    public static int MasterVideoChangeCarCount
    {
        get => LocalPrefs.GetInt("mt_vccc");
        set => LocalPrefs.SetInt("mt_vccc", value);
    }
}
