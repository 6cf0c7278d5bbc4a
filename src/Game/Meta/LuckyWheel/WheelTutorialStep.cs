namespace Nimbril;

/// <summary>Leads the player to the wheel and through his first spin, if he wants to.</summary>
[MenuStep(430, MenuStepKind.Budgeted)]
internal sealed class WheelTutorialStep : MenuStep
{
    public override bool IsDue => IconLuckyWheel.IsAvailable && PopupLuckyWheel.IsFirstSpin && GamePrefs.HasFreeSpin()
        && Invitation.IsDue<ILuckyWheel>(1);

    public override void Run(Callback done)
    {
        Visit.Note();
        Invitation.Note<ILuckyWheel>(1);
        // Until the lesson comes, a tap could open a level, which would then cover the wheel.
        PanelHelper.ShowSagaIcons(parent: null, UserInput.HoldUntil(MainMenu.Instance!, () => PanelHelper.ShowTutorial(
            TutorialStepID.ButtonDailySpin, TextID.Tutorial_Jackpot,
            () => PanelHelper.GetInstanceOr<ILuckyWheel>(done)?.OnShowTutorial(done),
            isLeft: false, (int)CharacterAnimation.Happy, done)), autoSpawn: false);
    }
}
