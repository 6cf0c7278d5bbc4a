using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>One of the wheel's wedges. It is as large as the wheel, and points up until it is turned.</summary>
public sealed class ItemWheel : SetActivableObject
{
    private const float ScaleZoomIn = 1.2f;
    private const float ScaleZoomOut = 0.85f;

    private GameObject _shadow = null!;
    private ItemReward _prize = null!;

    public void Build()
    {
        _prize = gameObject.RectChild("Prize").RewardItem(122);
        _prize.gameObject.Anchored(Anchor.Center, 0, 156);
        _shadow = gameObject.RectChild("Shadow").Image("prizes/wheel-shade").Sized(190, 245).Anchored(Anchor.Center, 0, 122.5f).Hidden();
    }

    public void SetData(ItemData itemData)
    {
        _prize.SetData(itemData);
        if (itemData.number > 1)
            _prize.SetText($"{itemData.number}");
        _prize.SetActiveTextAmount(itemData.number is > 1 or < 0);
    }

    public void ScaleAnimation() => _prize.gameObject.Scaled(0).StopAllActions();

    public void AnimationShowUp()
    {
        var prize = _prize.gameObject;
        prize.ScaleTo(ScaleZoomIn, 0.2f, () => prize.ScaleTo(ScaleZoomOut, 0.15f, () => prize.ScaleTo(1, 0.05f)));
    }

    public void SetActiveShadown(bool isActive) => _shadow.SetActive(isActive);
}
