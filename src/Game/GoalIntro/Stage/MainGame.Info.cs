namespace Nimbril;

/// <content>Demonstrations in the middle of a level: when the player asks for one, or seems lost.</content>
public sealed partial class MainGame
{
    private const int WrongTouchesForCoaching = 3;
    private const float CoachingHintDelay = 0.2f;

    private int _wrongTouches;

    private bool CanShowInfo => Interactable && Tutorial is null && !Info.Active && !TutorialPopup.Showing;

    public void ShowTargetInfo()
    {
        if (GameController.Rules is not { } rules)
            ShowInfo(Info.CreateInfo(LevelData.TargetType), null);
        else if (CanShowInfo)
            PanelHelper.ShowRules(rules, null);
    }

    public void ShowBoosterInfo(BoosterType type) => ShowInfo(Info.CreateInfo(type, LevelData.TargetType), null);

    /// <summary>Too many in a row in a saga level, and he is shown the goal and then a good move.</summary>
    private void CountWrongTouch()
    {
        if (!LevelType.CheckWrongAction() || ++_wrongTouches < WrongTouchesForCoaching)
            return;
        _wrongTouches = 0;
        ShowInfo(Info.CreateInfo(LevelData.TargetType), () => DelayCall(CoachingHintDelay, () =>
        {
            if (Interactable)
                Hint(null, repeatCount: 1, isForceFlip: false);
        }));
    }

    private void ShowInfo(Info.InfoController? script, Callback? closed)
    {
        if (!CanShowInfo)
            return;
        CancelBooster();
        SetInteractable(false);
        StopPrompts();
        Info.Play(script, () =>
        {
            SetInteractable(true);
            InitIdle();
            closed?.Invoke();
        });
    }
}
