/*
 * Declares callbacks for zero to three arguments, and extensions that call them only if they are
 * set. An extension method can be called on null, so callers need no check of their own.
 */
namespace Nimbril;

public delegate void Callback();

public delegate void Callback<in T>(T arg);

public delegate void Callback<in T1, in T2>(T1 arg1, T2 arg2);

public delegate void Callback<in T1, in T2, in T3>(T1 arg1, T2 arg2, T3 arg3);

public static class CallbackExtensions
{
    public static void SafeInvoke(this Callback? callback) => callback?.Invoke();

    public static void SafeInvoke<T>(this Callback<T>? callback, T arg) => callback?.Invoke(arg);

    public static void SafeInvoke<T1, T2>(this Callback<T1, T2>? callback, T1 arg1, T2 arg2) => callback?.Invoke(arg1, arg2);

    public static void SafeInvoke<T1, T2, T3>(this Callback<T1, T2, T3>? callback, T1 arg1, T2 arg2, T3 arg3)
        => callback?.Invoke(arg1, arg2, arg3);
}
