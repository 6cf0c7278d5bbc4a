using System.Collections.Generic;
using System.Linq;
using Engine;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Nimbril;
using Pellwright;

public interface IGiftCode : IPopup;

/// <summary>Takes a gift code. It makes room for the outcome and comes back; the same text again repeats that without asking.</summary>
[Popup(typeof(IGiftCode))]
public sealed class PopupGiftCode : BasePopupInput, IGiftCode
{
    private const int ShortestCode = 4;
    private const int LongestCode = 40;

    private bool _resetText = true;
    private string _enteredCode = "";
    private TextID _sameMessage = TextID.Blank_Text;

    protected override void Build(GameObject popup)
    {
        base.Build(popup);
        var panel = Button.GetParent();
        panel.Warden(CharacterAnimation.Happy);
        SetTextPlaceHolder(TextID.Text_Enter_Gift_Code);
        Field.CharacterLimit = LongestCode;
        Field.Text = LocalPrefs.ActiveBannerGiftCode ? GamePrefs.FreeGiftCode : "";
        SetTitle(TextID.Text_Gift_Code);
        SetButtonText(TextID.Text_Button_Claim);
        if (Configs.IsRealAddress(RemoteConfig.FacebookFanpage))
        {
            panel.Button("PageButton", ColorType.Blue, TextID.Text_Follow, Configs.OpenFacebookFanpage, 34, "icons/icon-people")
                .Sized(340, 88).Anchored(Anchor.Bottom, 0, -104);
        }
    }

    public override void OnOpenPopup() => SetButtonOn(Field.Text.Length > 0);

    public override void OnClosePopup(bool viaButton)
    {
        if (_resetText)
            Field.Text = "";
        _resetText = true;
    }

    public override void OnClickButton()
    {
        SetButtonOn(false);
        var text = Field.Text.Trim();
        if (text.Length == 0)
            return;
        var isSame = text == _enteredCode;
        _enteredCode = text;
        if (isSame)
            ShowMessage(_sameMessage);
        else if (text.Length < ShortestCode)
            ShowMessage(TextID.Text_Message_Gift_Code_Invalid);
        else
            PanelHelper.StartWaiting(useIcon: false, () => Redeem(text));
    }

    private void Redeem(string text)
    {
        // It stands if no answer ever comes; else the same text would get the outcome of the code before.
        _sameMessage = TextID.Text_Message_Something_Went_Wrong;
        var code = text.ToUpperInvariant();
        // The service may have failed to note a code.
        if (GamePrefs.ClaimedGiftCode(code))
            Refuse(TextID.Text_Message_Gift_Code_Used);
        else if (ServiceLocator.SharedInstance.Resolve<IPellwrightRemote>(lazyInstance: true) is not { } service)
            Fail(TextID.Text_Message_Something_Went_Wrong);
        else
        {
            service.GetGift(code, gift => Give(text, gift), _ => Refuse(TextID.Text_Message_Gift_Code_Used),
                _ => Fail(TextID.Text_Message_Gift_Code_Incorrect), _ => Refuse(TextID.Text_Message_Gift_Code_Reached_Limit),
                _ => Fail(TextID.Text_Message_Something_Went_Wrong));
        }

        void Fail(TextID message)
        {
            AnalyticsManager.LogGiftCode(text, isFailed: true);
            Refuse(message);
        }
    }

    private void Refuse(TextID message)
    {
        LocalPrefs.ActiveBannerGiftCode = false;
        if (!this.Exists())
            return;
        Field.Text = "";
        PanelHelper.ClosePopup<IWaiting>(() => ShowMessage(message));
    }

    private void ShowMessage(TextID message)
    {
        (_sameMessage, _resetText) = (message, false);
        PlayCloseAnimationCallback(() => PanelHelper.ShowPopupConfirm(TextID.Text_Gift_Code, message, ComeBack, ComeBack));
    }

    /// <summary>The items are booked with the mark, before anything moves.</summary>
    private void Give(string text, GiftConfig gift)
    {
        // The player may have asked twice before an answer came.
        if (GamePrefs.ClaimedGiftCode(gift.Code))
            return;
        AnalyticsManager.LogGiftCode(text, isFailed: false);
        AnalyticsManager.LogGetItems(gift.Items, GetFromType.GiftCodeRewards);
        var items = PanelReward.TakeOutOrders(WithLivesForRefill(gift.Items), out var hasNewLevel);
        GamePrefs.AddClaimedGiftCode(gift.Code);
        PanelHelper.ClaimRewards(items);
        _sameMessage = TextID.Text_Message_Gift_Code_Used;
        if (this.Exists())
            PlayCloseAnimationCallback(() => PanelHelper.ClosePopup<IWaiting>(() => PanelHelper.ShowReward2(items,
                hasNewLevel ? Loading.Reload : AfterReward)));
    }

    private static List<ItemData> WithLivesForRefill(List<ItemData> items) =>
    [
        .. items.Where(static item => item.itemType != ItemType.RefillLive || GamePrefs.LivesToFull > 0).Select(static item
            => item.itemType == ItemType.RefillLive ? item with { itemType = ItemType.Live, number = GamePrefs.LivesToFull } : item),
    ];

    private void AfterReward()
    {
        var wasFreeCode = LocalPrefs.ActiveBannerGiftCode;
        LocalPrefs.ActiveBannerGiftCode = false;
        if (wasFreeCode)
            ComeBack();
        else
            PanelHelper.OpenPopup<IRating>(ComeBack);
    }

    /// <summary>The player may have closed it while a late answer was on its way.</summary>
    private void ComeBack()
    {
        if (PanelHelper.IsOpen<IGiftCode>())
            PlayOpenAnimation();
    }
}
