using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>
/// Plays on small boards drawn as text, a line (or what stands between slashes) for each row, a word for each place: x a hole, . an
/// empty cell, # a block, &gt; &lt; ^ v a deployer, r&gt; a red car that faces right, m&gt; one without a colour. Anything else is a
/// token of a level's text that begins with the name of its <see cref="EntityType"/>, such as Locker_2.
/// </summary>
public abstract partial class BoardTest(bool withShippedAssets = false) : GameTest(withShippedAssets)
{
    private const string Colors = "rgbyp";
    private const string Arrows = "<^>v";
    private const string Forgotten = "The errors so far were expected.";

    private static readonly char[] _rowEnds = ['\n', '/'];

    private readonly List<string> _events = [];

    protected Nimbril.Board Board { get; private set; } = null!;

    protected MainGame MainGame { get; private set; } = null!;

    /// <summary>What happened since the last deploy: matches, and how cars left.</summary>
    protected IReadOnlyList<string> Events => _events;

    /// <summary>How often the board has settled since the last deploy. Bollards and others take a step each time.</summary>
    protected int SettleCount { get; private set; }

    protected void Note(string text) => _events.Add(text);

    /// <summary>Loads and lays out the board; the play has begun when this returns.</summary>
    protected void Load(string rows, TargetType target = TargetType.CollectGarbage, int targetCount = 1, Action<LevelData>? change = null)
    {
        var level = CreateLevel(rows, target, targetCount);
        change?.Invoke(level);
        Load(level);
    }

    protected static LevelData CreateLevel(string rows, TargetType target = TargetType.CollectGarbage, int targetCount = 1)
    {
        var level = LevelData.Create(1, 1);
        level.Cells = Parse(rows);
        (level.TargetType, level.TargetCount) = (target, targetCount);
        return level;
    }

    /// <summary>Also a further level in the same game, as when the player goes on.</summary>
    protected void Load(LevelData level, bool swapsColors = false)
    {
        Begin(level, swapsColors);
        Until(() => MainGame.Interactable || MainGame.IsEnded);
    }

