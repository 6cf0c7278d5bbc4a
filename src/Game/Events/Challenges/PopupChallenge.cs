using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupChallenge : IPopup;

/// <summary>The frame around the map of the rush or of the adventure, whichever is current.</summary>
[Popup(typeof(IPopupChallenge))]
public sealed class PopupChallenge : PopupEventMap, IPopupChallenge
{
    private GameObject _topPopup = null!;

    protected override void Build(GameObject popup)
    {
        BuildHeader(popup, TextID.Title_Reward_Rush);
        Top.CoinCounter().Anchored(Anchor.Top, -232, CounterY);
        _topPopup = Top.TicketCounter().Anchored(Anchor.Top, 246, CounterY);
    }

    protected override IChallenge? GetMap() => RushManager.GetSaga();

    protected override List<ItemData>? GetRewardInZone(int indexZone) => RushManager.GetFreeReward(indexZone);

    public override void OnOpenPopup()
    {
        RushManager.instance.IsHeld = true;
        RushManager.OnCountdown += SetTime;
        ShowType();
        base.OnOpenPopup();
    }

    public override void OnClosePopup(bool viaButton) => RushManager.OnCountdown -= SetTime;

    public override void OnCloseComplete()
    {
        base.OnCloseComplete();
        RushManager.instance.IsHeld = false;
    }

    private void ShowType()
    {
        var isRush = GamePrefs.CurrentChallengeType == ChallengeType.Rush;
        SetTitle(isRush ? TextID.Title_Reward_Rush : TextID.Title_Adventure);
        _topPopup.SetActive(!isRush);
        SetTime(RushManager.instance.CountdownText);
    }

    private void SetTime(string text) => Countdown.Text = text;

    /// <summary>The next challenge takes the place of the old one before the player's eyes.</summary>
    protected override void OnFrame()
    {
        if (!RushManager.instance.IsStartDue || !IsIdle)
            return;
        RushManager.instance.StartRush();
        ShowType();
        ChangeMap();
    }
}
