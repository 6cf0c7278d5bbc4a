/*
 * Ties an IntController to a callback for its numbers and leaves the playing to ValueCallFunc.
 */
namespace Nimbril.Actions;

public sealed class CallFuncInt : ValueCallFunc<int>
{
    private CallFuncInt(IntController controller, Callback<int> callback)
        : base(controller, callback)
    {
    }

    public static CallFuncInt Create(IntController controller, Callback<int> callback) => new(controller, callback);
}
