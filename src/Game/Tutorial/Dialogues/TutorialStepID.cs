namespace Nimbril;

public enum TutorialStepID
{
    Non = -1,
    ButtonDailySpin,
    ButtonSpin,
    ButtonStarChest,
    ButtonOpenChest,
}
