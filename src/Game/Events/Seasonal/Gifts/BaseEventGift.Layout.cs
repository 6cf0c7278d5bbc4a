/*
 * Builds the gift shop's popup once and redraws it from the state that the other half of the class
 * keeps. The popup has two faces in the same place: a present to claim, at the beginning or the
 * end of an event, and a row of gifts to trade for. Build wires the buttons and countdowns to the
 * handlers, and UpdateView chooses the face. A handler that changes a flag or the gifts must call
 * UpdateView for it to show.
 */
using Engine;
using Pellwright;

namespace Nimbril;

public abstract partial class BaseEventGift
{
    /// <summary>
    /// UpdateView reads one reward per slot without a check, so both reward lists need at least two
    /// entries. GetEndRewards fills up to two for this reason.
    /// </summary>
    private readonly ItemReward[] _freeItemRewards = new ItemReward[2];
    /// <summary>
    /// As many as GamePrefs has flags for redeemed rewards; an index from 3 on has no flag.
    /// </summary>
    private readonly ItemEventGift[] _itemEventGifts = new ItemEventGift[3];

    private GameObject _topPopup = null!;
    private GameObject _message = null!;
    private GameObject _freeLabel = null!;
    private GameObject _freeItemsObject = null!;
    private GameObject _redeemItemsObject = null!;
    private GameObject _itemAvatar = null!;
    private GameObject _refreshObject = null!;
    private GameObject _button = null!;
    private TimeCountdown2 _countdownEvent = null!;
    private TimeCountdown2 _countdownRefresh = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 730);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        _topPopup = panel.RectChild("Emblem").Sized(84, 84).Anchored(Anchor.TopLeft, 40, -60).With<Image>().With<IconEventItem>();
        _countdownEvent = panel.Countdown();
        _countdownEvent.gameObject.Anchored(Anchor.Top, 0, -74);
        // Runs if the event ends while the popup is open; an event that ended earlier is dealt
        // with in OpenPopup.
        _countdownEvent.OnFinish = OnEventEnded;
        _message = panel.RectChild("Message").Sized(520, 104).Anchored(Anchor.Top, 0, -134).Text("", 30, PopupBuilding.Ink);

        _freeItemsObject = panel.RectChild("Present").Image("ui/panel-inset").Sized(540, 240).Anchored(Anchor.Top, 0, -248).Row(16);
        _itemAvatar = _freeItemsObject.RectChild("Avatar").Image(UIFactory.GetAvatar((int)_avatarReward)).Sized(140, 140);
        for (var i = 0; i < _freeItemRewards.Length; i++)
            _freeItemRewards[i] = _freeItemsObject.RectChild("Item").RewardItem(160);
        _freeLabel = panel.RectChild("Free").Image("ui/pill").Sized(170, 48).Anchored(Anchor.Top, 0, -466);
        _freeLabel.RectChild("Text").Stretched(14, 2, 14, 2).Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Non))
            .With<ItemFreeEventGift>();

        // Lies exactly where the present lies, so the two must not be active together.
        _redeemItemsObject = panel.RectChild("Gifts").Sized(540, 240).Anchored(Anchor.Top, 0, -248).Row(9);
        for (var i = 0; i < _itemEventGifts.Length; i++)
        {
            _itemEventGifts[i] = _redeemItemsObject.RectChild("Gift").AddComponent<ItemEventGift>();
            // The popup closes before the trade is tried. Each way through Redeem must therefore
            // open it again or lead elsewhere, or the player is left without it.
            _itemEventGifts[i].Build(i, index => PlayCloseAnimationCallback(() => Redeem(index)));
        }

        _refreshObject = panel.RectChild("Refresh").Sized(500, 56).Anchored(Anchor.Top, 0, -502).Row(12);
        _refreshObject.RectChild("Label").Sized(220, 56).Text(TextID.Text_refresh_in, 28, PopupBuilding.Ink);
        _countdownRefresh = _refreshObject.Countdown();
        // The wait is over: other gifts come by themselves, without a log entry, and the next wait
        // begins.
        _countdownRefresh.OnFinish = () => RefreshAndWait(byClick: false);
        _button = panel.Button("MainButton", ColorType.Green, TextID.Text_Button_Claim, OnClickButton, 46).Sized(400, 112)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }

    /// <summary>
    /// Changes no state of the shop's own, so it can be called again at will. The reward lists must
    /// be filled first.
    /// </summary>
    private void UpdateView()
    {
        var isPresent = _endReward || _freeReward;
        // A video is the price of new gifts while the wait is still running. With a present or a
        // free refresh at hand, the button shows no video icon.
        var needsVideo = !isPresent && !_freeRefresh;
        SetTitle(isPresent ? _Title : TextID.Text_title_Event_Gift);
        SetText(_message, isPresent ? TextManager.GetText(_endReward ? TextID.Text_thank_play_event : _Wish)
            : WithNames(TextID.Text_redeem_event_reward_description));
        // A present can't be closed away; the player has to claim it.
        SetActiveButtonClose(!isPresent, canClose: !isPresent);
        _topPopup.SetActive(!SpecialEventManager.HasEvent && !SpecialEventManager.EventEnded);
        _countdownEvent.gameObject.SetActive(!_endReward && !_eventEnded);
        _refreshObject.SetActive(needsVideo && !_eventEnded);

        _freeItemsObject.SetActive(isPresent);
        _freeLabel.SetActive(isPresent);
        _itemAvatar.SetActive(_freeReward);
        // In the shop this fills the hidden slots from the free rewards, which does no harm to the
        // view.
        for (var i = 0; i < _freeItemRewards.Length; i++)
            _freeItemRewards[i].SetData((_endReward ? _rewardDatas : _freeRewards)[i]);

        _redeemItemsObject.SetActive(!isPresent);
        for (var i = 0; i < _itemEventGifts.Length; i++)
        {
            // A set may have fewer gifts than slots: with two gifts the third slot is switched off
            // and its data left alone.
            _itemEventGifts[i].gameObject.SetActive(i < _rewardDatas.Count);
            if (i < _rewardDatas.Count)
                _itemEventGifts[i].SetData(_rewardDatas[i], GamePrefs.IsEventRewardRedeemed(i));
        }

        var face = _button.GetComponent<ISetButtonIconText>()!;
        face.SetTextButton(TextManager.GetText(isPresent ? TextID.Text_Button_Claim : TextID.Text_button_refresh));
        face.SetIconButton(needsVideo ? Resources.Load<Sprite>("icons/icon-video") : null);
        // Gray matches the check at the start of OnClickButton, which ignores the click in that
        // case.
        _button.GetComponent<IButtonProperties>()!.SetColor(CanRefresh ? ColorType.Green : ColorType.Gray);
    }
}
