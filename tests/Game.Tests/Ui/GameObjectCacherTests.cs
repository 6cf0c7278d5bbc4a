using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class GameObjectCacherTests : GameTest
{
    private readonly GameObjectCacher cacher;
    private readonly Map map;

    public GameObjectCacherTests()
    {
        map = new GameObject("Map").AddComponent<Map>();
        var view = new GameObject("View");
        cacher = view.AddComponent<GameObjectCacher>();
        cacher.Pools = [view.Child("Other"), view.Child("Button", static button => button.With<Image>()).Hidden()];
        cacher.SetLimit(-5, 5);
    }

    private string Shown(params float[] heights)
        => string.Concat(heights.Select(height => cacher.GetGameObject(map.Id, Place(height)) is { ActiveSelf: true } ? "x" : "-"));

    private static Vector3 Place(float height) => new(0, height, 0);

    [Fact]
    public void Only_places_in_view_have_an_object_and_objects_are_used_again()
    {
        float[] heights = [-6, -5, 6, 6.01f, 20];
        cacher.AddPositions<Image>(map, [.. heights.Select(Place)], topOffset: 1, bottomOffset: 0);
        Assert.Equal("-xx--", Shown(heights));
        var first = cacher.GetGameObject(map.Id, Place(-5));

        map.Offset = -15;
        cacher.OnUpdate();
        Assert.Equal("----x", Shown(heights));
        Assert.Same(first, cacher.GetGameObject(map.Id, Place(20)));
        Assert.Equal(3, map.Filled.Count);
        Assert.Equal(2, map.Filled.Distinct().Count());
    }

    [Fact]
    public void Of_equal_places_the_newest_is_removed()
    {
        cacher.AddPositions<Image>(map, [Place(1), Place(1), Place(2)], 0, 0);
        cacher.RemovePosition(map.Id, Place(1));
        Assert.Equal([true, false, true], map.Filled.Select(static item => item.ActiveSelf));
        Assert.Same(map.Filled[0], cacher.GetGameObject(map.Id, Place(1)));
        cacher.RemovePositions(map.Id);
        Assert.DoesNotContain(map.Filled, static item => item.ActiveSelf);
    }

    [Fact]
    public void What_no_template_serves_gets_nothing()
    {
        cacher.AddPosition<UiText>(map, Place(0), 0, 0);
        cacher.OnUpdate();
        Assert.Null(cacher.GetGameObject(map.Id, Place(0)));
    }

    private sealed class Map : Component, ICacheSender
    {
        public float Offset { get; set; }

        public List<GameObject> Filled { get; } = [];

        public Vector2 ToWorldPosition(Vector2 localPosition) => localPosition + new Vector2(0, Offset);

        public void SetGameObject(GameObject gameObjectCache, Vector2 localPosition) => Filled.Add(gameObjectCache);
    }
}
