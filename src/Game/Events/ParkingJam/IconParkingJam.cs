using System;
using Engine;

namespace Nimbril;

/// <summary>Leads to the map of the parking jam while an edition runs or waits to be joined.</summary>
[HomeIcon(HomeSide.Right, 30)]
public sealed class IconParkingJam : BaseIconSagaHasCountdown
{
    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.ParkingJam;

    public override Type PopupType => typeof(IParkingJam);

    protected override Sprite? _SpriteIcon => UIFactory.GetUnlockIcon(UnlockFunctionType);

    protected override bool _CanActive => RemoteConfig.ParkingJamEnabled && (ParkingJamEvent.IsOpen || ParkingJamEvent.CanJoin);

    protected override DateTime? _EndTime => ParkingJamEvent.CanJoin ? RemoteConfig.ParkingJamEndTime : GamePrefs.ParkingJamEndTime;

    protected override void Build(GameObject plate) => base.Build(plate.Collects(ItemType.ParkingJamTicket));

    public override void OnClickButton() => ParkingJamEvent.Open(null);
}
