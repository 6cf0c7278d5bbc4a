namespace Nimbril;

/// <summary>What the townspeople say before a saga level, after a loss, and after the very first win.</summary>
[LevelStep(LevelMoment.Start, 110)]
[LevelStep(LevelMoment.Won, 110)]
[LevelStep(LevelMoment.Lost, 120)]
internal sealed class LevelDialogueStep : LevelStep
{
    public override bool IsDue => MainGame.IsSagaLevel;

    public override void Run(Callback done)
    {
        var level = MainGame.Level;
        if (Moment == LevelMoment.Start && Settings.TestVersion60 && TestVersion60.OnStartLevel(level, done))
            return;
        if (Moment == LevelMoment.Won ? level != 1 || RemoteConfig.SkipTutorial(level) : RemoteConfig.OptimizeTutorial)
        {
            done();
        }
        else if (Moment == LevelMoment.Won)
        {
            PanelHelper.ShowDialogue(TextManager.GetText(TextID.Dialogue_Level1_Win), CharacterType.policer, (int)CharacterAnimation.Win,
                activeShadow: true, done, onClose: null);
        }
        else if (Moment == LevelMoment.Start && level == 1 && !Configs.CheckDialogueWasShowed(1, (int)LocationDialogue.ingame))
        {
            PanelHelper.ShowDialogue(TextManager.GetText(TextID.Dialogue_Level1_Intro), TextManager.GetText(TextID.Dialogue_Level1_Help),
                CharacterType.policer, (int)CharacterAnimation.Happy, activeShadow: true, done, onClose: null);
        }
        else
        {
            var location = Moment == LevelMoment.Start ? LocationDialogue.ingame : LocationDialogue.lose;
            if (Configs.CheckLevelHasDialogue(level, (int)location))
                Interruption.Note();
            PanelHelper.ShowDialogue(level, location, activeShadow: !IsAboutBoard(location), done, onClose: null);
        }
    }

    /// <summary>Where a new piece has no demonstration, somebody tells what it does, and it must be seen then.</summary>
    private static bool IsAboutBoard(LocationDialogue location) => location == LocationDialogue.ingame
        && MainGame.LevelData.NewEntityType is not EntityType.None and var piece && Info.CreateInfo(piece, isNew: true) is null;
}
