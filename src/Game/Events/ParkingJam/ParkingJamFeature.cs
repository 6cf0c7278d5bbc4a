namespace Nimbril;

internal sealed class ParkingJamFeature : Feature
{
    public override UnlockFunctionData Data
        => new(UnlockFunctionType.ParkingJam, RemoteConfig.ParkingJamUnlockLevel, TextID.ParkingJam_Name, TextID.ParkingJam_Desc);

    public override bool IsOn => RemoteConfig.ActiveParkingJam && RemoteConfig.ParkingJamEnabled;

    public override string Icon => "parking";
}
