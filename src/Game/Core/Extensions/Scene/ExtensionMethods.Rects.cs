/*
 * Moves and measures rectangles, puts objects into their own drawing order and swaps the sprites
 * of images. The methods share no state and write straight to the component they are given, adding
 * a canvas or raycaster where one is needed.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

// Rectangles of the interface.
public static partial class ExtensionMethods
{
    /// <summary>
    /// The position is a struct, so a changed copy is assigned back; y keeps its value.
    /// </summary>
    public static void SetAnchoredPositionX(this RectTransform rect, float x)
        => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    public static void SetAnchoredPositionY(this RectTransform rect, float y)
        => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>Its box in the world.</summary>
    public static void GetAABB(this RectTransform rect, out float left, out float top, out float right, out float bottom)
    {
        // Corner 0 is read as bottom left and corner 2 as top right, which presumes a rectangle
        // that isn't turned.
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        (left, bottom, right, top) = (corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }

    /// <summary>Gives an object of the interface its own place in the order of drawing, and touches if wanted.</summary>
    public static void OverrideUISortingOrder(this GameObject go, int sortingOrder, bool addGraphicRaycaster = false)
    {
        var canvas = go.GetOrAddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayerId = SortingLayers.UIID;
        canvas.SortingOrder = sortingOrder;
        // Only ever adds: a later call with false leaves an existing raycaster in place.
        if (addGraphicRaycaster)
            go.GetOrAddComponent<GraphicRaycaster>();
    }

    /// <summary>
    /// A null sprite is assigned too and clears the image, unlike in SetSpriteNotNull.
    /// </summary>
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
        // Comes after the assignment, because the native size is that of the sprite now shown.
        if (asNative)
            image.SetNativeSize();
    }
}
