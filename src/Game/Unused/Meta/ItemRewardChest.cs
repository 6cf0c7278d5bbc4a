using Nimbril;
using Pellwright;

/// <summary>A single slot for a chest that stands elsewhere. It is gone once its item flies.</summary>
public sealed class ItemRewardChest : SetActivableObject
{
    private ItemReward _view = null!;

    public void Build(float size) => _view = gameObject.RewardItem(size);

    public void SetData(ItemData itemData)
    {
        _view.SetData(itemData);
        _view.SetText(PanelHelper.FormatNumberReward(itemData.number));
    }

    public void CollectItem()
    {
        if (!activeSelf)
            return;
        SetActive(false);
        Messenger.Broadcast(EventID.CollectReward, _view.Data, transform.Position);
    }
}
