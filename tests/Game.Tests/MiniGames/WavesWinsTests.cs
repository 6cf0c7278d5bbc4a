using Engine;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class WavesWinsTests : WavesTest
{
    /// <summary>The level in which the game starts must have drawn all that it draws before a seed is set.</summary>
    public WavesWinsTests() => UntilFirstTurn();

    /// <summary>The seed draws the table and the cars. A tap is the row and the column of a deployer.</summary>
    [Theory]
    [InlineData(1, 2, "70 27 47 70 00 71 37 00 17 03 72 00 72 72 72 47 00 67 71 73 72 00 02 02 02")]
    [InlineData(2, 12, "71 57 00 01 00 37 72 03 17 00 72 00 03 01 17 37 00 72 00 01 70 37 47 47")]
    [InlineData(3, 1, "72 00 57 00 00 02 72 27 00 72 67 67 27 72 00 72 71 00 00 72")]
    [InlineData(4, 87, "57 00 67 71 00 27 73 27 74 70 00 02 00 02 00 57 01 02 27 47 70 00 57 75 17 57 05 17 72 02")]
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
