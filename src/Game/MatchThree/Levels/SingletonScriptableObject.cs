using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Values that the file of the class's name in assets/MatchThree may set.</summary>
public abstract class SingletonScriptableObject<T> where T : SingletonScriptableObject<T>, new()
{
    private static readonly PerGame<T> _instance = new(Load);

    public static T Instance => _instance.Value;

    private static T Load()
    {
        var config = new T();
        ConfigFile.FillFrom("MatchThree", config);
        return config;
    }
}
