using System.Numerics;

namespace Pellwright;

// A component of a thing in the world that wants to hear of the touch on it, with its place in pixels.

public interface IPointerDownHandler
{
    void OnPointerDown(Vector2 position);
}

public interface IPointerUpHandler
{
    void OnPointerUp(Vector2 position);
}

public interface IPointerEnterHandler
{
    void OnPointerEnter(Vector2 position);
}

public interface IPointerExitHandler
{
    void OnPointerExit(Vector2 position);
}
