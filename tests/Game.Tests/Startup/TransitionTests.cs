using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Startup;

public sealed class TransitionTests : GameTest
{
    private string _heard = "";

    private Scene Active => Game.Scenes.Active;

    private void Switch(string scene)
    {
        TransitionManager.LoadScene(scene);
        TransitionManager.CallWhenFinished(() => _heard += $"{Active.Name} ");
    }

    private void Wait()
    {
        for (var i = 0; i < 40; i++)
            Step();
    }

    [Fact]
    public void A_second_switch_waits_for_nobody_and_is_refused()
    {
        Switch("Town");
        TransitionManager.LoadScene("Village");
        Wait();
        Assert.Equal("Town ", _heard);
        TransitionManager.LoadScene("Village");
        Wait();
        Assert.Equal("Village", Active.Name);
    }

    [Fact]
    public void A_scene_that_loads_itself_again_begins_when_the_new_one_is_there()
    {
        Switch("Town");
        Wait();
        var old = Active;
        TransitionManager.ReloadScene();
        TransitionManager.CallWhenFinished(() => _heard += ReferenceEquals(old, Active) ? "too early" : "new");
        Wait();
        Assert.Equal("Town new", _heard);
    }

    [Fact]
    public void After_a_switch_to_nowhere_the_game_goes_on()
    {
        Switch("Town");
        Wait();
        Switch("Atlantis");
        Wait();
        Switch("Village");
        Wait();
        Assert.Equal("Town Town Village ", _heard);
        Assert.All(Game.Scenes.Kept.Roots.SelectMany(root => root.GetComponents<Camera>()), camera => Assert.False(camera.enabled));
    }

    [Fact]
    public void What_begins_with_a_scene_begins_at_once_without_a_switch()
    {
        TransitionManager.CallWhenFinished(() => _heard = "begins");
        Assert.Equal("begins", _heard);
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(1000, 982)]
    public void The_curtain_rises_when_the_art_is_there_or_takes_too_long(int framesToDraw, int left)
    {
        Switch("Town");
        Wait();
        var renderer = new SlowRenderer { FramesLeft = framesToDraw };
        Host.Watcher = renderer;
        Switch("Village");
        Wait();
        Assert.Equal(left, renderer.FramesLeft);
    }

    [Fact]
    public void The_way_to_a_level_leads_there_although_its_own_curtain_rises_late()
    {
        Transition.NextScene = "Town";
        Host.Watcher = new SlowRenderer { FramesLeft = 1000 };
        TransitionManager.LoadScene(Scenes.Transition);
        for (var i = 0; i < 40; i++)
            Step(0.05);
        Assert.Equal("Town", Active.Name);
    }

    [Fact]
    public void The_curtain_holds_nothing_but_the_old_picture()
    {
        Switch("Village");
        Wait();
        var renderer = new SlowRenderer();
        Host.Watcher = renderer;
        TransitionManager.ReloadScene();
        Wait();
        Assert.Equal(1, renderer.MostOnCurtain);
    }

    /// <summary>Only works behind a curtain.</summary>
    private sealed class SlowRenderer : IFrameRenderer
    {
        public int FramesLeft { get; set; }

        public bool IsComplete => FramesLeft == 0;

        /// <summary>In commands.</summary>
        public int MostOnCurtain { get; private set; }

        public void Draw(DrawList list)
        {
            if (!list.IsBehindCurtain)
                return;
            FramesLeft -= Math.Min(1, FramesLeft);
            MostOnCurtain = Math.Max(MostOnCurtain, list.Commands.Length - list.Passes[^1].FirstCommand);
        }

        public void Capture(Texture into) { }
    }

    [Scene("Town")]
    private sealed class Town : SceneBuilder
    {
        public override void Build() => _ = new GameObject("Hall");
    }

    [Scene("Village")]
    private sealed class Village : SceneBuilder
    {
        public override void Build()
        {
            new GameObject("Pond").AddComponent<Camera>();
            GameObject.CreateRect("Canvas").With<Canvas>().RectChild("Sign").AddComponent<Image>();
        }
    }
}
