using System.Reflection;
using Engine;

namespace Nimbril;

/// <summary>Loads every configuration object, which reads its file.</summary>
internal sealed class ConfigFileCheck : ICheck
{
    public void Run()
    {
        foreach (var (type, _) in Game.Current.Types.With<ResourceAttribute>())
            type.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)?.GetValue(null);
    }
}
