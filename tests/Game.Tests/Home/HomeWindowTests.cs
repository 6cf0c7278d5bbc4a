using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Home;

/// <summary>The home screen in a wide window, and while the player changes the window.</summary>
public sealed class HomeWindowTests : FlowTest
{
    private static readonly (int, int) _upright = (720, 1280), _wide = (1280, 720);

    /// <summary>Also on a monitor of 4:3. The road swings from one side to the other, so the whole strip counts.</summary>
    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1600, 900)]
    [InlineData(1920, 1080)]
    public void In_a_wide_window_nothing_covers_the_levels_of_the_road(int width, int height)
    {
        GamePrefs.AdventureUnlocked = true;
        Open((width, height));
        var levels = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<ILevelSaga>())
            .SelectMany(static level => new[] { -0.45f, 0.45f }.Select(edge => level.ItemTransform.Position + new Vector3(edge, 0, 0)))
            .Select(static edge => ToWindow(edge).X).ToArray();
        string[] parts = ["Avatar", "Lives", "Coins", "Tickets", "Tabs", "PlayButton", .. Icons.Select(static icon => icon.Name)];
        Assert.True(parts.Length > 16);
        foreach (var part in parts.SelectMany(static name => Find(HomePanel.gameObject, name).GetComponentsInChildren<Image>())
            .Select(static image => image.gameObject.Rect!))
        {
            var (left, right) = (ToWindow(part.ToWorld(new Vector3(part.Rect.XMin, 0, 0))).X,
                ToWindow(part.ToWorld(new Vector3(part.Rect.XMax, 0, 0))).X);
            Assert.True(right < levels.Min() || left > levels.Max(), $"{part.gameObject.FullName} reaches from {left} to {right}");
        }
    }

    /// <summary>More than there ever are at once.</summary>
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1366, 768)]
    public void All_icons_at_once_have_room(int width, int height)
    {
        Open((width, height));
        foreach (var icon in HomePanel.gameObject.GetComponentsInChildren<BaseIconSaga>(includeInactive: true))
            icon.gameObject.SetActive(true);
        Host.Run(Game, 0.1);
        Assert.True(Icons.Length > 20);
        string[] others = ["Avatar", "Lives", "Coins", "Tabs", "PlayButton"];
        var places = others.ToDictionary(static name => name, static name => GetPlace(Find(HomePanel.gameObject, name)));
        foreach (var icon in Icons)
            places.Add(icon.Name, GetPlace(Find(icon, "Button")));
        foreach (var (name, place) in places)
        {
            Assert.True(place is { XMin: >= 0, YMin: >= 0 } && place.XMax <= width && place.YMax <= height, $"{name} is cut: {place}");
            Assert.Equal([name], places.Keys.Where(other => places[other].Overlaps(place)).ToArray());
        }

        static Rect GetPlace(GameObject part)
        {
            var rect = part.Rect!;
            var corner = ToWindow(rect.ToWorld(new Vector3(rect.Rect.XMin, rect.Rect.YMin, 0)));
            var opposite = ToWindow(rect.ToWorld(new Vector3(rect.Rect.XMax, rect.Rect.YMax, 0)));
            return new Rect(Vector2.Min(corner, opposite), Vector2.Abs(opposite - corner));
        }
    }

    [Fact]
    public void In_a_wide_window_each_icon_has_its_name_beside_it()
    {
        Open(_wide);
        var names = Icons.Select(static icon => Find(icon, "Title").GetComponentInChildren<UiText>()!.Text).ToArray();
        Assert.Empty(Icons.Where((_, index) => names[index].Length < 4).Select(static icon => icon.Name));
        Assert.Equal(names.Length, names.Distinct().Count());
        Host.Size = _upright;
        Host.Run(Game, 0.1);
        Assert.All(Icons, static icon => Assert.Null(FindOrNull(icon, "Title")));
        Host.Size = _wide;
        Host.Run(Game, 0.1);
        Tap(Find(Find(HomePanel.gameObject, nameof(IconLuckyCard)), "Title"));
        UntilPopup<ILuckyCard>();
    }

    /// <summary>Everything stands where it would, had the window always been like this.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_goes_to_its_place_at_once(bool isWide)
    {
        var (old, changed) = isWide ? (_upright, _wide) : (_wide, _upright);
        // The first visit brings news.
        Walk(changed, changed);
        var expected = Walk(changed, changed);
        var seen = Walk(old, changed);
        Assert.True(expected.Count > 100);
        Assert.Equal(expected.Keys, seen.Keys);
        Assert.Empty(expected.Keys.Where(part => Vector2.Distance(expected[part], seen[part]) > 3)
            .Select(part => $"{part} is at {seen[part]}, not at {expected[part]}"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_flies_to_a_counter_or_an_icon_arrives_there(bool isWide)
    {
        Open(isWide ? _upright : _wide);
        var hasLanded = false;
        var target = Find(Find(HomePanel.gameObject, "Coins"), "Icon").transform;
        CollectItemRewards.Fly(new ItemData(ItemType.Coin, 1), default, () => hasLanded = true);
        var coin = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<MovingItemReward>()).First();
        Host.Run(Game, 0.55);
        Host.Size = isWide ? _wide : _upright;
        var distance = float.MaxValue;
        Until(() =>
        {
            distance = hasLanded ? distance : Vector3.Distance(coin.transform.Position, target.Position);
            return hasLanded;
        }, "the coin");
        Assert.Equal(0, distance, 0.1f);
    }

    [Fact]
    public void An_old_picture_that_fades_goes_at_once()
    {
        Open(_upright);
        var cover = TransitionManager.Instance.GetComponent<Camera>()!;
        TransitionManager.CrossFade();
        Host.Run(Game, 0.05);
        Assert.True(cover.enabled);
        Host.Size = _wide;
        Host.Run(Game, 0.05);
        Assert.False(cover.enabled);
    }

    private static GameObject[] Icons
        => [.. HomePanel.gameObject.GetComponentsInChildren<BaseIconSaga>().Select(static icon => icon.gameObject)];

    private void Open((int, int) size, int level = 285)
    {
        Host.Size = size;
        GamePrefs.JumpToLevel(level);
        GoHome(level);
        SettleHome();
        Host.Run(Game, 1);
    }

    /// <summary>Over the map, a lesson, the pages and an event. The window is the old one until something is to be seen.</summary>
    private SortedDictionary<string, Vector2> Walk((int, int) old, (int, int) changed)
    {
        var places = new SortedDictionary<string, Vector2>(StringComparer.Ordinal);
        Open(old, level: 60);
        Look("map");
        PanelHelper.ShowNoticeMessage(TextID.Garage_Desc);
        Host.Run(Game, 0.5);
        Look("notice");
        var isOver = false;
        PanelHelper.ShowTutorial(TutorialStepID.ButtonStarChest, TextID.Tutorial_Star_Chest, () => isOver = true, isLeft: false, 0);
        Host.Run(Game, 1);
        Look("lesson");
        Tap(Find(PanelHelper.GetDialogue()!.gameObject, "TutorialButton"));
        Until(() => isOver, "the end of the lesson");
        SettleHome();
        foreach (var page in (string[])["ShopIAPTab", "SettingTab", "SelectLevelTab"])
        {
            TapHome(page);
            Host.Run(Game, 1);
            Look(page);
        }
        isOver = false;
        Spotlight.Show(Find(HomePanel.gameObject, "PlayButton"), () => isOver = true);
        Host.Run(Game, 1);
        Look("spotlight");
        TapAt(TutorialHelper.Hand.transform.Position);
        Until(() => isOver, "the tap on the lit button");
        GamePrefs.RushUnlocked = true;
        PanelHelper.ShowChallengePopup(null);
        UntilPopup<IPopupChallenge>();
        Host.Run(Game, 1);
        Look("rush");
        return places;

        void Look(string moment)
        {
            Host.Size = changed;
            Host.Run(Game, 0.05);
            foreach (var part in Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<Graphic>()))
            {
                var rect = part.gameObject.Rect!;
                places[$"{moment} {part.gameObject.FullName}"] = ToWindow(rect.ToWorld(new Vector3(rect.Rect.Center, 0)));
            }
            Host.Size = old;
            Host.Run(Game, 0.05);
        }
    }

    private static Vector2 ToWindow(Vector3 place) => Camera.Main!.WorldToScreen(place);
}