    /// <summary>The board slides in when this returns.</summary>
    protected void Begin(LevelData level, bool swapsColors = false)
    {
        foreach (var root in Game.Scenes.Active.Roots.ToArray())
            root.Destroy();
        Step();
        new GameObject("Camera").With<Camera>(static camera => camera.OrthographicSize = 6.4f);
        MainGame = new GameObject("MainGame").AddComponent<MainGame>();
        AddControls();
        Board = new GameObject("Board").AddComponent<Nimbril.Board>();
        Board.TopPoint = new GameObject("Top").At(0, 5).transform;
        Board.BottomPoint = new GameObject("Bottom").At(0, -5).transform;
        Step();

        _events.Clear();
        MainGameEvent.AddListener(MainGameEventID.BoardUpdateFinished, () => SettleCount++);
        MainGameEvent.AddListener<List<Car>>(MainGameEventID.Matching, cars => _events.Add($"match {Describe(cars)}"));
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, (car, type) =>
        {
            if (type != CarRemovedType.Matched)
                _events.Add($"{type} {Name(car.Color)}");
        });
        MainGame.Begin(new PlainRules(MainGame, level, swapsColors));
    }

    private void AddControls()
    {
        var canvas = GameObject.CreateRect("Canvas").With<Canvas>();
        var move = canvas.RectChild("Move").AddComponent<MoveController>();
        (move.Car, move.MovesText) = (AddPart<Image>(move), AddPart<UiText>(move));
        move.Warning = AddPart<MovesWarning>(move);
        move.Warning.Light = AddPart<Image>(move);
        var goal = canvas.RectChild("Goal").AddComponent<TargetController>();
        (goal.Icon, goal.CountText, goal.Tick) = (AddPart<Image>(goal), AddPart<UiText>(goal), AddPart<Image>(goal).gameObject);
        var garage = canvas.RectChild("Garage").AddComponent<GarageController>();
        garage.Locked = canvas.RectChild("GarageLocked");
        garage.Icon = garage.gameObject.RectChild("Icon");
        garage.Fill = AddPart<FillBar>(garage);
        MainGame.SetControls(move, goal, garage);
        MainGame.SetGroups(canvas.RectChild("Group").AddComponent<ControlGroup>());
    }

    private static T AddPart<T>(Component parent) where T : Component, new() => parent.gameObject.RectChild("Part").AddComponent<T>();

    private static char Name(EntityColor color) => color == EntityColor.None ? 'm' : Colors[(int)color];

    private static string Describe(List<Car> cars) => $"{Name(cars[0].Color)} {string.Join(" ", cars.Select(car => car.Cell))}";

    private static string[][] SplitRows(string rows)
        => [.. rows.Split(_rowEnds, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(static row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    private static string?[,] Parse(string rows)
    {
        var lines = SplitRows(rows);
        Assert.All(lines, line => Assert.Equal(lines[0].Length, line.Length));
        var cells = new string?[lines.Length, lines[0].Length];
        for (var row = 0; row < lines.Length; row++)
        {
            for (var column = 0; column < lines[0].Length; column++)
                cells[row, column] = ParseCell(lines[row][column]);
        }
        return cells;
    }

    private static string ParseCell(string word) => word switch
    {
        "x" => LevelData.NullCell,
        "." => "",
        _ => string.Join(LevelData.EntitySeparator, word.Split(LevelData.EntitySeparator).Select(ParseEntity)),
    };

    private static string ParseEntity(string word) => word switch
    {
        "#" => LevelData.Serialize(EntityType.Block),
        ['<' or '>' or '^' or 'v']
            => LevelData.Serialize(EntityType.Deployer, (Direction)Arrows.IndexOf(word[0], StringComparison.Ordinal)),
        [var color, var arrow] when (color == 'm' || Colors.Contains(color)) && Arrows.Contains(arrow)
            => LevelData.Serialize(EntityType.Car, (EntityColor)Colors.IndexOf(color), (Direction)Arrows.IndexOf(arrow)),
        _ => KindName().Replace(word, static name => $"{Enum.Parse<EntityType>(name.ValueSpan).ToId()}"),
    };

    [GeneratedRegex("^[A-Z][A-Za-z0-9]*")]
    private static partial Regex KindName();

    /// <summary>Sends a car in, and waits until the board has settled.</summary>
    protected void Deploy(int row, int column, char color) => Deploy(row, column, (Nimbril.CarType)Colors.IndexOf(color));

    protected void Deploy(int row, int column, Nimbril.CarType carType)
    {
        MainGame.SetMoveCar(new MoveCarData(carType));
        Deploy(row, column);
    }

    protected void Deploy(int row, int column)
    {
        _events.Clear();
        SettleCount = 0;
        var direction = Board.GetCell(row, column)!.GetDeployDirection();
        Assert.NotEqual(Direction.None, direction);
        MainGame.Deploy(row, column, direction, isTutorialBooster: false);
        Until(() => MainGame.Interactable || MainGame.IsEnded);
    }

    protected IEnumerable<string> Errors
        => Game.LogLines.Reverse().TakeWhile(static line => line.Text != Forgotten).Reverse()
            .Where(static line => line.Level >= LogLevel.Warning).Select(static line => line.Text);

    protected static void ForgetErrors() => Log.Info(Forgotten);

    /// <summary>When set, frames last as long as it says, as on a machine that stutters.</summary>
    protected Random? Stutter { get; set; }

    protected void Until(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame == 3000)
                Assert.Fail($"It never ended.\n{Text}{string.Join('\n', _events)}\n{string.Join('\n', Errors)}");
            Step(Stutter is null ? 1 / 60.0 : 0.004 + 0.096 * Stutter.NextDouble());
        }
    }

    /// <summary>
    /// What stands in each cell now, with kinds by their numbers, as recorded games keep it. A deployer shows while nothing stands on it.
    /// </summary>
    protected string Text
    {
        get
        {
            var text = new StringBuilder();
            for (var row = 0; row < Board.RowCount; row++)
            {
                for (var column = 0; column < Board.ColumnCount; column++)
                    text.Append(column == 0 ? "" : " ").Append(Describe(Board.GetCell(row, column)));
                text.Append('\n');
            }
            return text.ToString();
        }
    }

    private static string Describe(Cell? cell)
    {
        if (cell is null)
            return "x";
        if (cell.GetCar() is { } car)
            return $"{Name(car.Color)}{Arrows[(int)car.Direction]}";
        return cell.Object is { } other ? other.Serialize()
            : cell.GetDeployer() is { } deployer ? Arrows[(int)deployer.Direction].ToString() : ".";
    }

    protected void AssertBoard(string rows)
        => Assert.Equal(string.Concat(SplitRows(rows).Select(static row => $"{string.Join(' ', row)}\n")), NameKinds(Text));

    private static string NameKinds(string board) => KindId().Replace(board, static id =>
    {
        var kind = int.Parse(id.ValueSpan).IdToEntityType();
        return kind == EntityType.Block ? "#" : $"{kind}";
    });

    [GeneratedRegex(@"(?<=^|\s)\d+", RegexOptions.Multiline)]
    private static partial Regex KindId();

    private sealed class PlainRules(MainGame mainGame, LevelData level, bool swapsColors) : GameController(mainGame)
    {
        public override bool SwapColorEnabled => swapsColors;

        public override LevelData? LoadLevelData() => level;
    }
}
