using Engine;
using Nimbril;

/// <content>Fills the parts of a popup that tells of a level. A part that the popup doesn't have is passed over.</content>
public static partial class PanelHelper
{
    internal static void ShowLevelData(GameObject? popup, LevelData levelData, int level, LevelType levelType, bool hasRanking)
    {
        if (levelType.HasStar())
            popup?.GetComponent<ISetLevelStar>()?.ShowStar(GamePrefs.GetStar(level));
        SetPopupLevelSize(popup, levelData.HardLevel, levelType.HasStar(), hasRanking);
        SetLevelTarget(popup, Configs.GetTargetDescription(levelData.TargetType), UIFactory.Instance!.GetTarget(levelData.TargetType));
        SetTargetCharacter(popup, levelData.TargetType);
        if (hasRanking)
            SetLevelRanking(popup, level);
        if (levelType == LevelType.Adventure)
            SetCostIcon(popup, ItemType.Ticket, AdventureConfig.TicketPerPlay);
        else
            HideCostIcon(popup);
    }

    public static void SetPopupLevelSize(GameObject? popupObject, bool isHard, bool hasStar, bool hasRanking)
        => popupObject?.GetComponent<SetLevelInfoSize>()?.SetSkin(isHard, hasStar, hasRanking);

    public static void SetLevelTarget(GameObject? popupObject, string targetDes, Sprite? icon)
        => popupObject?.GetComponent<ILevelTarget>()?.OnSetTarget(targetDes, icon);

    public static void SetTargetCharacter(GameObject? popupObject, TargetType targetType)
        => popupObject?.GetComponent<ISetTargetCharacter>()?.SetCharacter(targetType);

    public static void SetLevelRanking(GameObject? popupObject, int level)
        => popupObject?.GetComponent<ISetLevelRanking>()?.OnShowRanking(level);

    public static void SetCostIcon(GameObject? popupObject, ItemType itemType, int cost)
        => popupObject?.GetComponent<ISetCostIcon>()?.OnSetIcon(UIFactory.GetSpriteItemRewards(itemType), cost, Configs.FORMAT_USE_ITEM);

    public static void HideCostIcon(GameObject? popupObject) => popupObject?.GetComponent<ISetCostIcon>()?.OnSetIcon(null, 0, "");

    /// <summary>Shows the feature that the level opens, else the points that a win brings. It is worth those either way.</summary>
    public static void SetExtraInfo(GameObject? popupObject, LevelType levelType, int level, out int winPoints, out int multipleWinPoints)
    {
        var info = popupObject?.GetComponent<ISetExtralLevelInfo>();
        if (info is null || !Manager.GetWinPoints(levelType, level, out winPoints, out multipleWinPoints))
            (winPoints, multipleWinPoints) = (0, 1);
        if (info is not null && !(levelType == LevelType.Saga && info.SetUnlockItem(level)))
            info.SetReward(winPoints, multipleWinPoints);
    }
}
