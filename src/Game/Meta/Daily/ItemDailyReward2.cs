using Engine;
using Nimbril;
using Pellwright;

public interface IItemDailyReward
{
    bool CanClaim { get; set; }

    void SetClaimed(Callback? callback);

    /// <summary>It costs no video.</summary>
    void SetAsFree();

    /// <param name="order">The day, from 1.</param>
    /// <param name="onClaim">Gets the day, from 0.</param>
    void SetData(DailyRewardData data, int order, bool isClaim, bool isToday, Callback<int>? onClaim);
}

/// <summary>A day of the calendar, claimed by the popup's button. Days to come keep their gift wrapped.</summary>
public class ItemDailyReward2 : SetActivableObject, IItemDailyReward
{
    private Image _board = null!;
    private GameObject _textDayLabel = null!;
    private GameObject _iconGift = null!;
    private GameObject _glow = null!;
    private RewardList _rewards = null!;

    public bool CanClaim { get; set; } = true;

    protected GameObject IconCompleted { get; private set; } = null!;

    /// <summary>The gift, wrapped or not.</summary>
    protected GameObject Content { get; private set; } = null!;

    /// <summary>Call it when the object has its size.</summary>
    public virtual void Build()
    {
        _board = gameObject.Image("prizes/day").GetComponent<Image>()!;
        _textDayLabel = gameObject.RectChild("Day").Sized(150, 40).Anchored(Anchor.Top, 0, -10).Number(28, ColorType.Non);
        Content = gameObject.RectChild("Content").Stretched(top: 50, bottom: 10);
        _glow = Content.RectChild("Glow").Image("ui/glow").Sized(160, 160).With<Spinner>(static spinner => spinner.Speed = 25);
        _iconGift = Content.RectChild("Gift", BuildGift);
        _rewards = Content.RectChild("Rewards").Stretched(left: 10, right: 10).RewardRow(112, spacing: 0);
        IconCompleted = gameObject.RectChild("Claimed").Image("ui/badge-tick").Sized(60, 60).Anchored(Anchor.BottomRight, 6, -4);
    }

    protected virtual void BuildGift(GameObject gift) => gift.Image("icons/icon-gift").Sized(96, 96);

    public virtual void SetData(DailyRewardData data, int order, bool isClaim, bool isToday, Callback<int>? onClaim)
    {
        _board.Sprite = UIFactory.GetBoardItemDailyReward(isToday, isClaim);
        Pellwright.Helper.SetText(_textDayLabel, TextID.Text_Day_Label, order);
        Pellwright.Helper.SetTextMaterial(_textDayLabel,
            FontFactory.GetTextMeshMaterialDailyReward(order) ?? UIFactory.GetTextMeshMaterial(ColorType.Non));
        _glow.SetActive(isToday && !isClaim);
        _iconGift.SetActive(!isToday && !isClaim);
        _rewards.SetDatas(isToday || isClaim ? data.listItem : []);
        IconCompleted.Scaled(1).SetActive(isClaim);
    }

    public virtual void SetClaimed(Callback? callback)
    {
        IconCompleted.SetActive(true);
        callback?.Invoke();
    }

    public virtual void SetAsFree() { }
}
