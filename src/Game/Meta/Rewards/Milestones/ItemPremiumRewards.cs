using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IItemPremiumReward
{
    void SetData(List<ItemData> itemDatas, int levelUnlock, bool isUnlocked, bool isClaimed);

    void SetClaimed();
}

/// <summary>A gift of the paid edition, and the level that opens it.</summary>
public sealed class ItemPremiumRewards : SetActivableObject, IItemPremiumReward
{
    private RewardList _rewardObjects = null!;
    private GameObject _boardLabel = null!;
    private GameObject _textLabel = null!;
    private GameObject _iconComplete = null!;

    public void Build()
    {
        gameObject.Image("ui/panel-inset").Sized(520, 120);
        _boardLabel = gameObject.RectChild("Board").Image("ui/button-green").Sized(240, 100).Anchored(Anchor.Left, 16);
        _textLabel = _boardLabel.RectChild("Label").Stretched(14, 8, 14, 18).Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Green));
        _rewardObjects = gameObject.RectChild("Rewards").Sized(250, 100).Anchored(Anchor.Right, -16).RewardRow(96);
        _iconComplete = gameObject.RectChild("Claimed").Image("ui/badge-tick").Sized(52, 52).Anchored(Anchor.TopRight, 4, 0);
    }

    public void SetData(List<ItemData> itemDatas, int levelUnlock, bool isUnlocked, bool isClaimed)
    {
        var color = isUnlocked ? ColorType.Green : ColorType.Gray;
        _boardLabel.GetComponent<Image>()!.Sprite = UIFactory.GetRectButton(color);
        Pellwright.Helper.SetTextMaterial(_textLabel, UIFactory.GetTextMeshMaterial(color));
        Pellwright.Helper.SetText(_textLabel, isUnlocked ? TextID.Your_Reward : TextID.text_win_level, levelUnlock);
        _rewardObjects.SetDatas(itemDatas);
        _iconComplete.SetActive(isClaimed);
    }

    public void SetClaimed() => _iconComplete.SetActive(true);
}
