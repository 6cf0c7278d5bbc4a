/*
 * Describes three boosters as features that are on and taught without any condition. They differ
 * only in unlock type, the number passed after it, texts and icon; the reward argument is 3 for
 * each. Data has an expression body, so every read constructs the value again.
 */
namespace Nimbril;

internal sealed class JokerFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Joker, 8, TextID.Joker_Name, TextID.Joker_Desc, numerReward: 3);

    public override bool IsOn => true;

    public override bool IsTaught => true;

    public override string Icon => "booster-joker";
}

internal sealed class ClownFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Clown, 26, TextID.Clown_Name, TextID.Clown_Desc, numerReward: 3);

    public override bool IsOn => true;

    public override bool IsTaught => true;

    public override string Icon => "booster-clown";
}

internal sealed class PoliceCarFeature : Feature
{
    public override UnlockFunctionData Data
        => new(UnlockFunctionType.PoliceCar, 43, TextID.Policecar_Name, TextID.Policecar_Desc, numerReward: 3);

    public override bool IsOn => true;

    public override bool IsTaught => true;

    public override string Icon => "booster-police";
}
