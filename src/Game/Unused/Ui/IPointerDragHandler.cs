/*
 * Hands its implementer a two-dimensional position through a single callback.
 */
using System.Numerics;

namespace Pellwright;

public interface IPointerDragHandler
{
    void OnPointerDrag(Vector2 position);
}
