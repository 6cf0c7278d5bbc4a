using System;
using Engine;

namespace Nimbril;

/// <summary>Leads to the next level of the parking jam, until all are won.</summary>
[HomeIcon(HomeSide.Right, 30)]
public sealed class IconParkingJam : BaseIconSaga
{
    private GameObject _caption = null!;

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.ParkingJam;

    public override Type PopupType => typeof(IParkingJam);

    protected override Sprite? _SpriteIcon => UIFactory.GetUnlockIcon(UnlockFunctionType);

    protected override bool _CanActive => RemoteConfig.ActiveParkingJam && GamePrefs.MiniGameMaxLevel <= ParkingJamConfig.TotalLevel;

    protected override void Build(GameObject plate) => _caption = AddCaption(plate);

    protected override void SetActiveIcon()
    {
        base.SetActiveIcon();
        PanelHelper.SetText(_caption, $"{GamePrefs.MiniGameMaxLevel}/{ParkingJamConfig.TotalLevel}");
    }

    public override void OnClickButton() => GameManager.PlayParkingJam(GamePrefs.MiniGameMaxLevel);
}
