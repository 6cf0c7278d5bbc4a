using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class RewardBubbleTests : PopupTest
{
    private readonly GameObject _canvas;

    public RewardBubbleTests() => _canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<CanvasScaler>();

    private string Shown => string.Join(',', _canvas.GetComponentsInChildren<ItemReward>().Select(static item => item.Data.ToCSV()));

    private T Add<T>() where T : RewardBubble, new()
        => _canvas.RectChild("Preview").With<T>(static bubble => bubble.Build()).GetComponent<T>()!;

    [Theory]
    [InlineData(ViewRewardLocation.Left, 1)]
    [InlineData(ViewRewardLocation.Right, -1)]
    [InlineData(ViewRewardLocation.Center, 0)]
    public void The_bubble_opens_to_its_side_and_its_tail_points_at_the_place(ViewRewardLocation location, int side)
    {
        var view = Add<ViewRewards>();
        view.OnViewReward(new Vector3(1, 2, 0), ItemData.GetConfigs("Coin|5,Joker|1,Dice|2"), 0, location);
        Wait(1.5);
        Assert.Equal(1, view.gameObject.GetChild("Bubble")!.GetChild("Board")!.GetChild("Tail")!.transform.Position.X, 0.01f);
        Assert.Equal(side, Math.Sign(Math.Round(view.GetComponentsInChildren<ItemReward>()[1].transform.Position.X - 1, 2)));
    }

    [Fact]
    public void The_bubble_hangs_down_where_the_window_ends_above_it()
    {
        var view = Add<ViewRewards>();
        var place = _canvas.Rect!.ToWorld(new Vector3(0, 540, 0));
        view.OnViewReward(place with { X = 0, Z = 0 }, ItemData.GetConfigs("Coin|5"), 0, isLeft: true);
        Settle();
        view.gameObject.GetChild("Bubble")!.Rect!.GetAABB(out _, out var top, out _, out var bottom);
        _canvas.Rect.GetAABB(out _, out var windowTop, out _, out _);
        Assert.True(Math.Max(top, bottom) < windowTop);
        Assert.True(view.GetComponentsInChildren<ItemReward>()[0].transform.Scale.Y > 0);
    }

    [Theory]
    [InlineData(-1.8f, ViewRewardLocation.Center)]
    [InlineData(1.5f, ViewRewardLocation.Right)]
    public void However_many_things_it_holds_the_bubble_stays_in_the_window(float x, ViewRewardLocation location)
    {
        var view = Add<ViewRewards>();
        view.OnViewReward(new Vector3(x, 0, 0), ItemData.GetConfigs("Coin|5,Joker|1,Dice|2,Clown|1,PoliceCar|1"), 0, location);
        Wait(1.5);
        view.gameObject.GetChild("Bubble")!.Rect!.GetAABB(out var left, out _, out var right, out _);
        _canvas.Rect!.GetAABB(out var windowLeft, out _, out var windowRight, out _);
        Assert.True(left > windowLeft && right < windowRight);
        Assert.Equal(x, view.gameObject.GetChild("Bubble")!.GetChild("Board")!.GetChild("Tail")!.transform.Position.X, 0.01f);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Joker|1")]
    public void A_tap_closes_the_bubble_and_only_another_reward_opens_it_again(int index, string shown)
    {
        var view = Add<ViewRewards>();
        view.OnViewReward(Vector3.Zero, ItemData.GetConfigs("Coin|5,Dice|2"), 0, isLeft: true);
        Settle();
        Tap(_canvas);
        view.OnViewReward(Vector3.Zero, ItemData.GetConfigs("Joker|1"), index, isLeft: true);
        Settle();
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void The_single_bubble_waits_for_the_one_before_it()
    {
        var view = Add<ViewReward>();
        view.OnHideReward = () => Heard.Add("hidden");
        view.ShowReward(ItemData.GetConfigs("Coin|5"), Vector3.Zero, isRight: false, null);
        Settle();
        view.ShowReward(ItemData.GetConfigs("Dice|2"), Vector3.Zero, isRight: true, () => Heard.Add("second"));
        Assert.Equal("Coin|5", Shown);
        Tap(_canvas);
        Wait(1);
        Assert.Equal("Dice|2", Shown);
        Assert.Equal(["hidden", "second"], Heard);
    }

    [Fact]
    public void A_list_can_leave_out_the_coins()
    {
        var list = _canvas.RectChild("List").RewardRow(100);
        list.IgnoreCoin = true;
        list.SetDatas(ItemData.GetConfigs("Coin|5,Dice|2,Joker|1"));
        Assert.Equal("Dice|2,Joker|1", Shown);
        list.SetDatas(ItemData.GetConfigs("Coin|5"));
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_single_bubble_that_is_switched_off_tells_its_owner_and_is_free_for_the_next()
    {
        var view = Add<ViewReward>();
        view.OnHideReward = () => Heard.Add("hidden");
        view.ShowReward(ItemData.GetConfigs("Coin|5"), Vector3.Zero, isRight: false, null);
        Settle();
        view.gameObject.SetActive(false);
        view.gameObject.SetActive(true);
        Assert.Equal("", Shown);
        view.ShowReward(ItemData.GetConfigs("Dice|2"), Vector3.Zero, isRight: true, null);
        Settle();
        Assert.Equal(("Dice|2", "hidden"), (Shown, Assert.Single(Heard)));
    }
}
