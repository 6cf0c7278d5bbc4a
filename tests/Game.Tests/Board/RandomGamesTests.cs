/*
 * Plays whole games with random moves and, after each turn, looks for faults in the board and for
 * logged errors. The boards are the shipped levels, levels put together by CreateLevel, the same
 * with their text changed at random, and one board for each sample of a kind. Play does the turns
 * for all of them. Two sources of chance are seeded apart, the game's own through Chance and the
 * player's through Random, so a failure can be repeated from the seed in its message.
 */
using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>
/// Games of random moves, with every kind that the board can create. Whatever happens, every turn ends and the board agrees with
/// itself.
/// </summary>
public sealed class RandomGamesTests() : BoardTest(withShippedAssets: true)
{
    /// <summary>
    /// Layers below ObjectBelow or above ObjectAbove are pulled to the nearer of the two, which
    /// leaves three groups: grounds, things and covers.
    /// </summary>
    private static readonly ILookup<EntityLayer, TokenSample> _small = TokenSample.All.Where(static sample => !sample.IsLarge)
        .ToLookup(static sample => (EntityLayer)Math.Clamp((int)sample.Layer, (int)EntityLayer.ObjectBelow, (int)EntityLayer.ObjectAbove));

    /// <summary>
    /// Static fields are set in the order they are written, so the fields that read _small must
    /// stay below it.
    /// </summary>
    private static readonly TokenSample[] _grounds = [.. _small[EntityLayer.ObjectBelow]];
    private static readonly TokenSample[] _things = [.. _small[EntityLayer.Object]];
    private static readonly TokenSample[] _carCovers = [.. _small[EntityLayer.ObjectAbove]];
    private static readonly TokenSample[] _largeThings = [.. TokenSample.All.Where(static sample => sample.IsLarge)];

    /// <summary>Their tokens mean nothing without a path, so there are no samples of them.</summary>
    private static readonly EntityType[] _pathKinds = [EntityType.Train, EntityType.Tram, EntityType.RaceCar, EntityType.Bus];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Shipped_levels_play_to_their_end(int seed)
    {
        for (var level = 1; level <= Configs.MAX_LEVEL; level++)
        {
            // Level 7 with seed 2 gets 2007. The seed is set before Load, so that what is drawn
            // while loading repeats as well.
            Chance.Seed((ulong)(seed * 1000 + level));
            Load(LevelData.LoadSaga(level)!, swapsColors: true);
            Play(new Random(seed + level), $"Level {level}, seed {seed}", turns: 60);
        }
    }

    /// <summary>Boards that nobody would draw.</summary>
    [Fact]
    public void Boards_of_anything_play_on()
    {
        for (var seed = 0; seed < 100; seed++)
        {
            var player = new Random(seed);
            Chance.Seed((ulong)seed);
            GamePrefs.GarageUnlocked = seed % 2 == 1;
            Load(CreateLevel(player), swapsColors: true);
            // Seeds with remainder 1 are odd, so double mana comes with an unlocked garage.
            MainGame.HasDoubleMana = seed % 4 == 1;
            Play(player, $"Seed {seed}", turns: 12);
        }
    }

    /// <summary>
    /// Tokens of any kind are added and digits changed, one after the other; what the game accepts stays. So belts run under trucks,
    /// fog lies on barriers and runways cross everything.
    /// </summary>
    [Fact]
    public void A_changed_text_is_refused_with_the_cell_named_or_plays()
    {
        const int levels = 150;
        var refused = 0;
        for (var seed = 0; seed < levels; seed++)
        {
            var player = new Random(seed);
            var level = CreateLevel(player);
            for (var change = 0; change < 6; change++)
            {
                // Column 0 is left alone, as the deployer that the player relies on stands there.
                var (row, column) = (player.Next(level.Cells.GetLength(0)), player.Next(1, level.Cells.GetLength(1)));
                var before = level.Cells[row, column]!;
                level.Cells[row, column] = Change(player, before);
                // No fault means that the change stays and the next one builds on it.
                if (TryBegin(level) is not { } fault)
                    continue;
                // One digit is enough, since no board has more than nine rows or columns.
                Assert.Matches(@"row \d, column \d|the path", fault);
                // The old cell goes back, so each change starts from a level that the game
                // accepts.
                level.Cells[row, column] = before;
                refused++;
            }
            // Trying the level out may have used up random numbers, so the seed is set again right
            // before the real game.
            Chance.Seed((ulong)seed);
            Load(level, swapsColors: true);
            Play(player, $"Seed {seed}: {level.Serialize()}", turns: 10);
        }
        // Of the 900 changes, 150 to 750 have to be refused. Outside that range the test would
        // hardly try one of its two outcomes.
        Assert.InRange(refused, levels, 5 * levels);
    }

