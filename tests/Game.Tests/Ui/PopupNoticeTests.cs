using System;
using Xunit;

namespace Game.Tests;

public sealed class PopupNoticeTests : Level.LevelFlowTest
{
    [Fact]
    public void A_tip_stands_below_a_popup_and_in_front_of_it_even_if_that_opens_later()
    {
        PanelHelper.OnShowNotice("Tip");
        var tip = PanelHelper.GetInstance<IPopupNotice>()!.transform;
        float Height()
        {
            Host.Run(Game, 0.5);
            return Find(tip.gameObject, "Notice").transform.Position.Y;
        }

        Assert.InRange(Height(), 3, 5);
        PanelHelper.ShowInputUserName(null, 0, null);
        Assert.InRange(Height(), -6.4f, -5.5f);
        Assert.Equal(tip.Parent!.ChildCount - 1, tip.SiblingIndex);
    }

    [Fact]
    public void A_tip_stays_as_long_as_it_takes_to_read()
    {
        double Measure(string message)
        {
            PanelHelper.OnShowNotice(message);
            var tip = PanelHelper.GetInstance<IPopupNotice>()!.gameObject;
            var start = Host.RealTime();
            while (tip.ActiveInHierarchy && Host.RealTime() < start + 20)
                Step();
            return Host.RealTime() - start;
        }

        Assert.InRange(Measure("Tip"), 2, 2.5);
        Assert.InRange(Measure("The store has not answered. If you have paid, your pack will still arrive."), 6.5, 8);
        Assert.InRange(Measure("ストアから返事がありません。支払い済みなら、あとで届きます。"), 4.5, 6);
        Assert.InRange(Measure("<color=#ff0000><b>Tip</b></color>"), 2, 2.5);
    }

    /// <summary>It doesn't name it.</summary>
    [Fact]
    public void A_tip_about_something_locked_stands_over_it()
    {
        LoadLevel(15);
        UntilTurn(15);
        var bottom = Level.MoveController.transform.Parent!.gameObject;
        foreach (var (name, level) in new[] { ("GarageLocked", 21), ("PoliceCarLocked", 44) })
        {
            var locked = Find(bottom, name);
            Tap(locked);
            Host.Run(Game, 0.5);
            Assert.Equal($"Opens at level {level}.", Notice);
            var away = Find(PanelHelper.GetInstance<IPopupNotice>()!.gameObject, "Notice").transform.Position - locked.transform.Position;
            Assert.True(away.Y is > 0 and < 0.5f && Math.Abs(away.X) < 0.5f, $"{name}: {away}");
        }
    }
}
