using System;
using System.Linq;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class GalleryTests : IDisposable
{
    private readonly HeadlessHost _host = new(new MemoryAssets()
        .Add("art/vehicles/car.svg", "<svg width=\"80\" height=\"80\"/>").Add("sounds/horn.sound", "noise band 1800 gain 0.12 decay 0.03"));

    private readonly Game _game;

    public GalleryTests() => _game = new Game(_host, new TypeCatalog(typeof(GalleryScene).Assembly, typeof(GalleryTests).Assembly));

    [Fact]
    public void Everything_is_listed_and_a_template_is_shown_alone_with_its_clips()
    {
        _game.Scenes.Load(GalleryScene.Name);
        _host.Run(_game, 0.1);
        foreach (var name in (string[])["Sounds", "horn", "Drawings", "vehicles/car", "Back", "Templates", "Toys/Top", "spin"])
            Click(name);
        _host.Run(_game, 0.5);

        Assert.Equal(45, Find<Animator>("Top").transform.LocalAngle, 5f);
        Assert.DoesNotContain(_game.LogLines, line => line.Level >= LogLevel.Warning);
    }

    private void Click(string name)
    {
        Assert.True(Find<Button>(name).Click());
        _host.Run(_game, 0.1);
    }

    private T Find<T>(string name) where T : Component
        => Assert.Single(_game.Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<T>()), found => found.Name == name);

    public void Dispose() => _game.Dispose();

    [Template("Toys/Top")]
    private sealed class TopTemplate : Template
    {
        public override void Build(GameObject root) => root.With<Animator>(animator => animator.Clips.AddRange(
            [new Clip("rest"), new Clip("spin") { { "", ClipProperty.Angle, "0:0 0.4:45" } }]));
    }
}
