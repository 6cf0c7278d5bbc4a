using System;
using System.Reflection;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Startup;

public sealed class FirstPictureTests
{
    [Fact]
    public void The_loading_scene_is_shown_without_the_search_through_all_types()
    {
        var host = new HeadlessHost(FolderAssets.BesideProgram());
        using (var game = new Engine.Game(host, new TypeCatalog(new Unsearchable()) { FirstScene = typeof(LoadingScene) }))
        {
            game.Scenes.Load(Scenes.Loading);
            // One frame builds it, and the next one draws it.
            host.Run(game, 2 / 60.0);

            Assert.Equal([$"Scene {Scenes.Loading}"], Array.ConvertAll([.. game.LogLines], static line => line.Text));
        }
        host.DeleteFiles();
    }

    private sealed class Unsearchable : Assembly
    {
        public override Type[] GetTypes() => throw new InvalidOperationException("Somebody has waited for the search.");
    }
}
