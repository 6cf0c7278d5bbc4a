namespace Nimbril;

/// <summary>One value: finished at once, or never when it loops.</summary>
public sealed class FixedFloatController : FloatController
{
    public static FixedFloatController Create(float value, bool isLoop)
    {
        var controller = new FixedFloatController();
        controller.Construct(value, isFinished: !isLoop);
        return controller;
    }
}
