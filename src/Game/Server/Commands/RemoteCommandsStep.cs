using Engine;

namespace Nimbril;

/// <summary>Once in a run.</summary>
[MenuStep(120, MenuStepKind.Must)]
internal sealed class RemoteCommandsStep : MenuStep
{
    private static readonly PerGame<bool> _hasRun = new();

    // What can't be saved would be lost, and the server would not send it again.
    public override bool IsDue => !_hasRun.Value && !UserData.IsUnreadable;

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
