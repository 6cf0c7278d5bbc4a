namespace Nimbril;

/// <content>Demonstrations in the middle of a level: when the player asks for one, or seems lost.</content>
public sealed partial class MainGame
{
    private const int MistakesForCoaching = 3;
    private const int LastBeginnersLevel = 30;
    private const float CoachingHintDelay = 0.2f;

    private int _wrongTouches;
    private int _wrongPlaces;

    private bool CanShowInfo => Interactable && Tutorial is null && !Info.Active && !TutorialPopup.Showing;

    public void ShowTargetInfo()
    {
        if (GameController.Rules is not { } rules)
            ShowInfo(Info.CreateInfo(LevelData.TargetType), null);
        else if (CanShowInfo)
            PanelHelper.ShowRules(rules, null);
    }

    public void ShowBoosterInfo(BoosterType type) => ShowInfo(Info.CreateInfo(type, LevelData.TargetType), null);

    private void CountWrongTouch()
    {
        if (LevelType.CheckWrongAction() && ++_wrongTouches >= MistakesForCoaching)
            Coach();
    }

    /// <summary>Looks at where the player's car has ended. One that is gone was well sent, though it still knows its last cell.</summary>
    private void JudgePlace(Car? car)
        => _wrongPlaces = GameController.Teaches && Level <= LastBeginnersLevel
            && car?.Cell is { } cell && cell.GetCar() == car && Board.Instance.CheckWrongMatching(car) ? _wrongPlaces + 1 : 0;

    private void CoachAfterWrongPlaces()
    {
        if (_wrongPlaces >= MistakesForCoaching)
            Coach();
    }

    /// <summary>The player has made too many mistakes in a row: he is shown the goal and then a good move.</summary>
    private void Coach()
    {
        (_wrongTouches, _wrongPlaces) = (0, 0);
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
