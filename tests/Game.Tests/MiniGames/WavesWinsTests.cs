using Engine;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class WavesWinsTests : WavesTest
{
    /// <summary>The level in which the game starts must have drawn all that it draws before a seed is set.</summary>
    public WavesWinsTests() => UntilFirstTurn();

    /// <summary>The seed draws the table and the cars. A tap is the row and the column of a deployer.</summary>
    [Theory]
    [InlineData(1, 2, "70 02 37 01 00 72 47 00 70 70 02 00 71 00 02 00 03 00 72 71 01 00 71")]
    [InlineData(2, 4, "71 00 57 37 00 02 73 04 74 71 00 01 57 00 72 03 74 57 74 27 02 00 37 47 67 47 00 67")]
    [InlineData(3, 1, "72 00 02 00 00 67 03 00 67 00 73 04 71 02 00 72 02 72 72 00 01 72 72")]
    [InlineData(4, 44, "57 17 67 27 00 02 47 04 47 27 00 71 00 02 47 71 01 00 57 17 71 02 71 00 47 71 05 05 71")]
    public void The_recorded_game_wins(int table, ulong seed, string taps)
    {
        if (!Begin(table, seed) || !Replay(taps))
            Assert.Fail($"It doesn't. If the board's rules or its use of chance were changed on purpose, take {Record(table)}");
    }

    private bool Begin(int table, ulong seed)
    {
        Chance.Seed(seed);
        Load();
        if (Parade.Table != table)
            return false;
        UntilFirstTurn();
        return true;
    }

    private bool Replay(string taps)
    {
        foreach (var tap in taps.Split(' '))
        {
            var deployer = Street.GetCell(tap[0] - '0', tap[1] - '0')!;
            if (!Level.Interactable || deployer.HasObject)
                return false;
            Send(deployer);
        }
        return IsWon;
    }

    private string Record(int table)
    {
        for (var seed = 1ul; seed < 400; seed++)
        {
            if (Begin(table, seed) && FollowHints() is var taps && IsWon)
                return $"({table}, {seed}, \"{taps}\")";
        }
        return "a game of your own: the hints win none.";
    }
}