    private static string Change(Random random, string cell)
    {
        // Half of the draws take large things alone, which would otherwise be as rare as their
        // share of the samples.
        var token = Pick(random, random.Next(2) == 0 ? _largeThings : [.. TokenSample.All]).Token;
        // An empty cell has to be caught here, because the last step needs a character to change.
        if (cell.Length == 0 || cell == LevelData.NullCell || random.Next(3) == 0)
            return token;
        if (random.Next(3) > 0)
            return $"{cell},{token}";
        // Reached by two ninths of the cells that hold something: one character becomes a digit,
        // "_" or "-", which may give another kind, a number out of range or a broken token.
        var at = random.Next(cell.Length);
        return cell[..at] + "0123456789_-"[random.Next(12)] + cell[(at + 1)..];
    }

    /// <summary>Why the level is refused; null when its board stands.</summary>
    private string? TryBegin(LevelData level)
    {
        // The check of the level's data comes first; what passes it is really begun, as some
        // faults show up as errors during the start.
        if (level.FindFault() is { } fault)
            return fault;
        Begin(level);
        // The errors are copied before they are forgotten, and forgotten so that Play doesn't
        // blame a later game for them.
        var errors = Errors.ToArray();
        ForgetErrors();
        return errors.Length > 0 ? string.Join('\n', errors) : null;
    }

    public static TheoryData<EntityType> Kinds => [.. TokenSample.All.Select(static sample => sample.Kind).Distinct()];

    /// <summary>
    /// The comparison minds the order too: samples have to come in the order of the enum's values,
    /// without the kinds that need a path.
    /// </summary>
    [Fact]
    public void Every_kind_that_can_be_created_takes_part()
        => Assert.Equal(Enum.GetValues<EntityType>().Where(EntityHelper.CanCreate).Except(_pathKinds),
            TokenSample.All.Select(static sample => sample.Kind).Distinct());

    /// <summary>Two of a kind among cars. What stands above things gets a car to stand on.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_kind_plays_along(EntityType kind)
    {
        // The position among the samples of the kind serves as the seed.
        foreach (var (seed, sample) in TokenSample.All.Where(sample => sample.Kind == kind).Index())
        {
            var player = new Random(seed);
            Chance.Seed((ulong)seed);
            var level = LevelData.Create(9, 9);
            (level.TargetCount, level.MoveCount, level.CarRates) = (1000, 1000, [1, 1, 1, 0, 0]);
            level.TargetType = kind.GetTargetType();
            for (var row = 1; row < 8; row++)
            {
                // Rows and columns 2 to 4 stay empty around the first sample; elsewhere about a
                // third of the inner cells do.
                for (var column = 1; column < 8; column++)
                    level.Cells[row, column] = row is > 1 and < 5 && column is > 1 and < 5 || player.Next(3) == 0 ? "" : CreateCar(player);
            }
            Place(sample, level.Cells, 2, 2, player);
            // From (5, 5) three cells reach to 7, the last row and column inside the rim. A larger
            // sample would overwrite deployers.
            if (sample is { Rows: <= 3, Columns: <= 3 })
                Place(sample, level.Cells, 5, 5, player);
            Load(level, swapsColors: true);
            Play(player, $"{kind} as {sample.Token}, seed {seed}", turns: 12);
        }
    }

    private static string CreateCar(Random random)
        => LevelData.Serialize(EntityType.Car, (EntityColor)random.Next(3), (Direction)random.Next(4));

