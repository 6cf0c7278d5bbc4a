using Engine;

namespace Nimbril;

/// <summary>Once in a run, when the player is logged in. That may take longer than the start.</summary>
[MenuStep(120, MenuStepKind.Must)]
internal sealed class RemoteCommandsStep : MenuStep
{
    private static readonly PerGame<bool> _hasRun = new();

    // What can't be saved would be lost, and the server would not send it again.
    public override bool IsDue => !_hasRun.Value && CurrentPlayer.HasAccount && !UserData.IsUnreadable;

    public override void Run(Callback done)
    {
        _hasRun.Value = true;
        CommandHelper.ExecRemoteCommands(isForceReload =>
        {
            if (isForceReload)
                Loading.Reload();
            else
                done();
        });
    }
}
