using Xunit;

namespace Engine.Desktop.Tests;

public sealed class DrawnFramesTests
{
    private const double AnswerTime = 0.005;

    [Theory]
    [InlineData(1 / 60.0, "###...###")]
    // The answers of loading follow each other sooner than pictures. Those of a later scene wait for the display.
    [InlineData(AnswerTime, "#.....####")]
    public void The_window_keeps_its_picture_while_scenes_change_and_between_the_answers_of_loading(double frameTime, string expected)
    {
        var host = new WatchedHost();
        using var game = new Game(host, new TypeCatalog(typeof(DrawnFramesTests).Assembly));
        game.Scenes.Load(nameof(EmptyScene));
        host.Step(game, frameTime);
        host.Frames = new DrawnFrames(game, host.RealTime, isFast: false);

        var shown = "";
        while (shown.Length < expected.Length)
        {
            if (shown.Length == 3)
                game.Scenes.Load(nameof(EmptyScene));
            if (frameTime == AnswerTime)
                game.Post(static () => { });
            host.IsDrawn = false;
            host.Frames.BeginFrame();
            host.Step(game, frameTime);
            shown += host.Frames.IsSkipped ? '.' : '#';
            // What is shown was drawn.
            Assert.Equal(host.IsDrawn, !host.Frames.IsSkipped);
            if (host.IsDrawn)
                host.Frames.Show();
        }

        Assert.Equal(expected, shown);
    }

    [Scene(nameof(EmptyScene))]
    private sealed class EmptyScene : SceneBuilder
    {
        public override void Build() { }
    }

    private sealed class WatchedHost : HeadlessHost, IFrameRenderer
    {
        public WatchedHost() => Watcher = this;

        public DrawnFrames? Frames { get; set; }

        public bool IsDrawn { get; set; }

        protected override bool IsFrameSkipped => Frames is { IsSkipped: true };

        public void Draw(DrawList list) => IsDrawn = true;

        public void Capture(Texture into) { }
    }
}
