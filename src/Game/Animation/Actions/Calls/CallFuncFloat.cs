/*
 * Ties the value callback to floats: the base class plays the controller and passes its values on,
 * and the factories here only choose which FloatController that is.
 */
namespace Nimbril.Actions;

public sealed class CallFuncFloat : ValueCallFunc<float>
{
    private CallFuncFloat(FloatController controller, Callback<float> callback)
        : base(controller, callback)
    {
    }

    public static CallFuncFloat Create(FloatController controller, Callback<float> callback) => new(controller, callback);

    /// <summary>To and fro for ever.</summary>
    public static CallFuncFloat CreatePingPong(float start, float end, float speed, Callback<float> callback)
        => new(PingPongFloatController.CreateLoop(start, end, speed), callback);
}
