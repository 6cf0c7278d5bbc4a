/*
 * Shares one callback that does nothing, callable without a null check.
 */
namespace Nimbril;

public static class Statics
{
    public static Callback DefaultCallback { get; } = static () => { };
}
