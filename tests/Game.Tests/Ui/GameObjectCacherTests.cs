using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class GameObjectCacherTests : GameTest
{
    private readonly GameObjectCacher _cacher;
    private readonly Map _map;

    public GameObjectCacherTests()
    {
        _map = new GameObject("Map").AddComponent<Map>();
        var view = new GameObject("View");
        _cacher = view.AddComponent<GameObjectCacher>();
        _cacher.Pools = [view.Child("Other"), view.Child("Button", static button => button.With<Image>()).Hidden()];
        _cacher.SetLimit(-5, 5);
    }

    private string Shown(params float[] heights)
        => string.Concat(heights.Select(height => _cacher.GetGameObject(_map.Id, Place(height)) is { ActiveSelf: true } ? "x" : "-"));

    private static Vector3 Place(float height) => new(0, height, 0);

    [Fact]
    public void Only_places_in_view_have_an_object_and_objects_are_used_again()
    {
        float[] heights = [-6, -5, 6, 6.01f, 20];
        _cacher.AddPositions<Image>(_map, [.. heights.Select(Place)], topOffset: 1, bottomOffset: 0);
        Assert.Equal("-xx--", Shown(heights));
        var first = _cacher.GetGameObject(_map.Id, Place(-5));

        _map.Offset = -15;
        _cacher.OnUpdate();
        Assert.Equal("----x", Shown(heights));
        Assert.Same(first, _cacher.GetGameObject(_map.Id, Place(20)));
        Assert.Equal(3, _map.Filled.Count);
        Assert.Equal(2, _map.Filled.Distinct().Count());
    }

    [Fact]
    public void Of_equal_places_the_newest_is_removed()
    {
        _cacher.AddPositions<Image>(_map, [Place(1), Place(1), Place(2)], 0, 0);
        _cacher.RemovePosition(_map.Id, Place(1));
        Assert.Equal([true, false, true], _map.Filled.Select(static item => item.ActiveSelf));
        Assert.Same(_map.Filled[0], _cacher.GetGameObject(_map.Id, Place(1)));
        _cacher.RemovePositions(_map.Id);
        Assert.DoesNotContain(_map.Filled, static item => item.ActiveSelf);
    }

    [Fact]
    public void What_no_template_serves_gets_nothing()
    {
        _cacher.AddPosition<UiText>(_map, Place(0), 0, 0);
        _cacher.OnUpdate();
        Assert.Null(_cacher.GetGameObject(_map.Id, Place(0)));
    }

    private sealed class Map : Component, ICacheSender
    {
        public float Offset { get; set; }

        public List<GameObject> Filled { get; } = [];

        public Vector2 ToWorldPosition(Vector2 localPosition) => localPosition + new Vector2(0, Offset);

        public void SetGameObject(GameObject gameObjectCache, Vector2 localPosition) => Filled.Add(gameObjectCache);
    }
}
