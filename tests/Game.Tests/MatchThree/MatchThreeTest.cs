using System.Collections.Generic;
using System.Linq;
using Engine;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>A test in the Match-3 scene.</summary>
public abstract class MatchThreeTest : GameTest
{
    private readonly List<string> _errors = [];

    protected MatchThreeTest()
        : base(withShippedAssets: true)
    {
        Game.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line.Text);
        };
        Game.Scenes.Load(Nimbril.Scenes.MatchThree);
        Host.Run(Game, 0.1);
    }

    protected static GameManager Match => GameManager.Instance!;

    protected static BoardManager Board => Match.Board;

    protected void Load(LevelData level, int seed = 1)
    {
        Chance.Seed((ulong)seed);
        Match.LoadLevel(level);
        Settle();
    }

    protected void Load(string board, string goals = "Red 99", int moves = 20)
        => Load(LevelSketch.Read(board, goals, moves, Difficulity.easy));

    protected void Play(string move)
    {
        Swipe.Parse(move).Make(Board);
        Settle();
    }

    protected void Settle()
    {
        for (var frame = 0; !Board.IsSettled; frame++)
        {
            Assert.True(frame < 3000, "The board never comes to rest.");
            Advance();
        }
    }

    /// <summary>One long frame, after which nothing has failed and no item lies in two cells.</summary>
    protected void Advance()
    {
        Step(Clock.LongestFrame);
        Assert.Empty(_errors);
        Assert.DoesNotContain(Board.GetAllCell(), static cell => cell.Item is { } item && item.Cell != cell);
    }

    /// <summary>The board as text, with a dot for everything but boxes.</summary>
    protected static string Boxes() => string.Join('/', Board.GetAllCell().GroupBy(static cell => cell.Row)
        .Select(static row => string.Concat(row.Select(static cell => cell.Item is Box ? LevelSketch.GetLetter(cell.Type) : '.'))));
}
