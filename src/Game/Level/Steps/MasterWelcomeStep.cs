namespace Nimbril;

/// <summary>Before the first master level the player hears that he has won them all.</summary>
[LevelStep(LevelMoment.Start, 100)]
internal sealed class MasterWelcomeStep : LevelStep
{
    private const string WelcomeKey = "mt_welcome";

    public override bool IsDue => MainGame.IsInfinityLevel() && !LocalPrefs.GetBool(WelcomeKey);

    public override void Run(Callback done)
    {
        LocalPrefs.SetBool(WelcomeKey, true);
        Interruption.Note();
        PanelHelper.GetInstance<ILevelMessage>()!.OnShow(TextManager.GetText(TextID.Message_All_Levels_Won),
            UIFactory.GetCharacter(TargetType.None, "winning"), done);
    }
}
