namespace Nimbril;

[MenuStep(160, MenuStepKind.Must)]
internal sealed class AnnouncementStep : MenuStep
{
    public override void Run(Callback done) => MainMenu.Instance!.StartCheckUnlockFunction(done);
}
