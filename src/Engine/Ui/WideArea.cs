using System.Numerics;

namespace Engine;

/// <summary>
/// A part of the scene, such as a board, that a wide window shows as large as it can: the <see cref="DesignCamera"/> goes there, and
/// everything in the scene stays in its place. It holds while the object is active. Of several, the last one counts.
/// </summary>
public sealed class WideArea : Component
{
    /// <summary>In the world. Null lets the camera show what it shows by itself.</summary>
    public Rect? Area
    {
        get;
        set
        {
            field = value;
            CanvasScaler.FitAll();
        }
    }

    /// <summary>Shows that much around the middle of the board, as long as it is there.</summary>
    public static void Show(GameObject board, Vector2 size) => Show(board, board.transform.Position, size);

    /// <param name="owner">As long as it is there.</param>
    public static void Show(GameObject owner, Vector3 center, Vector2 size)
        => (owner.GetComponent<WideArea>() ?? owner.AddComponent<WideArea>()).Area
            = new Rect(new Vector2(center.X, center.Y) - size / 2, size);

    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        CanvasScaler.FitAll();
    }

    protected internal override void OnDisabled()
    {
        CanvasScaler.Remove(this);
        CanvasScaler.FitAll();
    }
}
