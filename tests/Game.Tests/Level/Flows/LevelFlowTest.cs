using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Starts the whole game as a new player and waits for the first turn. Each flow has a test class of its own.</summary>
public abstract class LevelFlowTest : FlowTest
{
    protected LevelFlowTest()
        => UntilTurn(1);

    protected static MainGame Level => MainGame.Instance;

    protected void UntilTurn(int level)
        => Until(() => MainGame.Active && Level.Level == level && Level.Interactable, $"a turn in level {level}");

    /// <summary>Straight into the player's newest level, past the home screen.</summary>
    protected static void LoadLevel(int level)
    {
        GamePrefs.SetMaxLevel(level);
        GameController.PlayCurrentLevel();
    }

    /// <summary>As the hints say.</summary>
    protected void Win()
    {
        var level = Level;
        while (!level.IsEnded)
        {
            var cell = Nimbril.Board.Instance.GetHint(level.CurrentCarType.GetEntityColor(), isSmart: true, out _, []);
            Assert.NotNull(cell);
            Deploy(cell);
        }
    }

    protected void Deploy(Cell cell)
    {
        var level = Level;
        level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        Until(() => level.Interactable || level.IsEnded, "the end of the turn");
    }

    /// <summary>However hard the level is.</summary>
    protected void WinAtOnce()
    {
        ReachGoal();
        Deploy(FindFreeCell());
    }

    /// <summary>All that the goal counts is there; the end of the next turn wins.</summary>
    protected static void ReachGoal()
    {
        for (var left = Level.LevelData.TargetCount; left > 0; left--)
        {
            MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
            TargetController.Instance!.OnTargetCollected();
        }
    }

    protected static Cell FindFreeCell()
        => Nimbril.Board.Instance.Deployers.Select(static deployer => deployer.Cell!).First(static cell => !cell.HasObject);

    protected void PlayAgain()
    {
        var old = Level;
        Game.Scenes.Load(Scenes.MainGame);
        Until(() => MainGame.Active && Level != old && Level.Interactable, "another try");
    }

    protected void Lose()
    {
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        TapPart<IAddMoveOption>("CloseButton");
    }

    /// <summary>The last one goes to the wrong place.</summary>
    protected void RunOutOfMoves()
    {
        Level.MoveController.Moves = 1;
        Level.SetMoveCar(new MoveCarData(Nimbril.CarType.PurpleCar));
        var cell = FindFreeCell();
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
    }
}
