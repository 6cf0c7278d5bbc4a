/*
 * Ties a Vector3Controller to a callback that takes its positions, and leaves the playing to
 * ValueCallFunc.
 */
using System.Numerics;

namespace Nimbril.Actions;

public sealed class CallFuncVector3 : ValueCallFunc<Vector3>
{
    private CallFuncVector3(Vector3Controller controller, Callback<Vector3> callback)
        : base(controller, callback)
    {
    }

    public static CallFuncVector3 Create(Vector3Controller controller, Callback<Vector3> callback) => new(controller, callback);
}
