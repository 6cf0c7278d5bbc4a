/*
 * A StaticSingleton under another name, with no behaviour of its own.
 */
namespace Nimbril;

public abstract class SceneBehaviour<T> : StaticSingleton<T> where T : SceneBehaviour<T>
{
}
