using System.Collections.Generic;
using Engine.Desktop.Tests.Rendering;
using SDL;
using Xunit;

namespace Engine.Desktop.Tests;

[Collection(OneWindow.Name)]
public class DesktopHostTests
{
    private static void Run(string scene)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, HiddenWindow.Display);
        var options = new DesktopOptions { DataFolder = Folders.Temporary().Data, Size = (100, 100) };
        Assert.Equal(0, new DesktopHost("test", options).Run(new TypeCatalog(typeof(DesktopHostTests).Assembly), scene));
    }

    [Fact]
    public void The_game_rests_while_the_player_is_elsewhere_and_hears_of_its_end()
    {
        Run("Away");
        Assert.Equal(["focus False", "paused and muted", "back", "focus True", "quit"], Witness.Story);
    }

    [Fact]
    public void The_system_takes_text_only_while_a_field_has_the_keyboard()
    {
        Run("Writing");
        Assert.Equal([false, true, false], Writer.TakesText);
    }

    [Fact]
    public void The_game_goes_on_while_the_window_is_dragged_but_never_within_a_frame()
    {
        Run("Dragged");
        Assert.Equal(["frame", "frame", "held", "frame", "let go"], Dragged.Story);
    }

    [Scene("Dragged")]
    private sealed class DraggedScene : SceneBuilder
    {
        public override void Build() => new GameObject("dragged").With<Dragged>();
    }

    private sealed class Dragged : Component
    {
        public static List<string> Story { get; } = [];

        protected override unsafe void OnFrame()
        {
            if (SDL3.SDL_GetWindows() is not { Count: 1 } windows)
                return;
            Story.Add("frame");
            Drag();
            // It loses the focus, which is told between two frames.
            if (Story.Count == 2)
                SDL3.SDL_HideWindow(windows[0]);
            else if (Story.Count > 2)
                Game.Current.Quit();
        }

        protected override void OnAppPaused(bool paused)
        {
            Story.Add("held");
            Drag();
            Story.Add("let go");
        }

        /// <summary>What the system tells of each moment of it.</summary>
        private static unsafe void Drag()
        {
            var item = new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
            SDL3.SDL_PushEvent(&item);
        }
    }

    [Scene("Writing")]
    private sealed class WritingScene : SceneBuilder
    {
        public override void Build()
        {
            new GameObject("camera").With<Camera>();
            new GameObject("writer").With<Writer>();
        }
    }

    private sealed class Writer : Component
    {
        private readonly InputField _field = GameObject.CreateRect("field").AddComponent<InputField>();

        public static List<bool> TakesText { get; } = [];

        protected override unsafe void OnFrame()
        {
            if (SDL3.SDL_GetWindows() is not { Count: 1 } windows)
                return;
            TakesText.Add(SDL3.SDL_TextInputActive(windows[0]));
            if (TakesText.Count == 1)
                _field.Focus();
            else if (TakesText.Count == 2)
                _field.gameObject.Destroy();
            else
                Game.Current.Quit();
        }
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
