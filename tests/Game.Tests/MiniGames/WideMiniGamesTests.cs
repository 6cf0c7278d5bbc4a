using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>Each mini game, with its lesson if it has one, in windows that are wider than high.</summary>
public sealed class WideMiniGamesTests() : GameTest(withShippedAssets: true)
{
    private static readonly (int, int) _upright = (720, 1280), _wide = (1280, 720);

    public static TheoryData<string, LevelType> Games => new()
    {
        { Scenes.MatchThree, LevelType.Saga }, { Scenes.ParkingJam, LevelType.Saga }, { Scenes.UnblockCar, LevelType.Saga },
        { Scenes.MainGame, LevelType.BrainOut }, { Scenes.MainGame, LevelType.PlantsZombies },
    };

    [Theory]
    [MemberData(nameof(Games))]
    public void Everything_goes_to_its_place_as_soon_as_the_window_changes(string scene, LevelType type)
    {
        // Popups that are made only once draw random numbers then.
        Open(scene, type, _upright);
        foreach (var (old, changed) in new[] { (_upright, _wide), (_wide, _upright) })
        {
            Open(scene, type, changed);
            var expected = FindPlaces(changed);
            Open(scene, type, old);
            var seen = FindPlaces(changed);
            Assert.Equal(expected.Keys, seen.Keys);
            Assert.Empty(expected.Keys.Where(part => Vector2.Distance(expected[part], seen[part]) > 3)
                .Select(part => $"{part} is at {seen[part]}, not at {expected[part]}"));
        }
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void The_board_fills_a_wide_window_and_nothing_covers_it(string scene, LevelType type)
    {
        foreach (var (width, height) in new[] { (1280, 720), (1600, 900), (1920, 1200) })
        {
            Open(scene, type, (width, height));
            var board = ToWindow(FindParts<WideArea>().Last().Area!.Value);
            Assert.InRange(board.Height / height, 0.8f, 1);
            Assert.Equal(height / 2f, board.Center.Y, 2f);
            Assert.DoesNotContain(FindParts<Image>(), image => (image.GetComponentInParent<ControlGroup>().Exists()
                || image.GetComponentInParent<TutorialPopup>().Exists() || image.GetComponentInParent<MatchThree.TutorialPopup>().Exists())
                && ToWindow(image).Overlaps(board));
        }
    }

    [Fact]
    public void Five_goals_of_a_match_three_level_stand_in_a_wide_window()
    {
        Open(Scenes.MatchThree, LevelType.Saga, _wide);
        var match = MatchThree.GameManager.Instance!;

        match.LoadLevel(MatchThree.LevelSketch.Read(". . .", "Red 9, Green 9, Blue 9, Yellow 9, Purple 9", 9, MatchThree.Difficulity.easy));

        Assert.All(match.Targets.GetComponentsInChildren<Image>(), image => Assert.InRange(ToWindow(image).Center.Y, 0, 720));
    }

    private void Open(string scene, LevelType type, (int, int) size)
    {
        Host.Size = size;
        (ParkingJamController.ShowedHowToPlay, ParkingJamTutorial.PlayedTutorialLevel1) = (true, false);
        MainGame.LevelType = type;
        Chance.Seed(1);
        Game.Scenes.Load(scene);
        Host.Run(Game, 6);
    }

    private IEnumerable<T> FindParts<T>() where T : class
        => Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<T>());

    private SortedDictionary<string, Vector2> FindPlaces((int, int) size)
    {
        Host.Size = size;
        Host.Run(Game, 0.05);
        var places = new SortedDictionary<string, Vector2>(StringComparer.Ordinal);
        foreach (var part in FindParts<Graphic>())
            places[$"{places.Count:000} {part.gameObject.FullName}"] = ToWindow(part).Center;
        foreach (var part in FindParts<SpriteRenderer>().Where(static part => !IsLamp(part.gameObject)))
            places[$"{places.Count:000} {part.gameObject.FullName}"] = Camera.Main!.WorldToScreen(part.transform.Position);
        Assert.True(places.Count > 50);
        return places;
    }

    /// <summary>It flashes now and then, and is hidden in between.</summary>
    private static bool IsLamp(GameObject part) => part.FullName.Contains("/Lamp", StringComparison.Ordinal);

    private static Rect ToWindow(Graphic part) => ToWindow(part.gameObject.Rect!.Rect.Transform(part.transform.LocalToWorld));

    private static Rect ToWindow(Rect area)
    {
        var low = Camera.Main!.WorldToScreen(new Vector3(area.Position, 0));
        return new Rect(low, Camera.Main.WorldToScreen(new Vector3(area.Position + area.Size, 0)) - low);
    }
}
