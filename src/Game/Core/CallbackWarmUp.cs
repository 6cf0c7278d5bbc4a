using System;
using System.Numerics;

namespace Nimbril;

/// <summary>
/// When an event gets its second listener, the runtime compiles code for that type of callback. Here it does so on
/// another thread, before a frame has to wait for it.
/// </summary>
internal static class CallbackWarmUp
{
    public static void Run()
    {
        Join<Callback>(static () => { });
        Join<Callback<bool>>(static _ => { });
        Join<Callback<int>>(static _ => { });
        Join<Callback<string>>(static _ => { });
        Join<Callback<Type>>(static _ => { });
        Join<Callback<TypeIAP>>(static _ => { });
        Join<Callback<MainPanelID>>(static _ => { });
        Join<Callback<Vector2>>(static _ => { });
        Join<Callback<int, bool>>(static (_, _) => { });
        Join<Callback<ItemType, int>>(static (_, _) => { });
        Join<Callback<ItemData, Vector3>>(static (_, _) => { });
        Join<Callback<UnlockFunctionType, Vector3>>(static (_, _) => { });
        Join<Action>(static () => { });
        Join<Action<bool>>(static _ => { });
        Join<Action<int>>(static _ => { });
        Join<Action<float>>(static _ => { });
        Join<Action<string>>(static _ => { });
        Join<Action<Vector2>>(static _ => { });
    }

    private static void Join<T>(T callback) where T : Delegate => Delegate.Combine(callback, callback);
}
