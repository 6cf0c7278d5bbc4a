using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Leads to the map of the parking jam while an edition runs or waits to be joined.</summary>
[HomeIcon(HomeSide.Right, 30)]
public sealed class IconParkingJam : BaseIconSagaHasCountdown, ICollectsPoints
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.ParkingJam;

    public override Type PopupType => typeof(IParkingJam);

    public int WonPoints { get => MainMenu.ParkingJamTickets; set => MainMenu.ParkingJamTickets = value; }

    protected override bool _CanActive => RemoteConfig.ParkingJamEnabled && (ParkingJamEvent.IsOpen || ParkingJamEvent.CanJoin);

    protected override DateTime? _EndTime => ParkingJamEvent.CanJoin ? RemoteConfig.ParkingJamEndTime : GamePrefs.ParkingJamEndTime;

    protected override void Build(GameObject plate)
    {
        base.Build(plate.Collects(ItemType.ParkingJamTicket));
        WaitingBadge.AddTo(plate, static () => ParkingJamEvent.CanJoin || !GamePrefs.ParkingJamStarted
            || (GamePrefs.DuringParkingJam && GamePrefs.HasParkingJamTicket));
    }

    public override void OnClickButton() => ParkingJamEvent.Open(null);

    public void Collect(int points, Vector3 position)
        => gameObject.GetComponentInChildren<CollectItemRewards>()!.Take(new ItemData(ItemType.ParkingJamTicket, points), position);
}
