using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>What stands around the board, as the player sees it.</summary>
public sealed class LevelControlsTests : GameTest
{
    public LevelControlsTests()
        : base(withShippedAssets: true) => Play();

    private static MainGame Level => MainGame.Instance;

    private void Play()
    {
        Game.Scenes.Load(Scenes.MainGame);
        Step();
        for (var frame = 0; !(MainGame.Active && Level.Interactable); frame++)
        {
            Assert.True(frame < 3000, "No turn has begun.");
            Step();
        }
    }

    private void Wait(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 1 / 60.0)
            Step();
    }

    private GameObject Find(string name)
        => Game.Scenes.Active.Roots.First(static root => root.Name == "Controls")
            .GetComponentsInChildren<Transform>(includeInactive: true).First(part => part.Name == name).gameObject;

    [Fact]
    public void A_star_is_reached_exactly_with_its_score()
    {
        var level = Level.LevelData;
        (level.Score1, level.Score2, level.Score3) = (1000, 1500, 1600);
        var empty = Find("Star3").GetComponent<Image>()!.Sprite;
        Level.AddScore(1499, default, null, isSmall: true, deltaSortingOrder: 0);
        Wait(3);
        Assert.Equal("1 499", Find("Score").GetComponentInChildren<UiText>()!.Text);
        Assert.Equal([false, true, true], Stars());
        Level.AddScore(1, default, null, isSmall: true, deltaSortingOrder: 0);
        Wait(1);
        Assert.Equal([false, false, true], Stars());

        bool[] Stars() => [.. new[] { "Star1", "Star2", "Star3" }.Select(name => Find(name).GetComponent<Image>()!.Sprite == empty)];
    }

    [Fact]
    public void A_car_that_makes_room_for_a_booster_waits_in_front()
    {
        GamePrefs.Jokers = 1;
        var waiting = Level.MoveController.Car.Sprite;
        var next = Cars()[0];
        Level.OnBoosterClicked(BoosterType.Joker);
        Step();
        Assert.Equal([waiting, next], Cars());
        Level.OnBoosterClicked(BoosterType.Joker);
        Assert.Equal(waiting, Level.MoveController.Car.Sprite);
        Assert.Equal(next, Cars()[0]);

        Sprite?[] Cars()
            => [.. Find("Next").GetComponentsInChildren<Image>().Where(static car => car.gameObject.Name == "Car")
                .Select(static car => car.Sprite)];
    }

    [Fact]
    public void Boosters_to_come_stand_locked_beside_the_first_one()
    {
        Assert.Equal((false, false), (Find("JokerButton").ActiveSelf, Find("ClownLocked").ActiveSelf));
        GamePrefs.JokerUnlocked = true;
        Play();
        Assert.Equal((true, false), (Find("JokerButton").ActiveSelf, Find("JokerLocked").ActiveSelf));
        Assert.Equal((false, true), (Find("ClownButton").ActiveSelf, Find("ClownLocked").ActiveSelf));
    }

    [Fact]
    public void The_garage_stands_there_once_it_is_open()
    {
        Assert.False(GarageController.Instance!.gameObject.ActiveSelf);
        GamePrefs.GarageUnlocked = true;
        Play();
        Assert.True(GarageController.Instance!.gameObject.ActiveSelf);
    }

    [Fact]
    public void The_garage_gives_each_special_car_as_often_as_the_level_says()
    {
        var garage = GarageController.Instance!;
        garage.Construct(1, [2, 1, 0]);
        for (var round = 0; round < 10; round++)
            Assert.Equal([Nimbril.CarType.Joker, Nimbril.CarType.Joker, Nimbril.CarType.Clown], new[] { Take(), Take(), Take() }.Order());

        Nimbril.CarType Take()
        {
            garage.AddMana(1);
            Assert.True(garage.TryTakeSpecialCar(out var car));
            return car;
        }
    }

    [Fact]
    public void In_a_wide_window_the_stars_keep_to_their_column_and_the_videos_stand_beside_the_garage()
    {
        Host.Size = (1600, 900);
        Step();
        Assert.True(GetEdges("Star3").Right <= GetEdges("Status").Right + 0.001f);
        var (left, right) = GetEdges("Garage");
        var videos = Find("Videos").transform;
        Assert.True(GetEdges(videos.GetChild(0).Name).Right < left && right < GetEdges(videos.GetChild(1).Name).Left);
    }

    [Theory]
    [InlineData(1228, 691, 1)]
    [InlineData(1920, 1200, 0.8f)]
    [InlineData(1100, 1000, 0.5f)]
    public void In_a_wide_window_the_controls_use_the_room_beside_the_widest_board(int width, int height, float leastCar)
    {
        Host.Size = (width, height);
        Step();
        var board = Nimbril.Board.Instance;
        var area = board.GetComponent<WideArea>()!.Area!.Value;
        Assert.True(GetEdges("Status").Right < area.XMin && area.XMax < GetEdges("Boosters").Left);
        var (left, right) = GetEdges("Car");
        Assert.InRange((right - left) / board.CellSize, leastCar, 1.2f);
    }

    private (float Left, float Right) GetEdges(string name)
    {
        var corners = new Vector3[4];
        Find(name).Rect!.GetWorldCorners(corners);
        return (corners[0].X, corners[2].X);
    }

    [Fact]
    public void A_level_in_which_nothing_happens_allocates_nothing()
    {
        Level.Interactable = false;
        Wait(5);
        Assert.Equal(0, CountAllocated(1));
    }
}
