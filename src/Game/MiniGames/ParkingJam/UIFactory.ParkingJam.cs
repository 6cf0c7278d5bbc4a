using Engine;

namespace Nimbril;

public sealed partial class UIFactory
{
    /// <summary>Stands for the goal of a parking level, in its info and after a loss.</summary>
    public static Sprite? GetMiniGameTarget() => GetUnlockIcon(UnlockFunctionType.ParkingJam);
}
