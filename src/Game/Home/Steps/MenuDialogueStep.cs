namespace Nimbril;

/// <summary>What the story has to say on the home screen before the current level.</summary>
[MenuStep(130, MenuStepKind.Must)]
internal sealed class MenuDialogueStep : MenuStep
{
    public override void Run(Callback done)
        => PanelHelper.ShowDialogue(GamePrefs.CurrentLevel, LocationDialogue.menu, activeShadow: true, done, onClose: null);
}
