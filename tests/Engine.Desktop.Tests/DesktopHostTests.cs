using System.Collections.Generic;
using Engine.Desktop.Tests.Rendering;
using SDL;
using Xunit;

namespace Engine.Desktop.Tests;

[Collection(OneWindow.Name)]
public class DesktopHostTests
{
    [Fact]
    public void The_game_rests_while_the_player_is_elsewhere_and_hears_of_its_end()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, HiddenWindow.Display);
        var options = new DesktopOptions { DataFolder = Folders.Temporary().Data, Size = (100, 100) };
        var types = new TypeCatalog(typeof(DesktopHostTests).Assembly);

        Assert.Equal(0, new DesktopHost("test", options).Run(types, "Away"));

        Assert.Equal(["focus False", "paused and muted", "back", "focus True", "quit"], Witness.Story);
    }

    [Scene("Away")]
    private sealed class AwayScene : SceneBuilder
    {
        public override void Build() => new GameObject("witness").With<Witness>();
    }

    private sealed class Witness : Component
    {
        public static List<string> Story { get; } = [];

        protected override void OnFrame()
        {
            var host = Game.Current.Host;
            foreach (var isFocused in (bool[])[false, false, true])
                ((IWindowEvents)host).FocusChanged(isFocused);
            Game.Current.Quit();
        }

        protected override void OnAppFocus(bool focused) => Story.Add($"focus {focused}");

        protected override void OnAppPaused(bool paused)
            => Story.Add(paused && Game.Current.Host.Audio.IsPaused ? "paused and muted" : "back");

        protected override void OnAppQuit() => Story.Add("quit");
    }
}
