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

    /// <summary>Chooses the lanes of the next run. Returns what all the moves will bring, so that it can be kept at once.</summary>
    public static int Plan(int moves)
    {
        _run.Value = new BonusRun(new BonusLanes(Board.Instance).GetRandomDeployers(), moves);
        return _run.Value.GetScore();
    }

    /// <summary>Calls back once, when the board has settled; at once when no car can go.</summary>
    public static void SpawnPoliceCars(int moves, Callback doneCallback)
    {
        if (_run.Value is not { CurrentState: State.None })
            Plan(moves);
        _run.Value!.Start(doneCallback);
    }

    /// <summary>Hurries the run.</summary>
    public static void OnTapped() => _run.Value?.OnTapped();
}
