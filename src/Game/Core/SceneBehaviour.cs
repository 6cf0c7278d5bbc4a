namespace Nimbril;

/// <summary>The controller of a scene.</summary>
public abstract class SceneBehaviour<T> : StaticSingleton<T> where T : SceneBehaviour<T>
{
}
