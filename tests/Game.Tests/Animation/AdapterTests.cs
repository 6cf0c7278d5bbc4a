/*
 * Checks the adapters that give colours, alphas, sorting and texts one interface whatever
 * component holds them. xunit constructs the class anew for each test, so each starts with an
 * empty root. A test hangs components on that root or on children, asks a static factory for an
 * adapter, changes a value through it and then reads the components themselves. Components have to
 * be in place before the factory is called, because an adapter is made for what is found at that
 * moment.
 */
using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class AdapterTests : GameTest
{
    private readonly GameObject _root;

    public AdapterTests() => _root = new GameObject("root");

    private SpriteRenderer AddSprite(float alpha)
    {
        var renderer = new GameObject("sprite", _root.transform).AddComponent<SpriteRenderer>();
        renderer.Color = Color.White.WithAlpha(alpha);
        return renderer;
    }

    [Fact]
    public void Every_part_fades_from_its_own_alpha_and_back()
    {
        SpriteRenderer[] sprites = [AddSprite(1), AddSprite(0.5f)];
        // The inactive sprite has to be found and faded like the active one.
        sprites[1].gameObject.SetActive(false);
        var adapter = ColorAdapter.Create(_root);
        // A factor multiplies each sprite's own alpha, so 1 and 0.5 become 0.5 and 0.25 and their
        // ratio stays.
        adapter.SetAlphaFactor(0.5f);
        Assert.Equal([0.5f, 0.25f], sprites.Select(sprite => sprite.Color.A));
        // At factor 0 both alphas are 0, so the reset can only bring back 1 and 0.5 from values
        // the adapter remembered.
        adapter.SetAlphaFactor(0);
        adapter.ResetAlpha();
        Assert.Equal([1, 0.5f], sprites.Select(sprite => sprite.Color.A));
    }

    [Fact]
    public void An_animated_alpha_is_scaled_as_it_is()
    {
        var sprite = AddSprite(0.2f);
        sprite.gameObject.AddComponent<Flags>().Set(FlagType.AlphaChangedByAnimation);
        var adapter = ColorAdapter.Create(_root, hasFlags: true);
        // The flag makes the factor apply to the alpha of the moment: 0.8 * 0.5 = 0.4. With the
        // alpha from creation it would be 0.2 * 0.5 = 0.1.
        sprite.Color = Color.White.WithAlpha(0.8f);
        adapter.SetAlphaFactor(0.5f);
        Assert.Equal(0.4f, sprite.Color.A);
    }

    [Theory]
    [InlineData(RendererType.All, typeof(ParticleSystemColorAdapter), typeof(ParticleSystemColorAdapter))]
    [InlineData(RendererType.Image, typeof(ImageColorAdapter), typeof(ImageColorAdapter))]
    [InlineData(RendererType.Renderer, typeof(RendererColorAdapter), typeof(RendererColorAdapter))]
    [InlineData(RendererType.SpriteRenderer, typeof(CompositeColorAdapter), typeof(RendererColorAdapter))]
    public void The_first_wanted_kind_counts(RendererType wanted, Type all, Type only)
    {
        _root.With<ParticleSystem>().With<Image>();
        Assert.IsType(all, ColorAdapter.Create(_root, wanted));
        Assert.IsType(only, ColorAdapter.CreateOnly(_root, wanted));
        // An object without any of these components still gets an adapter, so callers need no null
        // check here.
        Assert.IsType<DefaultColorAdapter>(ColorAdapter.CreateOnly(new GameObject(), wanted));
    }

    [Fact]
    public void A_material_is_copied_before_its_colour_changes()
    {
        var shared = new Material();
        // Both renderers hold the same material object, so writing into it directly would change
        // the other one too; its alpha must stay 1.
        var (one, other) = (_root.AddComponent<MeshRenderer>(), new GameObject().AddComponent<MeshRenderer>());
        (one.SharedMaterial, other.SharedMaterial) = (shared, shared);
        ColorAdapter.Create(_root).Alpha = 0.3f;
        Assert.Equal((0.3f, 1), (one.GetAlpha(), other.GetAlpha()));
    }

    [Fact]
    public void Particles_of_many_colours_all_take_the_new_one()
    {
        var particles = _root.AddComponent<ParticleSystem>();
        particles.StartColors = new Gradient([new(0, Color.White), new(1, Color.Black)], [new(0, 0.5f)]);
        // The new colour goes into each colour key while the key times 0 and 1 stay, and the
        // separate alpha key keeps its 0.5.
        ColorAdapter.Create(_root).Color = new Color(1, 0, 0);
        Assert.Equal([new ColorKey(0, new(1, 0, 0)), new ColorKey(1, new(1, 0, 0))], particles.StartColors.ColorKeys.ToArray());
        Assert.Equal(0.5f, particles.StartColors.Evaluate(1).A);
    }

    [Fact]
    public void Particles_of_many_colours_fade_in_them()
    {
        var particles = _root.AddComponent<ParticleSystem>();
        particles.StartColors = new Gradient([new(0, Color.White), new(1, Color.Black)], [new(0, 0.5f)]);
        var adapter = ColorAdapter.Create(_root);
        adapter.SetAlphaFactor(0.2f);
        // The second factor replaces the first: 0.5 * 0.4 = 0.2. Factors that piled up would give
        // 0.5 * 0.2 * 0.4 = 0.04.
        adapter.SetAlphaFactor(0.4f);
        Assert.Equal(Color.Black.WithAlpha(0.2f), particles.StartColors.Evaluate(1));
    }

    [Fact]
    public void A_block_is_lifted_with_its_distances_and_put_back()
    {
        var sprites = new[] { 5, 7, 9 }.Select(order =>
        {
            var sprite = AddSprite(1);
            sprite.SortingOrder = order;
            return sprite;
        }).ToArray();
        var block = SortingAdapter.Create([.. sprites.Select(sprite => new SortingAdapter(sprite))]);
        Assert.Equal(5, block.SortingOrder);
        block.Set(SortingLayer.Ui, 20);
        // The block answers with 5, and setting 30 shifts each member by the same amount, so the
        // distances of 2 survive: 5, 7, 9 become 30, 32, 34.
        block.SortingOrder = 30;
        Assert.Equal([30, 32, 34], sprites.Select(sprite => sprite.SortingOrder));
        // Reset goes back to the layer and order from before the first change, not to the 20 set
        // in between.
        block.Reset();
        Assert.Equal([(0, 5), (0, 7), (0, 9)], sprites.Select(sprite => (sprite.SortingLayerId, sprite.SortingOrder)));
    }

    [Fact]
    public void A_group_for_the_highlight_goes_with_it()
    {
        var group = _root.AddComponent<SortingGroup>();
        var adapter = new SortingAdapter(group, isRemoveWhenReset: true);
        adapter.Set(SortingLayer.Ui, 3);
        Assert.Equal(3, group.SortingOrder);
        // With isRemoveWhenReset the reset takes the component itself away rather than restoring
        // its order.
        adapter.Reset();
        Assert.False(group.Exists());
    }

    [Fact]
    public void Every_text_below_takes_the_same_words()
    {
        var label = GameObject.CreateRect("label", _root.transform).AddComponent<UiText>();
        Assert.IsType<UITextAdapter>(TextAdapter.Create(_root));
        var sign = new GameObject("sign", _root.transform).AddComponent<WorldText>();
        sign.gameObject.SetActive(false);
        // The adapter is created again because the sign was added after the first one; the
        // inactive sign must be reached too.
        TextAdapter.Create(_root).SetText(12);
        Assert.Equal(("12", "12"), (label.Text, sign.Text));
    }

    [Theory]
    [InlineData("one two three four", "one two\nthree\nfour")]
    [InlineData("one\ntwo three four", "one\ntwo\nthree\nfour")]
    [InlineData("one two", "one two")]
    [InlineData("unbreakable", "unbreakable")]
    public void Lines_break_where_the_label_wraps(string text, string expected)
    {
        var label = GameObject.CreateRect("label").AddComponent<UiText>();
        // Infinite width measures "one two" unwrapped, and one unit more makes it just fit. "two
        // three" is wider and breaks, while "unbreakable" has no space to break at and stays
        // whole.
        label.gameObject.Rect!.Size = new(label.GetPreferredSize("one two", float.PositiveInfinity).X + 1, 500);
        Assert.Equal(expected, label.GetTextWithLineEnding(text));
        // A label without any size has no width to wrap at, so the text comes back unchanged.
        Assert.Equal(text, GameObject.CreateRect("flat").With<UiText>(flat => flat.gameObject.Rect!.Size = default)
            .GetComponent<UiText>()!.GetTextWithLineEnding(text));
    }
}
