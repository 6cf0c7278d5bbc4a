using Engine;

namespace Nimbril;

/// <summary>
/// After a win the moves that are left drive across the board as police cars, one for each lane that is worth it. The
/// board is paused meanwhile and settles when the last one is gone. Moves without a lane are the caller's to score.
/// </summary>
public static class BonusScoreController
{
    private static readonly PerGame<BonusRun?> _run = new();

    public enum State
    {
        None = 0,
        SpawnPoliceCars,
        MovePoliceCars,
        Finished,
    }

    /// <summary>Of the run under way, or of the last one.</summary>
    public static State CurrentState => _run.Value?.CurrentState ?? State.None;

    /// <summary>Calls back once, when the board has settled; at once when no car can go.</summary>
    public static void SpawnPoliceCars(int moves, Callback doneCallback)
    {
        var deployers = new BonusLanes(Board.Instance).GetRandomDeployers();
        if (deployers.Count == 0)
        {
            doneCallback();
            return;
        }
        _run.Value = new BonusRun(deployers, moves, doneCallback);
        _run.Value.Start();
    }

    /// <summary>Hurries the run.</summary>
    public static void OnTapped() => _run.Value?.OnTapped();
}
