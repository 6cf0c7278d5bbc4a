using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.GoalIntro;

/// <summary>What holds for every script.</summary>
public class ScriptTests : DemonstrationTest
{
    private static readonly string[] _restless = ["-lamp-", "/beacon-", .. Enumerable.Range(1, 9).Select(static i => $"/radar-{i}")];

    private readonly List<string> _faults = [];

    [Fact]
    public void Each_plays_three_passes_from_the_same_start_and_leaves_the_level_alone()
    {
        var level = DescribeLevel();
        Level.Interactable = Nimbril.Board.Instance.Interactable = false;
        foreach (var script in Info.CreateAll())
        {
            var name = script.GetType().Name;
            Info.Play(script, null);
            Assert.True(Info.Active, string.Join('\n', Errors));
            string[]? first = null;
            for (var pass = 1; pass <= 4; pass++)
            {
                PlayUntilPass(script, pass);
                Step(Frame);
                Step(Frame);
                var start = DescribeStage();
                first ??= start;
                _faults.AddRange(start.Except(first).Concat(first.Except(start)).Take(4).Select(line => $"{name}, pass {pass}: {line}"));
            }
            script.Skip();
            Assert.True(level == DescribeLevel(), $"{name} has changed the level.");
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
        Assert.Empty(Errors);
    }

    /// <summary>Closed at a different moment each; one with hand, flight, siren and delayed hits at every moment.</summary>
    [Fact]
    public void Closed_at_any_moment_it_calls_back_once_and_leaves_nothing_behind()
    {
        Level.Interactable = Nimbril.Board.Instance.Interactable = false;
        var roots = Game.Scenes.Active.Roots.Count();
        var place = Control("Goal").transform.Position;
        (Info.InfoController Script, int Frames)[] cases =
        [
            .. Info.CreateAll().Select(static (script, index) => (script, index * 7 % 90)),
            .. Enumerable.Range(0, 50).Select(static frames => (new Info.PoliceCarSnow(), frames)),
        ];
        foreach (var (script, frames) in cases)
        {
            var calls = 0;
            Info.Play(script, () => calls++);
            for (var frame = 0; frame < frames; frame++)
                Step(Frame);
            script.Skip();
            script.Skip();
            for (var frame = 0; frame < 12; frame++)
                Step(Frame);
            Assert.Equal((1, false, roots), (calls, Info.Active, Game.Scenes.Active.Roots.Count()));
            Assert.Equal(0, Vector3.Distance(place, Control("Goal").transform.Position), 3);
        }
        Assert.DoesNotContain(Context.MainCanvas!.GetComponentsInChildren<MoveController>(), queue => queue != Level.MoveController);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Closing destroys the stage and all that runs on it. So each is watched frame by frame, and closed in every frame in which
    /// something new is under way outside it.
    /// </summary>
    [Fact]
    public void Whatever_one_starts_outside_its_stage_ends_when_it_is_closed()
    {
        Level.Interactable = Nimbril.Board.Instance.Interactable = false;
        Host.Run(Game, 2);
        var calm = DescribeOutside();
        for (var index = 0; index < Info.CreateAll().Count(); index++)
        {
            HashSet<string> seen = [calm];
            for (var isOver = false; !isOver;)
            {
                var (script, calls) = (Info.CreateAll().ElementAt(index), 0);
                Info.Play(script, () => calls++);
                do
                    Step(Frame);
                while (!(isOver = script.PassCount > 1) && !seen.Add(DescribeOutside()));
                script.Skip();
                for (var frame = 0; frame < 8; frame++)
                    Step(Frame);
                Assert.Equal((script, 1, calm), (script, calls, DescribeOutside()));
            }
        }
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Direction.Left, "6 5")]
    [InlineData(Direction.Right, "0 1")]
    [InlineData(Direction.Up, "4 3")]
    [InlineData(Direction.Down, "0 1")]
    public void A_drive_reports_the_cells_that_it_has_crossed_counted_from_its_edge(Direction direction, string indices)
    {
        // Five rows and seven columns.
        Info.Play(new Info.RepairWreck(), null);
        var (board, car, reports) = (InfoBoard.Instance, new GameObject("Car").transform, new List<int>());
        var tracker = Info.MoveDamageController.Create(car, board, direction, board.CellSize, reports.Add);
        tracker.Reset();
        car.Position = direction.GetDeltaPosition(2.5f * board.CellSize);
        tracker.Update();
        Assert.Equal(indices, string.Join(' ', reports));
    }

    [Fact]
    public void A_pumpkin_beyond_either_end_of_its_vine_is_the_last_one_there()
    {
        var script = new Vine();
        Info.Play(script, null);
        Assert.Equal([3, 3, 2, 2], script.Columns);
        Assert.Empty(Errors);
    }

    /// <summary>What runs or waits anywhere but on the stage.</summary>
    private string DescribeOutside() => string.Join(' ',
    [
        .. from root in Game.Scenes.Active.Roots.Concat(Game.Scenes.Kept.Roots)
           where root != Info.Instance?.gameObject
           from action in root.GetComponentsInChildren<ActionBehaviour>()
           where !action.Finished
           select action.Name,
        $"{Game.Scenes.Active.Roots.Count()} roots, waiting: {Level.HasDelayedCalls}",
    ]);

    /// <summary>On the way it notes cars that match without standing side by side in one colour.</summary>
    private void PlayUntilPass(Info.InfoController script, int pass)
    {
        var waiting = pass == 2 ? InfoBoard.Instance.GetComponentsInChildren<Car>(includeInactive: true).ToList() : [];
        for (var frame = 0; script.PassCount < pass; frame++)
        {
            Assert.True(frame < 600, $"{script} never comes to pass {pass}.\n{string.Join('\n', Errors)}");
            Step(Frame);
            var run = waiting.FindAll(static car => car.GetComponentInChildren<Animator>() is { StateName: "Matching" });
            if (run.Count > 0 && !IsRun(run))
                _faults.Add($"{script} matches {string.Join(' ', run.Select(static car => car.InfoCell))}");
            waiting.RemoveAll(run.Contains);
        }
    }

    private static bool IsRun(List<Car> cars)
    {
        var places = cars.ConvertAll(static car => car.transform.Position);
        var size = (places.Aggregate(Vector3.Max) - places.Aggregate(Vector3.Min)) / InfoBoard.Instance.CellSize;
        return cars.TrueForAll(car => car.Color == cars[0].Color) && places.Distinct().Count() == cars.Count
            && Math.Min(size.X, size.Y) < 0.01f && Math.Abs(size.X + size.Y - (cars.Count - 1)) < 0.01f;
    }

    /// <summary>What can be seen, but for the lamps and radars that never rest.</summary>
    private static string[] DescribeStage() =>
    [
        .. from entity in InfoBoard.Instance.GetComponentsInChildren<Entity>()
           from part in entity.GetComponentsInChildren<SpriteRenderer>()
           let size = Math.Abs(part.transform.LocalToWorld.M22)
           let picture = part.Sprite?.Name ?? ""
           where part.enabled && size > 0.1f && !_restless.Any(picture.Contains)
           select $"{entity.Type} {entity.Direction} at {entity.transform.Position:F2}, order {entity.SortingOrder}: "
               + $"{picture}, layer {part.SortingLayerId}, alpha {part.Color.A:F1}, swollen {size > 1}",
    ];

    private static string DescribeLevel()
    {
        var board = Nimbril.Board.Instance;
        return string.Join(' ',
        [
            .. board.GetCellJsons().Cast<string>(), Level.Score, Level.MoveController.Moves, TargetController.Instance!.CountText.Text,
            .. Enum.GetValues<EntityColor>().Select(color => (object)board.HasColor(color)), board.Cars.Count,
        ]);
    }

    private sealed class Vine : Info.InfoController
    {
        public int[] Columns { get; private set; } = [];

        protected override ActionX CreateAction()
        {
            Init(7, 7, InfoTextID.CollectPumpkin, EntityColor.Red);
            var tree = CreatePumpkinTree(3, 4, Direction.Left, 2);
            Columns = Array.ConvertAll([-1, 0, 1, 2], index => tree.GetTargetPumpkin(index)!.Cell.Column);
            return new ActionX();
        }
    }
}
