using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>What the screen tells the player during a level.</summary>
public sealed class GuidanceFlowTests : LevelFlowTest
{
    /// <summary>Other things fly to the counter too.</summary>
    [Fact]
    public void Only_what_the_goal_asks_for_lowers_its_count()
    {
        var goal = TargetController.Instance!;
        var count = Level.LevelData.TargetCount;
        MainGameEvent.BroadcastTarget(TargetType.CollectPhoneBox);
        goal.OnTargetCollected();
        MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
        Assert.Equal($"{count}", goal.CountText.Text);
        goal.OnTargetCollected();
        Assert.Equal($"{count - 1}", goal.CountText.Text);
    }

    /// <summary>First the deployers stir, then a hand presses where the car matches, again and again in the same place.</summary>
    [Fact]
    public void Who_waits_is_shown_where_to_go()
    {
        var (color, places) = (Level.CurrentCarType.GetEntityColor(), new HashSet<Vector3>());
        HintController? hand = null;
        for (var frame = 0; frame < 60 * 30; frame++)
        {
            Step();
            hand ??= Nimbril.Board.Instance.GetComponentInChildren<HintController>();
            if (hand is { Playing: true })
                places.Add(hand.transform.Position);
        }
        var place = Assert.Single(places);
        var deployer = Nimbril.Board.Instance.Deployers.First(deployer => Vector3.Distance(deployer.transform.Position, place) < 0.1f);
        Assert.NotNull(Nimbril.Board.Instance.GetHint(color, deployer.Cell!, out _, []));
        Deploy(deployer.Cell!);
        Assert.False(hand!.Playing);
    }

    [Fact]
    public void The_hand_stays_away_while_a_popup_is_open()
    {
        Assert.True(IsHandShownSoon());
        ButtonSettingIngame.OnClick();
        Assert.False(IsHandShownSoon());
        TapPart<ISettingInGame>("CloseButton");
        Assert.True(IsHandShownSoon());
    }

    private bool IsHandShownSoon()
    {
        for (var frame = 0; frame < 60 * 25; frame++)
        {
            Step();
            if (Nimbril.Board.Instance.GetComponentInChildren<HintController>() is { Playing: true })
                return true;
        }
        return false;
    }
}
