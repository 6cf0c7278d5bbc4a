using Engine;
using Nimbril;
using Pellwright;

public interface IItemRewardEventDecoration
{
    void SetData(GiftBoxData data, IViewRewardHandler? handler);

    void SetData(GiftBoxData data);

    /// <summary>A claimed box is gone, until the whole event is won.</summary>
    void SetClaimed(bool isWon);

    void ClickViewReward();
}

/// <summary>A gift box on the bar of an event, over the points that it needs. A tap shows what it holds.</summary>
[Template("Events/GiftBox")]
public class ItemRewardEventDecoration : Component, IItemRewardEventDecoration, IBuildsItself
{
    private const float Size = 72;

    private GameObject _textLevel = null!;
    private int _indexGiftBox;
    private IViewRewardHandler? _iviewRewardHandler;

    public Image Icon { get; private set; } = null!;

    /// <summary>Of the bubble.</summary>
    public ViewRewardLocation Location { get; set; } = ViewRewardLocation.Center;

    public virtual void Build()
    {
        gameObject.Sized(Size, Size).Anchored(Anchor.Left, 0, 6);
        Icon = gameObject.RectChild("Icon").Image("icons/icon-gift").Stretched().Pressable(ClickViewReward).GetComponent<Image>()!;
        _textLevel = gameObject.RectChild("Points").Sized(Size, 30).Anchored(Anchor.Bottom, 0, -24).Number(26, ColorType.Non);
    }

    public void SetData(GiftBoxData data, IViewRewardHandler? handler)
    {
        _iviewRewardHandler = handler;
        SetData(data);
    }

    public void SetData(GiftBoxData data)
    {
        _indexGiftBox = data.index;
        Pellwright.Helper.SetText(_textLevel, (object)data.level);
        gameObject.SetActive(!data.claimed);
    }

    public void SetClaimed(bool isWon) => gameObject.SetActive(isWon);

    public void ClickViewReward() => _iviewRewardHandler?.OnViewReward(Icon.transform.Position, _indexGiftBox, Location);
}
