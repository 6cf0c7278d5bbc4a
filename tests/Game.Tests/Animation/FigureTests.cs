using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class FigureTests : GameTest
{
    private readonly GameObject _thing;
    private readonly Figure _figure;
    private readonly List<string> _calls = [];

    public FigureTests()
    {
        _thing = new GameObject("thing");
        _figure = _thing.Child("figure").AddComponent<Figure>();
        foreach (var name in new[] { "drop", "wait", "touch_1" })
            _figure.Clips.Add(new Clip(name, length: 0.2f, fade: 0.1f));
    }

    private void Run(int tenths)
    {
        for (var i = 0; i < tenths; i++)
            Step(0.1001);
    }

    [Fact]
    public void A_blocking_animation_refuses_others_until_it_has_played()
    {
        var player = _thing.AddComponent<PlaySpineAnimation>();
        player.SetAnimation(0, "drop", () => _calls.Add("not ready"));
        player.OnInitCompleted = () => _calls.Add("ready");
        Run(1);
        player.OnInitCompleted = () => _calls.Add("was ready");
        Assert.Equal(["not ready", "ready", "was ready"], _calls);
        _calls.Clear();

        player.PlayAnimation("drop", () => _calls.Add("played"), blockOthers: true);
        player.SetAnimation(0, "wait", () => _calls.Add("refused"));
        player.AddAnimation(1, "wait", () => _calls.Add("refused"));
        Run(3);
        player.SetAnimation(0, "wait", () => _calls.Add("round"), loop: true);
        Run(9);
        Assert.Equal(["refused", "refused", "played", "round"], _calls);
    }

    [Fact]
    public void A_sequence_ends_in_all_together()
    {
        var player = _thing.AddComponent<PlaySpineAnimation>();
        (player.Sequenses, player.Parallels, player.SequenseThenParallel) = (["drop", "touch_1"], ["wait", "drop"], true);
        Run(1);
        player.Sequense();
        Run(3);
        Assert.Equal("touch_1", _figure.GetRun()!.Clip.Name);
        Run(3);
        Assert.Equal(("wait", "drop"), (_figure.GetRun()!.Clip.Name, _figure.GetRun(1)!.Clip.Name));
    }

    [Fact]
    public void A_dropped_chest_says_so_and_waits()
    {
        Messenger.AddListener<Nimbril.AnimationState>(EventID.EndAnimationDB, state => _calls.Add($"all: {state}"));
        var chest = _thing.AddComponent<AnimationDB>();
        chest.OnPlay(Nimbril.AnimationState.drop, () => _calls.Add("owner"));
        Run(6);
        Assert.Equal(["owner", "all: drop"], _calls);
        Assert.Equal("wait", _figure.GetRun()!.Clip.Name);
        chest.AnimationFormat = "{0}_{1}";
        _calls.Clear();
        chest.OnPlay(Nimbril.AnimationState.touch, () => _calls.Add("touched"), 1, 1);
        Run(3);
        Assert.Equal(["touched", "all: touch"], _calls);
    }

    [Fact]
    public void A_chest_goes_on_with_what_the_end_of_its_drop_has_begun()
    {
        var chest = _thing.AddComponent<AnimationDB>();
        chest.OnPlay(Nimbril.AnimationState.drop, () =>
        {
            chest.AnimationFormat = "touch_1";
            chest.OnPlay(Nimbril.AnimationState.touch);
        });
        Run(3);
        Assert.Equal("touch_1", _figure.GetRun()!.Clip.Name);
    }

    [Fact]
    public void A_clip_that_is_replaced_leaves_one_end_to_tell()
    {
        Messenger.AddListener<Nimbril.AnimationState>(EventID.EndAnimationDB, state => _calls.Add(state.ToString()));
        var chest = _thing.AddComponent<AnimationDB>();
        chest.OnPlay(Nimbril.AnimationState.drop);
        Run(1);
        chest.AnimationFormat = "touch_1";
        chest.OnPlay(Nimbril.AnimationState.touch);
        Run(5);
        Assert.Equal(["touch"], _calls);
    }
}
