using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Board;

/// <summary>What objects do apart from turns: idling, and playing in a demonstration.</summary>
public class ObjectLifeTests : BoardObjectTest
{
    /// <summary>There are so many cars that some of them stir for the first time.</summary>
    [Fact]
    public void Idle_frames_allocate_nothing()
    {
        Load("""
            Helipad     .              r>,Virus Smog
            .           .              Fog      Fog
            IceShooter  Conveyor_2_2_1 .        TrafficLight
            StreetLight .              .        ParkLight
            gv          rv             gv       rv
            r^          g^             r^       g^
            #           #              #        >
            """, TargetType.HelpHelicopter, targetCount: 2);
        Pass(2);
        Host.Run(Game, 20);
        Assert.Equal(0, CountAllocated(60));
    }

    /// <summary>Twice, as a demonstration repeats itself.</summary>
    [Fact]
    public void In_a_demonstration_they_tell_the_level_nothing_and_can_begin_again()
    {
        Load(". >");
        var stage = new GameObject("Demonstration").With<Info>().AddComponent<Stage>();
        stage.gameObject.With<InfoBoard>();
        var sculpture = stage.CreateSculpture(0, 0, isVertical: false, isInfo: true);
        var brick = stage.CreateSculptureBrick(0, 0);
        brick.Construct(sculpture, isInfo: true);
        var tree = stage.CreatePumpkinTree(2, 0, Direction.Right, 1, isInfo: true);
        var pumpkin = stage.CreateEntity<Pumpkin>(EntityFactory.Instance!.Pumpkin, 2, 1);
        pumpkin.Construct(tree, 1, Direction.Right, isInfo: true);
        var car = stage.CreateMiniCooper(3, 1, isInfo: true);
        var (door, tire) = (stage.CreateMiniCooperDoor(3, 0), stage.CreateMiniCooperTire(3, 2));
        car.SetParts(door, tire);
        var barrier = stage.CreateBarrierController(0, 3, Direction.Down, 2);
        stage.CreateSmog(3, 3, isInfo: true);
        var (vine, arm) = (tree.VineSize, barrier.GetComponentInChildren<SpriteRenderer>()!);
        var closed = arm.Size;
        var show = stage.AddAction(Sequence.Create(brick.CreateDamagedAction(), barrier.Open(out _))).SetFinishType(FinishType.None);
        for (var pass = 0; pass < 2; pass++)
        {
            tree.InfoReset(1, vine, [pumpkin]);
            car.InfoResetLevel();
            barrier.ResetSize();
            brick.Show();
            Assert.Equal((vine, closed), (tree.VineSize, arm.Size));
            show.Replay();
            foreach (var part in (TargetPart[])[tire, door])
            {
                part.gameObject.SetActive(true);
                Wait(part.InfoOnDamaged());
                Assert.Equal(part == tire ? "Level2_2" : "Level3", car.GetComponent<Animator>()!.StateName);
            }
            Wait(tree.InfoOnDamaged(DamageType.MatchingAdjacent));
            Assert.True(brick.Hiding && tree.Length == 0 && arm.Size.Y < closed.Y / 2 && !pumpkin.IsAnchored);
        }
        Assert.Equal(0, MainGame.Score);
        Assert.DoesNotContain([EntityType.Sculpture, EntityType.Smog], Entity.HasStatic);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("ParkLight . . . . >")]
    [InlineData("PumpkinTree_3_3 . . . . >")]
    [InlineData("TrafficConeTray_3_1 . . . . >")]
    [InlineData("LockingBarrier_3_4 r^ g^ r^ . >")]
    public void An_object_of_several_pictures_is_lifted_whole_for_a_lesson_and_put_back(string board)
    {
        Load(board);
        Wait(3);
        var before = CountLifted();
        MainGame.HighlightCells([new Point(0, 0)]);
        Step();
        Assert.True(CountLifted() > before + 1);
        MainGame.UnhighlightAll();
        Step();
        Assert.Equal(before, CountLifted());

        int CountLifted() => Board.GetComponentsInChildren<SpriteRenderer>().Count(static part => GetLayer(part) == SortingLayers.UIID);

        // The outermost group decides.
        static int GetLayer(SpriteRenderer part)
        {
            var layer = part.SortingLayerId;
            for (var at = part.transform; at is not null; at = at.Parent)
                layer = at.GetComponent<SortingGroup>()?.SortingLayerId ?? layer;
            return layer;
        }
    }

    /// <summary>Four by four cells of a demonstration.</summary>
    private sealed class Stage : BaseBoard<InfoCell>
    {
        public Stage()
        {
            (_rows, _columns, _cells) = (4, 4, new InfoCell[4, 4]);
            for (var i = 0; i < 16; i++)
                _cells[i / 4, i % 4] = new InfoCell(i / 4, i % 4, new Vector3(i % 4, -(i / 4), 0) * _cellSize);
        }
    }
}
