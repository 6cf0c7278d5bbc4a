using System;
using System.IO;
using System.Linq;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeLevelsTests : MatchThreeTest
{
    public static TheoryData<int> Levels => [.. Enumerable.Range(1, MatchThree.Config.TotalLevel)];

    /// <summary>After a change of the rules, "workshop match3 make" records the wins anew.</summary>
    [Theory]
    [MemberData(nameof(Levels))]
    public void The_recorded_moves_win_the_level(int level)
    {
        var record = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Wins.txt")).ElementAt(level - 1).Split(' ');
        Load(LevelData.Load(level)!, seed: int.Parse(record[1]));

        foreach (var move in record[2..])
            Play(move);

        Assert.True(Match.Targets.Finished);
        Assert.True(Nimbril.GamePrefs.IsWonMiniGame);
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void Wild_swipes_also_during_falls_leave_a_board_that_can_be_played(int level)
    {
        var random = new Random(level);
        Load(LevelData.Load(level)!, seed: level);

        for (var round = 0; round < 12 && !Match.Ended; round++)
        {
            var moves = Detector3.FindMoves(Board.GetSimpleCellData()).ToList();
            Assert.True(moves.Count > 0 || Board.GetAllCell().Exists(static cell => cell is { PowerUp: not null, TopItem: null }));
            foreach (var (origin, direction) in moves.Take(1))
                new Swipe(origin.Row, origin.Column, direction).Make(Board);
            for (var frame = 0; frame < 25; frame++)
            {
                Advance();
                new Swipe(random.Next(Board.RowCount), random.Next(Board.ColumnCount), (Direction)random.Next(-1, 4)).Make(Board);
            }
            Settle();

            Assert.DoesNotContain(Board.GetAllCell(), static cell => cell.IsTargeted || cell.IsSwapping || IsGap(cell));
            Assert.Equal(Match.MoveLeft == 0 || Match.Targets.Finished, Match.Ended);
        }
    }

    private static bool IsGap(Cell cell)
        => cell.IsEmpty && (cell.Row == 0 || Board.OffSetCell(cell, Direction.Up) is { ContentMovable: true });
}
