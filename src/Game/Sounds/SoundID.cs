namespace Nimbril;

/// <summary>The sounds that a screen can name in its settings.</summary>
public enum SoundID
{
    Non,
    OpenPanel,
    ClosePanel,
    PanelTarget,
    PanelLevelCompleted,
    PanelBooster,
    PanelBuyBooster,
    PanelNextLevel,
    OpenChest,
    DropChest,
    CollectItemReward,
    ShowPopup,
    PanelRetry,
    PanelLose,
    PanelWin,
    ClickItemLevel,
    ClickButton,
    PanelAddMoves,
    MainMenuMusic,
    IngameMusic,
    Score,
    TargetScore,
    RushBGM,
    NewZone,
    ItemReward,
    Limit,
}
