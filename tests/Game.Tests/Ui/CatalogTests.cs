using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class CatalogTests() : GameTest(withShippedAssets: true)
{
    [Fact]
    public void A_hidden_part_is_used_again_until_the_scene_goes()
    {
        Game.Scenes.Load("Bench");
        Step();
        var parent = new GameObject("Parent").transform;
        var first = PrefabFactory.GetGameObject("Toy", "Bell", parent)!;
        var second = PrefabFactory.GetGameObject("Toy", "Bell", parent)!;
        Assert.NotSame(first, second);
        first.SetActive(false);
        Assert.Same(first, PrefabFactory.GetGameObject("Toy", "Bell", null));
        Assert.True(first.ActiveSelf);
        second.SetActive(false);

        Game.Scenes.Load("Bench");
        Step();
        Assert.NotSame(second, PrefabFactory.GetGameObject("Toy", "Bell", null));
        Assert.Null(PrefabFactory.GetGameObject("Toy", "Drum", null));
    }

    [Fact]
    public void Pictures_are_found_by_group_and_name_or_the_nearest_number()
    {
        Assert.Equal("icons/icon-music-off", SpriteStorage.GetSprite(GroupSpriteName.IconMusic, 99)?.Name);
        Assert.Equal("icons/icon-music-on", SpriteStorage.GetSprite(GroupSpriteName.IconMusic, "On")?.Name);
        Assert.Null(SpriteStorage.GetSprite(GroupSpriteName.Non, 0));
        Assert.True(SpriteStorage.GetSprite("IconMusic", "Loud", out var loud));
        Assert.False(SpriteStorage.GetSprite("IconSmell", "On", out _));
        Assert.Null(loud);
        Assert.DoesNotContain(Game.LogLines, line => line.Level >= LogLevel.Warning);
    }

    [Template("Parts/Toy/Bell")]
    private sealed class Bell : Template
    {
        public override void Build(GameObject root) { }
    }

    [Scene("Bench")]
    private sealed class Bench : SceneBuilder
    {
        public override void Build() => _ = new GameObject("Bench");
    }
}
