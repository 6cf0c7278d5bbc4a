using Engine;

namespace Nimbril;

/// <summary>Reads the tables and configuration files of one feature. Each feature derives its own, in its own folder.</summary>
internal abstract class ConfigCheck : ICheck
{
    public abstract void Run();

    protected static void Expect(string what, bool isThere)
    {
        if (!isThere)
            Log.Error($"Something is missing in assets/config. {what}");
    }
}