    private static LevelData CreateLevel(Random random)
    {
        // The size doesn't matter, as the cells are replaced below; Create supplies the rest of
        // the level.
        var level = LevelData.Create(1, 1);
        var (rows, columns) = (random.Next(3, 10), random.Next(3, 10));
        level.Cells = new string?[rows, columns];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
                level.Cells[row, column] = CreateCell(random, row, column, rows, columns);
        }
        if (random.Next(3) == 0)
            PlacePassage(random, level.Cells);
        if (random.Next(2) == 0)
            PlaceLarge(random, level.Cells);
        else
            PlacePaths(random, level);
        // This is written last so that nothing can cover it: each board has a deployer at (1, 0)
        // that points into it.
        level.Cells[1, 0] = LevelData.Serialize(EntityType.Deployer, Direction.Right);
        var goals = new[] { TargetType.CollectGarbage, TargetType.ClearSnow, TargetType.PlantGrass, TargetType.CollectTree };
        (level.TargetType, level.TargetCount, level.MoveCount) = (goals[random.Next(goals.Length)], 1000, 1000);
        // Colour 0 is always in play, colours 1 and 2 have a rate from 0 to 2, and the last two
        // never come.
        level.CarRates = [.. Enumerable.Range(0, 5).Select(color => color == 0 ? 1 : color < 3 ? random.Next(3) : 0)];
        return level;
    }

    /// <summary>The first column is left to the deployer that every board has.</summary>
    private static void PlaceLarge(Random random, string?[,] cells)
    {
        var sample = Pick(random, _largeThings);
        var (spareRows, spareColumns) = (cells.GetLength(0) - sample.Rows, cells.GetLength(1) - sample.Columns);
        // One column must be spare, because column 0 is kept free. In 5 columns a thing 2 wide has
        // 3 to spare and starts in column 1, 2 or 3. What doesn't fit is left out.
        if (spareRows >= 0 && spareColumns >= 1)
            Place(sample, cells, random.Next(spareRows + 1), 1 + random.Next(spareColumns), random);
    }

    /// <summary>
    /// Empties the whole area and writes the token into the one cell that the sample names. The
    /// caller has to make sure that the area lies on the board. A token from a layer above Object
    /// gets a car in front of it in the same cell.
    /// </summary>
    private static void Place(TokenSample sample, string?[,] cells, int top, int left, Random random)
    {
        for (var row = top; row < top + sample.Rows; row++)
        {
            for (var column = left; column < left + sample.Columns; column++)
                cells[row, column] = "";
        }
        cells[top + sample.Row, left + sample.Column]
            = sample.Layer > EntityLayer.Object ? $"{CreateCar(random)},{sample.Token}" : sample.Token;
    }

    /// <summary>Up to two, which may cross; each goes down from the top row, along a row and down again.</summary>
    private static void PlacePaths(Random random, LevelData level)
    {
        var (rows, columns) = (level.Cells.GetLength(0), level.Cells.GetLength(1));
        for (var start = 1; start < columns && start < 3; start++)
        {
            // The end column is never the start column, so the middle leg has a length. With 5
            // columns and start 2 the draws 0, 1 and 2 give 3, 4 and 1.
            var (bend, end) = (random.Next(1, rows - 1), 1 + (start + random.Next(columns - 2)) % (columns - 1));
            var path = new Nimbril.Path(new(0, start), new(bend, start), new(bend, end), new(rows - 1, end));
            // A level holds a single train path, so once it is set the draw begins at index 1.
            // Train therefore has to stay first in _pathKinds.
            var kind = _pathKinds[random.Next(level.TrainPath is null ? 0 : 1, _pathKinds.Length)];
            path.BrowseCells((row, column) =>
            {
                // Missing cells and plain blocks are cleared out of the way; other things stay and
                // may lie on the path.
                if (level.Cells[row, column] == LevelData.NullCell || level.Cells[row, column] == LevelData.Serialize(EntityType.Block))
                    level.Cells[row, column] = "";
                return true;
            });
            // The vehicle stands on the first cell of its path. Token and path are added together,
            // so that no vehicle is left without one.
            level.Cells[0, start] = LevelData.Serialize(kind, random.Next(1, 5));
            level.AddPath(kind, path);
        }
    }

    private static TokenSample Pick(Random random, TokenSample[] samples) => samples[random.Next(samples.Length)];

    /// <summary>Two teleporters or the ends of a tunnel.</summary>
    private static void PlacePassage(Random random, string?[,] cells)
    {
        var (row, column) = (random.Next(cells.GetLength(0)), 1);
        var (linkRow, linkColumn) = (random.Next(cells.GetLength(0)), cells.GetLength(1) - 1);
        var isTunnel = random.Next(2) == 0;
        // Each end names the position of the other. With at least three columns, column 1 and the
        // last column are never the same cell.
        cells[row, column] = Create(linkRow, linkColumn);
        cells[linkRow, linkColumn] = Create(row, column);

        string Create(int otherRow, int otherColumn) => isTunnel
            ? LevelData.Serialize(EntityType.Tunnel, (Direction)random.Next(4), otherRow, otherColumn)
            : LevelData.Serialize(EntityType.Teleporter, otherRow, otherColumn);
    }

    private static string CreateCell(Random random, int row, int column, int rows, int columns)
    {
        if (random.Next(12) == 0)
            return LevelData.NullCell;
        // The row is looked at first, so a corner counts as part of the top or bottom edge.
        var inward = row == 0 ? Direction.Down : row == rows - 1 ? Direction.Up : column == 0
            ? Direction.Right
            : column == columns - 1 ? Direction.Left : Direction.None;
        // Four in five edge cells become a deployer or a block; the others are filled like cells
        // inside.
        if (inward != Direction.None && random.Next(5) > 0)
            return random.Next(2) == 0 ? LevelData.Serialize(EntityType.Deployer, inward) : LevelData.Serialize(EntityType.Block);
        // Seven in ten are cars, two are things and one stays empty. One car in nine draws its
        // colour from -1 upward, so about one in 36 gets -1; one in eight gets a cover.
        var thing = random.Next(10) switch
        {
            < 7 => LevelData.Serialize(EntityType.Car, (EntityColor)random.Next(random.Next(9) == 0 ? -1 : 0, 3), (Direction)random.Next(4))
                + (random.Next(8) == 0 ? "," + Pick(random, _carCovers).Token : ""),
            < 9 => Pick(random, _things).Token,
            _ => "",
        };
        // The ground's token stands before the thing on it. Without a thing the comma would be
        // left over, so it is trimmed.
        return random.Next(4) > 0 ? thing : $"{Pick(random, _grounds).Token},{thing}".TrimEnd(',');
    }

    private void Play(Random player, string name, int turns)
    {
        for (var turn = 1; turn <= turns && !MainGame.IsEnded; turn++)
        {
            // A deployer with an object in its cell can't be used. If none were free, the pick
            // below would throw and the test would fail.
            var free = Board.Deployers.Where(static deployer => deployer.Cell is { HasObject: false }).ToArray();
            var deployer = free[player.Next(free.Length)];
            // About one turn in eight sends a special car. It has to be set before the car is
            // deployed, and the 1 added makes PoliceCar part of the range.
            if (player.Next(8) == 0)
                MainGame.SetMoveCar(new MoveCarData((Nimbril.CarType)player.Next((int)Nimbril.CarType.Joker,
                    (int)Nimbril.CarType.PoliceCar + 1)));
            Deploy(deployer.Row, deployer.Column);
            // Checked after each turn, so the message names the turn in which the fault arose,
            // with its events and the board.
            var faults = BoardCheck.FindFaults(Board).Concat(Errors).ToArray();
            if (faults.Length > 0)
                Assert.Fail($"{name}, turn {turn}\n{string.Join('\n', faults)}\n{string.Join('\n', Events)}\n{Text}");
        }
    }

    /// <summary>Garage, goals and everything that a kind of thing remembers begin anew.</summary>
    [Fact]
    public void A_level_knows_nothing_of_one_that_was_left_while_things_moved()
    {
        GamePrefs.GarageUnlocked = true;
        for (var seed = 0; seed < 60; seed++)
        {
            // The same seed is recorded twice with an abandoned game in between; anything that
            // outlived that game would show as a difference in the text.
            var calm = Record(seed);
            LeaveInTheMiddle(new Random(seed));
            Assert.Equal(calm, Record(seed));
        }
    }

    private string Record(int seed)
    {
        var player = new Random(seed);
        Chance.Seed((ulong)seed);
        Load(CreateLevel(player), swapsColors: true);
        var played = $"Seed {seed}\n";
        for (var turn = 0; turn < 5; turn++)
        {
            // One turn per call, so that events, board, score and mana are noted after each. The
            // record so far is passed as the name and appears if a turn fails.
            Play(player, played, turns: 1);
            played += $"{string.Join('\n', Events)}\n{Text}{MainGame.Score} points, {GarageController.Instance!.Mana} mana\n";
        }
        return played;
    }

    private void LeaveInTheMiddle(Random player)
    {
        Load(CreateLevel(player), swapsColors: true);
        var deployer = Board.Deployers.First(static deployer => deployer.Cell is { HasObject: false });
        // The game is called directly and then gets just 0 to 119 frames, so the next Load may
        // come while the car is still on its way.
        MainGame.Deploy(deployer.Row, deployer.Column, deployer.Direction, isTutorialBooster: false);
        for (var frame = player.Next(120); frame > 0; frame--)
            Step();
    }
}
