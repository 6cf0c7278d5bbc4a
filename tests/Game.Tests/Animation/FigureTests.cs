using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class FigureTests : GameTest
{
    private readonly GameObject thing;
    private readonly Figure figure;
    private readonly List<string> calls = [];

    public FigureTests()
    {
        thing = new GameObject("thing");
        figure = thing.Child("figure").AddComponent<Figure>();
        foreach (var name in new[] { "drop", "wait", "touch_1" })
            figure.Clips.Add(new Clip(name, length: 0.2f, fade: 0.1f));
    }

    private void Run(int tenths)
    {
        for (var i = 0; i < tenths; i++)
            Step(0.1001);
    }

    [Fact]
    public void ABlockingAnimationRefusesOthersUntilItHasPlayed()
    {
        var player = thing.AddComponent<PlaySpineAnimation>();
        player.SetAnimation(0, "drop", () => calls.Add("not ready"));
        player.OnInitCompleted = () => calls.Add("ready");
        Run(1);
        player.OnInitCompleted = () => calls.Add("was ready");
        Assert.Equal(["not ready", "ready", "was ready"], calls);
        calls.Clear();

        player.PlayAnimation("drop", () => calls.Add("played"), blockOthers: true);
        player.SetAnimation(0, "wait", () => calls.Add("refused"));
        player.AddAnimation(1, "wait", () => calls.Add("refused"));
        Run(3);
        player.SetAnimation(0, "wait", () => calls.Add("round"), loop: true);
        Run(9);
        Assert.Equal(["refused", "refused", "played", "round"], calls);
    }

    [Fact]
    public void ASequenceEndsInAllTogether()
    {
        var player = thing.AddComponent<PlaySpineAnimation>();
        (player.Sequenses, player.Parallels, player.SequenseThenParallel) = (["drop", "touch_1"], ["wait", "drop"], true);
        Run(1);
        player.Sequense();
        Run(3);
        Assert.Equal("touch_1", figure.GetRun()!.Clip.Name);
        Run(3);
        Assert.Equal(("wait", "drop"), (figure.GetRun()!.Clip.Name, figure.GetRun(1)!.Clip.Name));
    }

    [Fact]
    public void ADroppedChestSaysSoAndWaits()
    {
        Messenger.AddListener<Nimbril.AnimationState>(EventID.EndAnimationDB, state => calls.Add($"all: {state}"));
        var chest = thing.AddComponent<AnimationDB>();
        chest.OnPlay(Nimbril.AnimationState.drop, () => calls.Add("owner"));
        Run(6);
        Assert.Equal(["owner", "all: drop"], calls);
        Assert.Equal("wait", figure.GetRun()!.Clip.Name);
        chest.AnimationFormat = "{0}_{1}";
        calls.Clear();
        chest.OnPlay(Nimbril.AnimationState.touch, () => calls.Add("touched"), 1, 1);
        Run(3);
        Assert.Equal(["touched", "all: touch"], calls);
    }
}
