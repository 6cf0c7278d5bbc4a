/*
 * Turns leftover tickets and ice into chest rewards. Build makes the hidden screen and must run
 * before OnShowChestReward, which changes the saved amounts first and then plays the fade, the
 * drop, the feeding and the opening. A tap on the shade then runs ClickButtonClaim, which fades
 * out, collects the items and passes the callback on. Whether _textContinue is active decides if
 * that tap counts.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

public interface IShowChestRewards
{
    /// <summary>Takes the tickets and the ice and books the items before it returns; the rest only shows that.</summary>
    /// <param name="item1">Parking tickets that go into the chest.</param>
    /// <param name="item2">Ice boosters that go into it.</param>
    void OnShowChestReward(List<ItemData> itemDatas, int item1, int item2, Callback? onCompleted);
}

/// <summary>At the end of a parking event, what is left of its tickets and ice flies into a chest, which opens with the rewards.</summary>
public sealed class ShowChestRewards : Component, IShowChestRewards
{
    /// <summary>
    /// Limits the copies that fly for one icon; a larger count is shared out among them.
    /// </summary>
    private const int MostIcons = 10;
    private const float FadeDuration = 0.2f;

    private GameObject _chestObject = null!;
    private GameObject _textContinue = null!;
    private GameObject _item1 = null!;
    private GameObject _item2 = null!;
    private ChestAnimation _chest = null!;
    private RewardChests _slots = null!;
    /// <summary>
    /// Kept for ClickButtonClaim, since the tap comes long after the call that brought it.
    /// </summary>
    private Callback? _onCompleted;

    /// <summary>Adds the hidden chest screen to the object. Copies of the two icons fly from where those stand.</summary>
    public void Build(GameObject ticketIcon, GameObject iceIcon)
    {
        (_item1, _item2) = (ticketIcon, iceIcon);
        // Fade looks up this CanvasGroup to set the alpha of the whole screen, so it must stay on
        // this object.
        _chestObject = gameObject.RectChild("ChestScreen").Stretched().Hidden().With<CanvasGroup>();
        _chestObject.RectChild("Shade").Image("ui/popup-shade").With<WindowCover>().Button(ClickButtonClaim);
        // The stage lies over the shade; without this it could catch the taps meant for the
        // shade's button.
        var stage = _chestObject.RectChild("Stage").Stretched().With<CanvasGroup>(static group => group.BlocksRaycasts = false);
        _chest = stage.RectChild("Chest").AddComponent<ChestAnimation>();
        _chest.Build();
        _chest.gameObject.Anchored(Anchor.Center, 0, -100);
        _slots = stage.RectChild("Slots").AddComponent<RewardChests>();
        _slots.Build();
        _slots.gameObject.Anchored(Anchor.Center, 0, 230);
        _textContinue = stage.RectChild("Continue").Sized(600, 60).Anchored(Anchor.Center, 0, -390)
            .Text(TextID.Text_Tap_to_continue, 40, ColorType.Non);
    }

    public void OnShowChestReward(List<ItemData> itemDatas, int item1, int item2, Callback? onCompleted)
    {
        // Read before the deduction: the landing copies count these locals down for display, while
        // the saved amounts have already dropped.
        var (tickets, ice) = (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster);
        (item1, item2) = (Math.Clamp(item1, 0, tickets), Math.Clamp(item2, 0, ice));
        GamePrefs.ParkingJamTickets -= item1;
        // No broadcast here, because each landing copy announces its own share later.
        GamePrefs.AddParkingJamIceBooster(-item2, broadcast: false);
        PanelReward.ClaimRewards(itemDatas);

        _onCompleted = onCompleted;
        var waitForTap = UserInput.HoldUntil(this, () => _textContinue.SetActive(true));
        _textContinue.SetActive(false);
        _chest.gameObject.SetActive(false);
        // Empties the slots of an earlier reveal; they are filled again when the chest opens.
        _slots.SetData([]);
        _chestObject.SetActive(true);
        // One for each MoveItems call below, so the chest opens only after the slower of the two.
        var feeding = 2;
        Fade(0, 1, () => _chest.Drop(() =>
        {
            MoveItems(_item1, item1, share => Messenger.Broadcast(EventID.MiniGamesTicketChange, tickets -= share), OnFed);
            MoveItems(_item2, item2, share => Messenger.Broadcast(EventID.ParkingJamIceBoosterChange, ice -= share), OnFed);
        }));

        void OnFed()
        {
            // A frame later: with nothing to feed, the chest is still busy with the end of its drop.
            if (--feeding == 0)
                this.DelayCallFunc(0.02f, () => _chest.Open(() => _slots.SetData(itemDatas), waitForTap));
        }
    }

    private void MoveItems(GameObject icon, int count, Callback<int> onLanded, Callback onComplete)
    {
        var (icons, landed) = (Math.Min(count, MostIcons), 0);
        // Reports completion even with nothing to fly; otherwise OnFed would never count down to
        // zero and the chest would stay shut.
        if (icons == 0)
        {
            onComplete();
            return;
        }
        var (start, end) = (icon.transform.Position, _chest.transform.Position);
        // The control point takes the greater Y of the two ends: a higher start moves across and
        // then down, a lower one up and then across.
        var control = start.Y > end.Y ? new Vector3(end.X, start.Y, start.Z) : new Vector3(start.X, end.Y, start.Z);
        this.PlayAction(DelayCallFuncLoop.Create(0.12f, 0.99f, 0.01f, icons, index =>
        {
            var copy = _chestObject.RectChild("Flying").Image(icon.GetComponent<Image>()!.Sprite).Sized(84, 84);
            copy.transform.Position = start;
            copy.PlayAction(Sequence.Create(QuadBezierMove.Create(copy, end, control, 0.6f, EaseType.Linear), () =>
            {
                copy.Destroy();
                // The first copies carry the remainder. For 23 there are 10 copies: indexes 0 to 2
                // bring 3 each and the other seven 2 each, 9 + 14 = 23. For 4, each of the 4
                // copies brings 0 + 1.
                onLanded(count / MostIcons + (index < count % MostIcons ? 1 : 0));
                if (++landed == icons)
                    onComplete();
            }));
        }));
    }

    public void ClickButtonClaim()
    {
        // Ignores taps before the chest has opened, and a second tap too, as the first one hides
        // the text.
        if (!_textContinue.ActiveSelf)
            return;
        _textContinue.SetActive(false);
        _slots.KeepPositions();
        Fade(1, 0, UserInput.HoldUntil(this, () =>
        {
            _slots.CollectItems();
            _chestObject.SetActive(false);
            // Handed on rather than called here, so that it can wait for the collected items.
            CollectItemRewards.WhenLanded(_onCompleted);
        }));
    }

    private void Fade(float start, float end, Callback callback)
    {
        var group = _chestObject.GetComponent<CanvasGroup>()!;
        // Set before the action starts, so that no frame shows the alpha left from before.
        group.Alpha = start;
        this.PlayAction(Sequence.Create(
            CallFuncFloat.Create(FloatController.CreateLerp(start, end, FadeDuration), alpha => group.Alpha = alpha), callback));
    }
}
