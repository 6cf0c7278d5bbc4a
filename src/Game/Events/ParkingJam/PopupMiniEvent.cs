using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupMinEvent : IPopup
{
    /// <summary>Tells the player that the event is over, and closes after that.</summary>
    void OnShowChestReward();
}

/// <summary>The frame around the map of the parking jam.</summary>
[Popup(typeof(IPopupMinEvent))]
public sealed class PopupMiniEvent : PopupEventMap, IPopupMinEvent
{
    protected override void Build(GameObject popup)
    {
        BuildHeader(popup, TextID.ParkingJam_Name);
        Top.CoinCounter().Anchored(Anchor.Top, -232, CounterY);
        Top.Counter<UserParkingTicket>("Tickets").Anchored(Anchor.Top, 246, CounterY);
    }

    protected override IChallenge? GetMap() => PanelHelper.GetMiniEventSaga();

    protected override List<ItemData>? GetRewardInZone(int indexZone) => Configs.GetParkingJamRewardDatas(indexZone);

    public override void OnOpenPopup()
    {
        CountDownTo(GamePrefs.ParkingJamEndTime);
        base.OnOpenPopup();
    }

    public void OnShowChestReward() => PanelHelper.OpenPopup<IPopupEndMiniEvent>(() => ClosePopup());
}
