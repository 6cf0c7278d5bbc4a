using System;
using System.Numerics;
using Engine;

namespace Nimbril;

// Rectangles of the interface.
public static partial class ExtensionMethods
{
    public static float GetWidth(this RectTransform rect) => rect.Size.X;

    public static float GetHeight(this RectTransform rect) => rect.Size.Y;

    public static void GetSize(this RectTransform rect, out float width, out float height)
        => (width, height) = (rect.Size.X, rect.Size.Y);

    public static void SetAnchoredPositionX(this RectTransform rect, float x)
        => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    public static void SetAnchoredPositionY(this RectTransform rect, float y)
        => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>Its box in the world.</summary>
    public static void GetAABB(this RectTransform rect, out float left, out float top, out float right, out float bottom)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        (left, bottom, right, top) = (corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }

    /// <summary>The middle and size of what an overlay over the rectangle has to cover, in the world.</summary>
    public static void GetOverlayParams(this RectTransform rect, out Vector3 pos, out float width, out float height)
    {
        rect.GetAABB(out var left, out var top, out var right, out var bottom);
        pos = new Vector3((left + right) * 0.5f, (bottom + top) * 0.5f, 0);
        (width, height) = (right - left, top - bottom);
    }

    /// <summary>For a place in the world with a size in pixels.</summary>
    public static void GetOverlayParams(this Rect rect, out Vector3 pos, out float width, out float height)
    {
        pos = new Vector3(rect.Center, 0);
        (width, height) = (rect.Width * 0.01f, rect.Height * 0.01f);
    }

    /// <summary>Makes the box relative to the point.</summary>
    public static void Reverse(this Vector3 pos, ref float left, ref float top, ref float right, ref float bottom)
        => (left, top, right, bottom) = (left - pos.X, top - pos.Y, right - pos.X, bottom - pos.Y);

    /// <summary>Grows the rectangle by margins.</summary>
    public static void Expands(this RectTransform rect, float left, float top, float right, float bottom)
        => rect.AddOffsets(-left, -bottom, right, top);

    public static void AddOffsets(this RectTransform rect, float minX, float minY, float maxX, float maxY)
    {
        rect.OffsetMin += new Vector2(minX, minY);
        rect.OffsetMax += new Vector2(maxX, maxY);
    }

    /// <summary>Fills the parent.</summary>
    public static void SetStretch(this RectTransform rect)
    {
        rect.Pivot = new Vector2(0.5f);
        rect.Stretch();
    }

    public static void ForceRebuildLayoutImmediate(this GameObject? go)
    {
        if (go.Exists())
            Layout.Rebuild(go.Rect!);
    }

    /// <summary>Gives an object of the interface its own place in the order of drawing, and touches if wanted.</summary>
    public static void OverrideUISortingOrder(this GameObject go, int sortingOrder, bool addGraphicRaycaster = false)
    {
        var canvas = go.GetOrAddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayerId = SortingLayers.UIID;
        canvas.SortingOrder = sortingOrder;
        if (addGraphicRaycaster)
            go.GetOrAddComponent<GraphicRaycaster>();
    }

    public static void OverrideUISortingOrder(this Component component, int sortingOrder, bool addGraphicRaycaster = false)
        => component.gameObject.OverrideUISortingOrder(sortingOrder, addGraphicRaycaster);

    public static void SetSprite(this Image? image, Sprite? sprite)
    {
        if (image.Exists())
            image.Sprite = sprite;
    }

    public static void SetSpriteNotNull(this Image? image, Sprite? sprite, bool asNative = false)
    {
        if (!image.Exists() || sprite is null)
            return;
        image.Sprite = sprite;
        if (asNative)
            image.SetNativeSize();
    }
}
