namespace Nimbril;

internal sealed class DialogueTableCheck : ConfigCheck
{
    public override void Run() => Expect("Dialogue", Configs.GetDialogueData(1, (int)LocationDialogue.menu) is not null);
}
