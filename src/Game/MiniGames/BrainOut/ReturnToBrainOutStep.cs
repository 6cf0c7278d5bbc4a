namespace Nimbril;

/// <summary>A player who has just solved a puzzle and wants to go on is shown the next one.</summary>
[MenuStep(141, MenuStepKind.Must)]
internal sealed class ReturnToBrainOutStep : MenuStep
{
    public override bool IsDue
        => Visit.CameFrom == LevelType.BrainOut && !MainMenu.HasLostLevel && BrainOutConfig.HasLevel(GamePrefs.BrainOutCurrentLevel);

    public override void Run(Callback done)
    {
        Visit.StayQuiet();
        PanelHelper.ShowNextBrainOut(done);
    }
}
