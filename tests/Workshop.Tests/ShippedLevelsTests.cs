using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Nimbril;
using Xunit;
using Path = System.IO.Path;

namespace Workshop.Tests;

/// <summary>The levels as players find them.</summary>
public sealed class ShippedLevelsTests
{
    private static readonly string[] _texts = [.. Enumerable.Range(1, Directory.GetFiles(Folder).Length)
        .Select(static level => string.Concat(File.ReadLines(Path.Combine(Folder, $"{level}.txt"))))];

    private static readonly int[] _numbers = [.. Enumerable.Range(1, _texts.Length)];

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "assets", "levels", "Classic", "Levels");

    /// <summary>After a change of the rules that is meant to alter games, <c>workshop record</c> finds new wins.</summary>
    [Fact]
    public void Every_level_is_won_by_its_recorded_moves()
    {
        using var tables = new Tables(Environment.ProcessorCount);
        var wins = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Wins.txt")).Select(RecordedWin.Parse).ToArray();
        var holds = tables.Run(wins, static (table, win) => win.Holds(table, _texts[win.Level - 1]));

        Assert.Equal([], _numbers.Except(wins.Where((_, i) => holds[i]).Select(static win => win.Level)));
    }

    /// <summary>Some are meant to be lost now and then, but no zone may depend on luck.</summary>
    [Fact]
    public void A_careful_player_wins_most_games_of_each_zone()
    {
        var isWon = Enumerable.Range(1000, 3).Select(static seed => Play<CarefulPlayer>(seed).Select(static play => play.HasWon ? 1 : 0));
        var wins = isWon.Aggregate(static (sums, games) => sums.Zip(games, static (sum, game) => sum + game));

        Assert.All(wins.Chunk(LevelFile.LevelsPerZone), static zone => Assert.InRange(zone.Sum(), 28, 45));
    }

    [Fact]
    public void No_turn_freezes_whoever_plays()
        => Assert.Equal([], Play<CarelessPlayer>().Concat(Play<CasualPlayer>()).Select(static play => play.Fault).OfType<string>());

    [Fact]
    public void The_boards_have_room_to_drive_and_many_outlines()
    {
        using var table = new Table();
        var shapes = _texts.Select(static text => Shape.Of(LevelData.Deserialize(text))).ToArray();

        Assert.InRange(shapes.Average(static shape => shape.FreeShare), 0.2, 0.5);
        Assert.InRange(shapes.Average(static shape => shape.DeployerShare), 0, 0.25);
        Assert.True(shapes.DistinctBy(static shape => shape.Outline).Count() >= shapes.Length / 2);
    }

    /// <summary>A tunnel's direction is that of the cars that enter it, not that of its mouth.</summary>
    [Fact]
    public void Every_tunnel_opens_onto_the_board()
    {
        using var table = new Table();
        Assert.Equal([], _numbers.Where(static number => HasDeadTunnel(LevelData.Deserialize(_texts[number - 1]).Cells)));
    }

    /// <summary>Its car would never leave it, and the move and the lane would be lost.</summary>
    [Fact]
    public void No_deployer_faces_a_flower_bed()
    {
        using var table = new Table();
        Assert.Equal([], _numbers.Where(static number => HasBlockedDeployer(LevelData.Deserialize(_texts[number - 1]).Cells)));
    }

    [Fact]
    public void Every_teleporter_leads_to_another()
    {
        using var table = new Table();
        Assert.Equal([], _numbers.Where(static number => HasLoneTeleporter(LevelData.Deserialize(_texts[number - 1]).Cells)));
    }

    /// <summary>A flower bed on it would hold it fast for good.</summary>
    [Fact]
    public void Every_conveyor_moves()
    {
        using var table = new Table();
        Assert.Equal([], _numbers.Where(static number => HasJammedConveyor(LevelData.Deserialize(_texts[number - 1]).Cells)));
    }

    [Fact]
    public void Every_goal_is_shown_first_and_comes_back_but_never_three_times_in_a_row()
    {
        using var table = new Table();
        var levels = Array.ConvertAll(_texts, LevelData.Deserialize);

        Assert.All(Enum.GetValues<TargetType>(), goal =>
        {
            var places = _numbers.Where(number => levels[number - 1].TargetType == goal).ToArray();
            Assert.True(places.Length >= 2 && places.Length <= levels.Length / 10,
                $"{goal} is the goal of {places.Length} levels, but should be that of 2 to {levels.Length / 10}: give it another theme.");
            Assert.DoesNotContain(places, place => places.Contains(place + 1) && places.Contains(place + 2));
            var first = levels[places[0] - 1];
            Assert.True(first.NewEntityType == goal.GetEntityType() || !string.IsNullOrEmpty(first.Tutorial), $"{goal} comes untaught.");
        });
    }

    /// <summary>What a player has learnt should be of use again.</summary>
    [Fact]
    public void Every_piece_comes_back()
    {
        using var table = new Table();
        var pieces = _numbers.SelectMany(static number
            => GetThings(LevelData.Deserialize(_texts[number - 1]).Cells).Select(static thing => thing.Type).Distinct());

        Assert.Equal([], pieces.GroupBy(static piece => piece).Where(static uses => uses.Count() < 2).Select(static uses => uses.Key));
    }

    [Fact]
    public void Hard_levels_are_those_of_the_list_and_have_easier_variants()
    {
        using var table = new Table();
        Assert.Equal(_texts.Length, LevelConfig.MaxLevel);
        Assert.All(_numbers, static number =>
        {
            var (level, isHard) = (LevelData.Deserialize(_texts[number - 1]), LevelConfig.IsHardLevel(number));
            Assert.Equal(isHard, level.HardLevel);
            Assert.True(!isHard || level.VariantDatas.Count > 0);
        });
    }

    private static bool HasDeadTunnel(string?[,] cells)
    {
        var things = GetThings(cells);
        return things.Exists(thing => thing.Type == EntityType.Tunnel
            && !things.Exists(other => other.Place == GetNext(thing.Place, LevelData.GetDirection(thing.Numbers).Reverse())));
    }

    private static bool HasBlockedDeployer(string?[,] cells)
    {
        var things = GetThings(cells);
        return things.Exists(thing => thing.Type == EntityType.Deployer && things.Exists(other
            => other.Type == EntityType.Block && other.Place == GetNext(thing.Place, LevelData.GetDirection(thing.Numbers))));
    }

    private static (int Row, int Column) GetNext((int Row, int Column) place, Direction direction)
    {
        direction.Move(ref place.Row, ref place.Column);
        return place;
    }

    private static bool HasLoneTeleporter(string?[,] cells)
    {
        var teleporters = GetThings(cells).FindAll(static thing => thing.Type == EntityType.Teleporter);
        return teleporters.Exists(one =>
        {
            LevelData.GetLinkCell(one.Numbers, out var row, out var column);
            return !teleporters.Exists(other => other.Place == (row, column));
        });
    }

    private static bool HasJammedConveyor(string?[,] cells)
    {
        var things = GetThings(cells);
        return things.Exists(belt => belt.Type == EntityType.Conveyor && things.Exists(thing =>
        {
            var (row, column) = (thing.Place.Row - belt.Place.Row, thing.Place.Column - belt.Place.Column);
            var (width, height) = (belt.Numbers[1], belt.Numbers[2]);
            var isOnIt = row >= 0 && row < height && column >= 0 && column < width
                && (row == 0 || row == height - 1 || column == 0 || column == width - 1);
            return isOnIt && thing.Type == EntityType.Block;
        }));
    }

    /// <summary>What stands on the board; an empty cell counts as a thing without a type.</summary>
    private static List<(EntityType? Type, (int Row, int Column) Place, int[] Numbers)> GetThings(string?[,] cells)
        => [.. from row in Enumerable.Range(0, cells.GetLength(0))
               from column in Enumerable.Range(0, cells.GetLength(1))
               where cells[row, column] != LevelData.NullCell
               from token in (cells[row, column] ?? "").Split(LevelData.EntitySeparator)
               let numbers = new int[LevelData.MaxParams]
               let count = LevelData.SplitParams(token, numbers)
               select (count == 0 ? null : (EntityType?)LevelData.GetEntityType(numbers), (row, column), numbers)];

    private static Play[] Play<TPlayer>(int seed = 1000) where TPlayer : Player, new()
    {
        using var tables = new Tables(Environment.ProcessorCount);
        return tables.Run(_numbers, (table, number) => table.Play(_texts[number - 1], new TPlayer(), number, seed));
    }
}
