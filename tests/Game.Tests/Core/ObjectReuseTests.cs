/*
 * Tests the helpers that reuse objects and components instead of making new ones, and a few that
 * act on whatever an object happens to have. The list tests start with some cells, ask for a
 * number of them, and check which were reused, added or hidden. The component tests pass a ref
 * variable as the cache and look at what it gives back after the object has changed.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Xunit;
using Ui = Pellwright.Helper;

namespace Game.Tests.Core;

public sealed class ObjectReuseTests : GameTest
{
    private readonly GameObject _template;

    public ObjectReuseTests() => _template = Prototype.Create("cell", root => root.With<SpriteRenderer>());

    [Fact]
    public void A_hidden_object_is_used_before_a_new_one_is_made()
    {
        var parent = new GameObject("list").transform;
        List<GameObject> cells = [_template.Copy(), _template.Copy()];
        cells[1].SetActive(false);
        // The inactive cell is the free one: it is switched on and put under the parent. With both
        // cells active, the next call has to copy the template and append the copy.
        Assert.Same(cells[1], Ui.GetFreeGameObject(cells, () => _template, parent));
        Assert.Equal((true, parent), (cells[1].ActiveSelf, cells[1].transform.Parent));
        var made = Ui.GetFreeGameObject(cells, () => _template, parent);
        Assert.Equal((3, made), (cells.Count, cells[^1]));
        // All three cells are in use and there is no template to copy, so the result is null.
        Assert.Null(Ui.GetFreeGameObject(cells, null));
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(2, 4)]
    [InlineData(6, 6)]
    public void A_list_gets_exactly_its_items(int wanted, int left)
    {
        // Four cells exist at the start. Asking for 2 keeps all four and hides two, and asking for
        // 6 adds two. The list never shrinks, so hidden cells remain for later use.
        var cells = Enumerable.Range(0, 4).Select(_ => _template.Copy()).ToList();
        var given = new List<SpriteRenderer?>();
        Ui.CacheFromList<SpriteRenderer>(wanted, cells, _template, null, (index, renderer) =>
        {
            Assert.Equal(given.Count, index);
            given.Add(renderer);
        });
        Assert.Equal(cells.Take(wanted).Select(cell => cell.GetComponent<SpriteRenderer>()), given);
        Assert.Equal((left, wanted), (cells.Count, cells.Count(cell => cell.ActiveSelf)));
    }

    [Fact]
    public void A_row_grows_with_what_it_shows_and_hides_the_rest()
    {
        var row = new GameObject("row");
        var cell = row.Child("cell", static cell => cell.With<Switch>());
        var cells = new List<Switch>();
        Utilities.CacheFromList(3, cells, cell, static (_, item) => item.SetActive(true));
        Assert.False(cell.ActiveSelf);
        Assert.Equal(["cell0", "cell1", "cell2"], cells.Select(item => item.Name));
        Utilities.CacheFromList(1, cells, cell, static (_, item) => item.SetActive(true));
        Assert.Equal([true, false, false], cells.Select(item => item.activeSelf));
        // The children are the hidden template and its three copies, so the second, smaller
        // request made and removed nothing.
        Assert.Equal(4, row.transform.ChildCount);
    }

    private sealed class Switch : Pellwright.SetActivableObject;

    [Fact]
    public void A_cache_of_components_stays_empty_until_there_is_one()
    {
        var go = new GameObject();
        List<Camera>? cameras = null, added = null;
        // Without a match GetComponents gives null and AddComponents an empty list. The miss is
        // not remembered: the same variable finds the camera once it is added, and the null object
        // is passed over.
        Assert.Null(Ui.GetComponents(ref cameras, [go, null]));
        Assert.Empty(Ui.AddComponents(ref added, [go, null]));
        var camera = go.AddComponent<Camera>();
        Assert.Equal([camera], Ui.GetComponents(ref cameras, [go, null]));
        Camera? one = null;
        Ui.GetComponent(ref one, go);
        camera.Destroy();
        // GetComponent returns the cached camera even after it was destroyed, whereas GetOrAdd
        // notices and makes another one.
        Assert.Same(camera, Ui.GetComponent(ref one, go));
        Assert.NotSame(camera, Ui.GetOrAdd(ref one, go));
    }

    [Fact]
    public void A_fade_of_nothing_ends_at_once()
    {
        var calls = 0;
        // No frame is stepped, so both callbacks must run inside the calls: one has no object, the
        // other an object with nothing to fade.
        Ui.FadeOut(null, callback: () => calls++);
        Ui.FadeIn(new GameObject(), callback: () => calls++);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_picture_is_set_through_what_the_object_has()
    {
        var sprite = Nimbril.Helper.CreateMaskSprite();
        var go = GameObject.CreateRect("picture");
        var image = go.AddComponent<Image>();
        bool? wasSet = null;
        // With a callback, the call reports false and leaves the Image without a sprite. The call
        // without one sets it, and a null sprite afterwards does not clear it.
        Ui.SetSprite(go, sprite, success => wasSet = success);
        Assert.Equal((false, null), (wasSet, image.Sprite));
        Ui.SetSprite(go, sprite);
        Ui.SetSprite(go, null);
        Assert.Same(sprite, image.Sprite);
    }
}
