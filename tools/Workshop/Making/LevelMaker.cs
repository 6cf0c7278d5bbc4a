/*
 * Fills a theme's drawing with cars by trial and error: random deals are made until one passes the
 * checks or the tries run out. Make reads the drawing, deals, checks the colours and builds the
 * level. It leaves the undealt cars in _openCars and the rest in _things; MakeVariant and Change
 * deal again from these, so Make has to succeed first on the same maker. Find gets such a maker
 * back for a finished level.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Makes a candidate of a theme: deals the open cars so that all hold each other and nothing matches by itself.</summary>
/// <param name="number">The level of the map that it is for.</param>
public sealed class LevelMaker(Theme theme, Random random, int number = 1)
{
    /// <summary>
    /// Bounds the deals of Make, MakeVariant and Change, and the seeds of Find. As Find calls Make
    /// for each seed, it can take 2000 * 2000, four million, deals to give up.
    /// </summary>
    private const int Tries = 2000;

    /// <summary>Of cars at a time, when a level is improved.</summary>
    private const int MostChanges = 3;

    /// <summary>How often a car takes the colour of its neighbour: pairs are what a player looks for.</summary>
    private const double PairRate = 0.4;

    private readonly int _rows = theme.Board.Count;
    private readonly int _columns = theme.Board[0].Length;
    private readonly List<string>[,] _things = new List<string>[theme.Board.Count, theme.Board[0].Length];
    private readonly Car?[,] _cars = new Car?[theme.Board.Count, theme.Board[0].Length];
    /// <summary>
    /// The cars as ReadBoard last found them, None included. Dealing writes only to _cars, so a car
    /// can be opened again from here.
    /// </summary>
    private readonly Car?[,] _openCars = new Car?[theme.Board.Count, theme.Board[0].Length];
    private readonly bool[,] _isCovered = new bool[theme.Board.Count, theme.Board[0].Length];
    /// <summary>
    /// Drawn once, before the first deal, so all tries of Make share it. A draw more or less from
    /// random, here or later, changes what a seed gives, and Find may then miss a level.
    /// </summary>
    private EntityColor[] _colors = ChooseColors(theme, random, number);

    /// <summary>None stands for what is to be dealt.</summary>
    /// <param name="Group">A digit for cars that share a colour, whichever it is.</param>
    private readonly record struct Car(EntityColor Color, Direction Direction, char? Group = null);

    /// <summary>Null when the cars can't be dealt that way.</summary>
    public LevelData? Make()
    {
        for (var i = 0; i < Tries; i++)
        {
            // Needed for each try: TryDeal has overwritten the open cars, and the alternatives in
            // the drawing are drawn anew.
            ReadBoard();
            if (TryDeal() && HasAllColors())
                return Finish();
        }
        return null;
    }

    /// <summary>The maker of a level that was made of the theme, or null when the theme has changed since.</summary>
    public static LevelMaker? Find(Theme theme, LevelData level, int number)
    {
        // The text has a star for the car at the head of a cell and keeps what shares the cell.
        // Levels that differ only in how their cars are dealt are equal, and the first seed that
        // fits wins.
        var text = Describe(level);
        for (var seed = 0; seed < Tries; seed++)
        {
            var maker = new LevelMaker(theme, new Random(seed), number);
            if (maker.Make() is { } other && Describe(other) == text)
                return maker;
        }
        return null;

        // All but the cars.
        static string Describe(LevelData level) => $"{string.Join(' ', level.CarRates)} " + string.Join(' ', level.Cells.Cast<string?>()
            .Select(static cell => cell?.StartsWith($"{Nimbril.Car.StringId}_", StringComparison.Ordinal) == true
                ? string.Join('+', cell.Split(LevelData.EntitySeparator).Skip(1).Prepend("*"))
                : cell));
    }

    /// <summary>Deals the open cars of the level just made anew, among the same things. Null when that fails.</summary>
    /// <param name="colors">At most this many: a colour that is not on the board stops coming.</param>
    public VariantData? MakeVariant(int colors)
    {
        var named = theme.GetNamedColors().ToArray();
        // Named colours come first and stay even beyond the limit. With A named, A, B, C and D in
        // use and a limit of 3, A, B and C remain. This replaces _colors, so a later call can't
        // get D back: ask for the most colours first, as EasierDeals.Add does.
        _colors = [.. named.Union(_colors).Take(Math.Max(named.Length, colors))];
        for (var i = 0; i < Tries; i++)
        {
            Array.Copy(_openCars, _cars, _cars.Length);
            if (!TryDeal() || !HasAllColors())
                continue;
            var variant = new VariantData();
            for (var place = 0; place < _cars.Length; place++)
            {
                if (_cars[place / _columns, place % _columns] is { } car)
                    variant.Add(new VariantItemData(place / _columns, place % _columns, car.Color, car.Direction));
            }
            return variant;
        }
        return null;
    }

    /// <summary>The same level with a few of its cars dealt anew. Null when that fails.</summary>
    public LevelData? Change(LevelData level)
    {
        var places = Enumerable.Range(0, _cars.Length).Select(place => (Row: place / _columns, Column: place % _columns))
            .Where(place => _openCars[place.Row, place.Column] is not null).ToArray();
        for (var i = 0; i < Tries && places.Length > 0; i++)
        {
            foreach (var (row, column) in places)
            {
                // The cell tells colour and direction but not the group, which comes from
                // _openCars. The level needs a car wherever this maker's drawing has one, so it
                // should come from this maker.
                var car = ReadCar(Words.Describe(level.Cells[row, column])[..2]);
                _cars[row, column] = car with { Group = _openCars[row, column]!.Value.Group };
            }
            // One to three draws. A place can come twice, and twins and groups open along with it,
            // so fewer or more cars may be dealt.
            for (var count = random.Next(MostChanges) + 1; count > 0; count--)
            {
                var (row, column) = places[random.Next(places.Length)];
                Open(row, column);
                // A twin left closed would hand its old colour and direction back to the car, or
                // keep them beside a changed one and break the symmetry.
                var (twinRow, twinColumn) = GetTwinPlace(row, column);
                Open(twinRow, twinColumn);
            }
            if (TryDeal() && HasAllColors())
                return Finish();
        }
        return null;
    }

    /// <summary>To be dealt anew, with all that have to share its colour.</summary>
    private void Open(int row, int column)
    {
        var group = _openCars[row, column]?.Group;
        for (var place = 0; place < _cars.Length; place++)
        {
            var (otherRow, otherColumn) = (place / _columns, place % _columns);
            if ((otherRow, otherColumn) == (row, column) || (group is not null && _openCars[otherRow, otherColumn]?.Group == group))
                _cars[otherRow, otherColumn] = _openCars[otherRow, otherColumn];
        }
    }

    /// <summary>Three colours make a calm level, four the usual one, five a hard one.</summary>
    private static EntityColor[] ChooseColors(Theme theme, Random random, int number)
    {
        if (theme.Palettes.Length > 0)
            return theme.Palettes[random.Next(theme.Palettes.Length)];
        // A count that stands twice is twice as likely: in the first zone three colours have two
        // chances in three.
        int[] counts = number <= LevelFile.LevelsPerZone ? [3, 3, 4] : LevelConfig.IsHardLevel(number) ? [4, 4, 5] : [3, 4, 4];
        var others = Words.AllColors.OrderBy(_ => random.Next());
        var named = theme.GetNamedColors().ToArray();
        return [.. named.Union(others).Take(Math.Max(named.Length, counts[random.Next(counts.Length)]))];
    }

    private void ReadBoard()
    {
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                (_things[row, column], _cars[row, column]) = ([], null);
                foreach (var part in theme.Board[row][column].Split('+'))
                    Read(part, row, column);
            }
        }
        Array.Copy(_cars, _openCars, _cars.Length);
    }

    /// <summary>Words parted by a stroke are alternatives.</summary>
    private void Read(string part, int row, int column)
    {
        var choices = part.Split('|');
        var word = choices[random.Next(choices.Length)];
        _isCovered[row, column] = word == Words.Covered;
        if (word is Words.Empty or Words.Covered)
            return;
        // The order matters: a word that the theme explains is a thing even if it could be read as
        // a deployer or a car.
        if (word == Words.Hole)
            _things[row, column].Add(LevelData.NullCell);
        else if (theme.FindThing(word) is { } thing)
            _things[row, column].Add(thing);
        else if (Words.IsDeployer(word))
            _things[row, column].Add(LevelData.Serialize(EntityType.Deployer, Words.ToDirection(word[0])));
        else
            _cars[row, column] = ReadCar(word);
    }

    /// <summary>
    /// The first sign is the colour, the second the direction. A star or a missing second sign
    /// leaves it open; a digit names the group. So 1* is a car of group 1 with both to be dealt.
    /// </summary>
    private static Car ReadCar(string word) => new(
        word[0] == '*' || char.IsAsciiDigit(word[0]) ? EntityColor.None : Words.ToColor(word[0]),
        word.Length < 2 || word[1] == '*' ? Direction.None : Words.ToDirection(word[1]),
        char.IsAsciiDigit(word[0]) ? word[0] : null);

    /// <summary>
    /// Goes row by row from the left; GetTwin, PickColor and IsInRun count on earlier places being
    /// dealt. Stops at the first car that breaks a rule, leaving _cars half dealt.
    /// </summary>
    private bool TryDeal()
    {
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                if (_cars[row, column] is not { } car)
                    continue;
                var dealt = GetTwin(row, column) is { } twin ? twin : car;
                var direction = car.Direction != Direction.None ? car.Direction : dealt.Direction != Direction.None
                    ? dealt.Direction
                    : PickDirection(row, column);
                // The group goes before the twin, or its members could differ in colour.
                var color = car.Color != EntityColor.None ? car.Color
                    : car.Group is { } group ? PickColor(group)
                    : dealt.Color != EntityColor.None ? dealt.Color
                    : PickColor(row, column);
                _cars[row, column] = car with { Color = color, Direction = direction };
                // Fixed and mirrored cars are checked, too: what suits the twin may face a free
                // place here. None, from PickDirection when nothing holds the car, is caught
                // before IsHeld would move by it.
                if (direction == Direction.None || !IsHeld(row, column, direction) || IsInRun(row, column, color))
                    return false;
            }
        }
        return true;
    }

    /// <summary>The car that stands opposite, once it is dealt.</summary>
    private Car? GetTwin(int row, int column)
    {
        // Only a twin with a lower place number is dealt already. With 7 columns and Mirror, row
        // 2, column 5 is number 19 and its twin in column 1 is 15. A car that is its own twin, as
        // in the middle column, gets null.
        var (twinRow, twinColumn) = GetTwinPlace(row, column);
        if (twinRow * _columns + twinColumn >= row * _columns + column || _cars[twinRow, twinColumn] is not { } twin)
            return null;
        return twin with
        {
            Direction = theme.Symmetry == Symmetry.Turn || twin.Direction.IsHorizontal()
            ? twin.Direction.Reverse()
            : twin.Direction
        };
    }

    private (int Row, int Column) GetTwinPlace(int row, int column) => theme.Symmetry switch
    {
        Symmetry.Mirror => (row, _columns - 1 - column),
        Symmetry.Turn => (_rows - 1 - row, _columns - 1 - column),
        _ => (row, column),
    };

    private Direction PickDirection(int row, int column)
    {
        var directions = new List<Direction>();
        for (var direction = Direction.Left; direction <= Direction.Down; direction++)
        {
            if (IsHeld(row, column, direction))
                directions.Add(direction);
        }
        return directions.Count == 0 ? Direction.None : directions[random.Next(directions.Count)];
    }

    /// <summary>Something solid stands before it.</summary>
    private bool IsHeld(int row, int column, Direction direction)
    {
        // Changes only the method's own copies. The edge of the board holds nothing. A car counts
        // before it is dealt, so the order of dealing doesn't change the answer.
        direction.Move(ref row, ref column);
        return row >= 0 && column >= 0 && row < _rows && column < _columns
            && (_cars[row, column] is not null || _isCovered[row, column] || _things[row, column].Exists(IsSolid));
    }

    private static bool IsSolid(string token) => Words.GetKinds(token).Any(Words.IsSolid);

    /// <summary>
    /// Members with None are still to be dealt and are passed over. When no member has a colour
    /// yet, this one draws for the group.
    /// </summary>
    private EntityColor PickColor(char group)
        => _cars.Cast<Car?>().FirstOrDefault(car => car?.Group == group && car.Value.Color != EntityColor.None)?.Color
            ?? _colors[random.Next(_colors.Length)];

    private EntityColor PickColor(int row, int column)
    {
        var (neighbourRow, neighbourColumn) = random.Next(2) == 0 ? (row - 1, column) : (row, column - 1);
        // Both possible neighbours are dealt by now. With four colours, the neighbour's among
        // them, the car gets its colour with a chance of 0.4 + 0.6 / 4 = 0.55.
        if (random.NextDouble() < PairRate && neighbourRow >= 0 && neighbourColumn >= 0
            && _cars[neighbourRow, neighbourColumn] is { } neighbour)
            return neighbour.Color;
        return _colors[random.Next(_colors.Length)];
    }

    /// <summary>Two of its colour stand before it in its row or column: the three would match at once.</summary>
    private bool IsInRun(int row, int column, EntityColor color)
        => (column > 1 && _cars[row, column - 1]?.Color == color && _cars[row, column - 2]?.Color == color)
            || (row > 1 && _cars[row - 1, column]?.Color == color && _cars[row - 2, column]?.Color == color);

    /// <summary>None is rare: each has at least half of its share.</summary>
    private bool HasAllColors()
    {
        // For 40 cars in 4 colours the share is 10, and 2 * 4 * count >= 40 asks for 5 of each.
        // Multiplying avoids rounding. A board without cars passes.
        var dealt = _cars.Cast<Car?>().OfType<Car>().ToArray();
        return Array.TrueForAll(_colors, color => 2 * _colors.Length * dealt.Count(car => car.Color == color) >= dealt.Length);
    }

    private LevelData Finish()
    {
        var level = LevelData.Create(_rows, _columns);
        level.TargetType = theme.Goal;
        level.CarRates = [.. Enumerable.Range(0, level.CarRates.Length).Select(color => _colors.Contains((EntityColor)color) ? 1 : 0)];
        (level.NewEntityType, level.Tutorial, level.GarageMana) = (theme.News, theme.Tutorial, theme.GarageMana);
        AddPaths(level);
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                // The car has to come first in its cell: Find and EasierDeals.Deal take the first
                // entity for it.
                var car = _cars[row, column] is { } some ? new[] { LevelData.Serialize(EntityType.Car, some.Color, some.Direction) } : [];
                level.Cells[row, column] = LevelData.JoinEntities([.. car, .. _things[row, column]]);
            }
        }
        level.TargetCount = theme.Count > 0 ? theme.Count : CountTargets(level);
        // Both errors throw instead of returning null, which ends the tries of Make and Change.
        if (level.TargetCount == 0)
            throw new FormatException($"{theme.Idea} Say how many the goal counts: they are not on the board one by one.");
        return level.FindFault() is { } fault ? throw new FormatException($"{theme.Idea} {fault}") : level;
    }

    private void AddPaths(LevelData level)
    {
        switch (theme.Goal)
        {
            case TargetType.HelpTrain: level.TrainPath = theme.Paths.FirstOrDefault(); break;
            case TargetType.HelpTram: level.TramPaths = theme.Paths; break;
            case TargetType.HelpRaceCar: level.RaceCarPaths = theme.Paths; break;
            case TargetType.HelpBus: level.BusPaths = theme.Paths; break;
        }
    }

    /// <summary>
    /// Counts cells, not entities: two of the goal's kind in one cell count once.
    /// </summary>
    private static int CountTargets(LevelData level)
    {
        var count = 0;
        for (var row = 0; row < level.Cells.GetLength(0); row++)
        {
            for (var column = 0; column < level.Cells.GetLength(1); column++)
            {
                if (level.HasEntity(row, column, level.TargetType.GetEntityType()))
                    count++;
            }
        }
        return count;
    }
}
