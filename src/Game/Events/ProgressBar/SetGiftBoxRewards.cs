using System.Collections.Generic;
using Engine;
using Nimbril;

/// <param name="index">Of the stage.</param>
/// <param name="level">The points that the stage needs.</param>
public readonly record struct GiftBoxData(int index, int level, bool unlocked, bool claimed);

public interface ISetGiftBoxRewards
{
    void SetGiftDatas(GiftBoxData[] giftBoxDatas);

    /// <summary>Hides that box.</summary>
    void SetGiftClaimed(int index);

    /// <summary>The event is won: all boxes show again.</summary>
    void SetClamedAll();
}

/// <summary>Tells the boxes of the bar on its object what they stand for.</summary>
public sealed class SetGiftBoxRewards : Component, ISetGiftBoxRewards
{
    private List<GameObject> Rewards => GetComponent<ISetGiftBoxPositions>()?.GitfBoxes ?? [];

    public void SetGiftDatas(GiftBoxData[] giftBoxDatas)
    {
        for (var i = 0; i < Rewards.Count; i++)
            GetBox(i)?.SetData(giftBoxDatas.ForceGet(i), GetComponent<IViewRewardHandler>());
    }

    public void SetGiftClaimed(int index) => GetBox(index)?.SetClaimed(isWon: false);

    public void SetClamedAll() => Rewards.ForEach(static box => box.GetComponent<IItemRewardEventDecoration>()?.SetClaimed(isWon: true));

    private IItemRewardEventDecoration? GetBox(int index) => Rewards.ForceGet(index)?.GetComponent<IItemRewardEventDecoration>();
}
