/*
 * Describes the garage as a feature that is on and taught unconditionally, passing no reward.
 */
namespace Nimbril;

internal sealed class GarageFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Garage, 20, TextID.Garage_Name, TextID.Garage_Desc);

    public override bool IsOn => true;

    public override bool IsTaught => true;

    public override string Icon => "garage";
}
