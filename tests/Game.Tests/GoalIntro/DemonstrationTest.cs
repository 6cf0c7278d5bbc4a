using System.Collections.Generic;
using System.Linq;
using Engine;
using Game.Tests.Level;
using Nimbril;

namespace Game.Tests.GoalIntro;

/// <summary>In a level of the real game, at the player's turn.</summary>
public abstract class DemonstrationTest : LevelFlowTest
{
    /// <summary>Long frames: there are many demonstrations, and they have to bear a slow machine too.</summary>
    protected const double Frame = 1 / 12.0;

    protected DemonstrationTest()
    {
        LoadLevel(15);
        UntilTurn(15);
        SkipsDemonstrations = false;
    }

    protected IEnumerable<string> Errors
        => Game.LogLines.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text);

    /// <summary>As a player does, who taps until the text has gone.</summary>
    protected void Dismiss() => Until(() =>
    {
        if (Info.Active)
        {
            Host.Input.Down(new(360, 600));
            Step();
            Host.Input.Up(new(360, 600));
        }
        return !Info.Active;
    }, "the end of the demonstration");

    protected static GameObject Control(string name) => Find(Level.MoveController.transform.Parent!.Parent!.gameObject, name);
}
