using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Nothing in the game uses these.</content>
public static partial class ExtensionMethods
{
    public static void GetSize(this Camera camera, out float width, out float height)
        => (width, height) = (camera.GetSize().X, camera.GetSize().Y);

    public static void GetBounds(this Camera camera, out float left, out float top, out float right, out float bottom)
        => (left, top, right, bottom) = (camera.GetLeft(), camera.GetTop(), camera.GetRight(), camera.GetBottom());

    public static void GetAABB(this Camera camera, out float left, out float top, out float right, out float bottom)
        => camera.GetBounds(out left, out top, out right, out bottom);

    public static T? GetOrAddComponent<T>(this Component? component) where T : Component, new()
        => component.OrNull()?.gameObject.GetOrAddComponent<T>();

    public static T SafeAddComponent<T>(this GameObject go) where T : Component, new() => go.GetOrAddComponent<T>();

    /// <summary>Of the parent itself, not of those above it.</summary>
    public static T? GetParentComponent<T>(this GameObject go) where T : class => go.transform.Parent?.GetComponent<T>();

    /// <summary>The first in the object at the path and those below it.</summary>
    public static T? GetComponentInChild<T>(this Transform transform, IReadOnlyList<string> path) where T : class
        => transform.GetChild(path)?.GetComponentInChildren<T>();

    /// <summary>One component for each object that has one, inactive objects included.</summary>
    public static void TraverseComponentsInChildren<T>(this Transform transform, Action<T> callback) where T : class
        => transform.BrowseTransforms(item =>
        {
            if (item.GetComponent<T>() is { } component)
                callback(component);
        });

    public static void TraverseComponentsInChildren<T>(this GameObject go, Action<T> callback) where T : class
        => go.transform.TraverseComponentsInChildren(callback);

    /// <summary>The same until the function answers false; the result tells whether all were visited.</summary>
    public static bool BrowseComponentsInChildren<T>(this Transform transform, Func<T, bool> predicate) where T : class
        => transform.BrowseTransforms(item => item.GetComponent<T>() is not { } component || predicate(component));

    /// <summary>Of the first clip of that name, in seconds; 0 when there is none.</summary>
    public static float GetLength(this Animator animator, string name) => animator.Clips.Find(clip => clip.Name == name)?.Length ?? 0;

    /// <summary>On the object, so that it ends with it; at once without a delay.</summary>
    public static void DelayCall(this GameObject go, float delay, Callback? callback)
    {
        if (delay > 0 && callback is not null)
            go.DelayCallFunc(delay, callback);
        else
            callback?.Invoke();
    }

    public static void SetAnimation(this Figure figure, string animationName, Action? callback)
        => figure.Play(animationName, onEnd: callback);

    /// <summary>Plays another clip backwards when there is none of the first name.</summary>
    public static void SetAnimation(this Figure figure, string animationName, string reverseAnimationName, Action? callback)
    {
        if (figure.Has(animationName))
            figure.Play(animationName, onEnd: callback);
        else
            figure.Play(reverseAnimationName, onEnd: callback, isReversed: true);
    }

    public static void Reset(this Figure figure) => figure.Clear();

    /// <summary>Each time a clip on any track comes to that moment.</summary>
    public static void AddEvent(this Figure figure, string eventName, Action callback)
        => figure.EventRaised += name =>
        {
            if (name == eventName)
                callback();
        };

    /// <summary>An object that moves with a part of the figure.</summary>
    public static GameObject? AddBoneFollower(this Figure figure, string boneName)
        => figure.gameObject.GetChildBFS(boneName, includeInactive: true)?.Child(boneName);

    public static void SetSortingOrder(this Figure figure, int order) => figure.gameObject.SetSortingOrder(order);
    public static void SetGrayscale(this Figure? figure, bool isOn) => SetShader(figure, Shaders.SpriteGrayscale, isOn);

    public static void SetPositions(this LineRenderer line, Vector3 start, Vector3 control, Vector3 end, float timeStep)
    {
        line.SetPositions(start);
        AddCurve(line, start, control, end, timeStep);
    }

    /// <summary>Two curves, one behind the other.</summary>
    public static void SetPositions(this LineRenderer line, Vector3 start, Vector3 control, Vector3 end,
        Vector3 control2, Vector3 end2, float timeStep)
    {
        line.SetPositions(start, control, end, timeStep);
        AddCurve(line, end, control2, end2, timeStep);
    }

    private static void AddCurve(LineRenderer line, Vector3 start, Vector3 control, Vector3 end, float timeStep)
    {
        var step = GetStep(timeStep);
        for (var t = step; t < 1; t += step)
            AddFlat(line, Helper.GetQuadBezierPoint(start, control, end, t));
        line.AddPosition(end);
    }

    public static void SetRGB(this Renderer renderer, Vector3 rgb)
        => renderer.SetColor(new Color(rgb.X, rgb.Y, rgb.Z, renderer.GetAlpha()));

    public static float GetAlpha(this Renderer renderer) => renderer.GetColor().A;
    public static void SetAlpha(this Renderer renderer, float alpha) => renderer.SetColor(renderer.GetColor().WithAlpha(alpha));

    /// <summary>Gives every mesh in and below the object a fresh material of its own.</summary>
    public static void UpdateMeshBehaviourMaterials(this Transform transform)
        => transform.TraverseComponentsInChildren<MeshBehaviour>(static mesh =>
        {
            if (mesh.GetComponent<MeshRenderer>() is { } renderer)
                renderer.SharedMaterial = new Material(Shaders.SpriteDefault);
        });

    public static GameObject? GetRootGameObject(this Scene scene, string name, bool includeInactive = false)
        => scene.Roots.FirstOrDefault(root => IsMatch(root, name, includeInactive));

    /// <summary>The names from the root down, joined by "/".</summary>
    public static string GetFullName(this Transform transform) => transform.gameObject.FullName;

    public static string GetFullName(this GameObject? go) => go.OrNull()?.FullName ?? "null";

    /// <summary>The layer by which cameras choose what they show.</summary>
    public static void SetLayer(this GameObject go, int layer) => go.TraverseGameObjects(item => item.Layer = layer);

    /// <summary>The same until the function answers false; the result tells whether all were visited.</summary>
    public static bool BrowseTransforms(this Transform transform, Func<Transform, bool> predicate)
    {
        if (!predicate(transform))
            return false;
        for (int i = 0, count = transform.ChildCount; i < count; i++)
        {
            if (!transform.GetChild(i).BrowseTransforms(predicate))
                return false;
        }
        return true;
    }

    public static void SetShow(this GameObject? go, bool show) => go.OrNull()?.SetActive(show);

    /// <summary>Its own flag, whatever its ancestors' flags are.</summary>
    public static bool IsShow(this Component? component) => component.Exists() && component.gameObject.ActiveSelf;

    public static bool Visible(this Transform? transform) => transform.IsShow();

    /// <summary>Below the main canvas when there is no parent.</summary>
    public static GameObject? CreateUI(this GameObject? template, Transform? parent = null)
        => template.Create(parent.OrNull() ?? Context.MainCanvas?.transform);

    public static T? CreateUI<T>(this GameObject? template, Transform? parent = null) where T : class
        => template.CreateUI(parent)?.GetComponent<T>();

    public static void SafeStop(this ParticleSystem? particles) => particles.OrNull()?.Stop();
    public static void SetSpeed(this ParticleSystem particles, float speed) => particles.SimulationSpeed = speed;
    public static void SetEmissionEnabled(this ParticleSystem particles, bool isEnabled) => particles.EmissionEnabled = isEnabled;

    public static void SetParticleSystemStartColor(this GameObject go, Color color)
        => go.TraverseComponentsInChildren<ParticleSystem>(particles => particles.SetStartColor(color));

    public static void SetParticleSystemSortingOrder(this GameObject go, int order)
        => go.GetComponentInChildren<ParticleSystem>().SetSortingOrder(order);

    public static void AddParticleSystemSortingOrder(this GameObject go, int delta)
    {
        if (go.GetComponentInChildren<ParticleSystem>() is { } particles)
            particles.SortingOrder += delta;
    }

    public static float GetEndTime(this Curve curve) => curve.EndTime;

    /// <summary>Adds the component that hands on that moment of the frame; null for an unknown one.</summary>
    public static UpdateBehaviour? AddUpdateComponent(this GameObject go, UpdateType type) => type switch
    {
        UpdateType.Update => go.AddComponent<UpdateBehaviour.UpdateCallback>(),
        UpdateType.FixedUpdate => go.AddComponent<UpdateBehaviour.FixedUpdateCallback>(),
        UpdateType.LateFixedUpdate => go.AddComponent<UpdateBehaviour.LateFixedUpdateCallback>(),
        UpdateType.LateUpdate => go.AddComponent<UpdateBehaviour.LateUpdateCallback>(),
        _ => null,
    };

    /// <summary>Moves the box so that its pivot lies at its object's place.</summary>
    public static void SetOffset(this Pivot pivot, BoxCollider2D box)
        => box.Offset = box.Size * new Vector2(0.5f - pivot.GetAnchorX(), 0.5f - pivot.GetAnchorY());

    public static Pivot ToHorizontal(this Pivot pivot) => pivot.GetAnchorX() switch
    {
        0 => Pivot.Left,
        1 => Pivot.Right,
        _ => Pivot.Center,
    };

    public static Pivot ToVertical(this Pivot pivot) => pivot.GetAnchorY() switch
    {
        0 => Pivot.Bottom,
        1 => Pivot.Top,
        _ => Pivot.Center,
    };

    public static void SetLocalPosition(this Component? component, Vector3 position)
    {
        if (component.Exists())
            component.transform.LocalPosition = position;
    }

    public static void SetScale(this GameObject? go, Vector3 scale)
    {
        if (go.Exists())
            go.transform.LocalScale = scale;
    }

    public static void ResetScale(this GameObject go) => go.transform.ResetScale();
    public static void ResetRotation(this Component component) => component.transform.LocalAngle = 0;

    /// <summary>In the world.</summary>
    public static void SetAngle(this Transform transform, float angle) => transform.Angle = angle;

    public static float GetAngle(this Transform transform) => transform.Angle;

    /// <summary>Mirrors by the sign of the scale, whatever its size.</summary>
    public static void SetFlipX(this Transform transform, bool flip)
    {
        var scale = transform.LocalScale;
        transform.LocalScale = scale with { X = flip ? -Math.Abs(scale.X) : Math.Abs(scale.X) };
    }

    public static void SetFlipX(this GameObject go, bool flip) => go.transform.SetFlipX(flip);

    /// <summary>Moves beside the sibling, this many places behind it, and stays where it is in the world.</summary>
    public static void SetSibling(this Transform transform, Transform sibling, int deltaIndex)
    {
        transform.SetParent(sibling.Parent);
        transform.SiblingIndex = sibling.SiblingIndex + deltaIndex;
    }

    /// <summary>Back to its cell.</summary>
    public static void ResetPosition(this Entity entity) => entity.transform.Position = entity.Position;

    public static float GetWidth(this RectTransform rect) => rect.Size.X;
    public static float GetHeight(this RectTransform rect) => rect.Size.Y;

    public static void GetSize(this RectTransform rect, out float width, out float height)
        => (width, height) = (rect.Size.X, rect.Size.Y);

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

    public static void OverrideUISortingOrder(this Component component, int sortingOrder, bool addGraphicRaycaster = false)
        => component.gameObject.OverrideUISortingOrder(sortingOrder, addGraphicRaycaster);

    /// <summary>Of the group on its object, else of the first renderer in or below it.</summary>
    public static int GetSortingLayerID(this Component component)
        => component.GetComponent<SortingGroup>()?.SortingLayerId ?? component.GetComponentInChildren<Renderer>()?.SortingLayerId ?? 0;

    public static void SetSortingLayerID(this Renderer? renderer, int id)
    {
        if (renderer.Exists())
            renderer.SortingLayerId = id;
    }

    public static int GetSortingOrder(this GameObject? go) => FindSorted(go)?.SortingOrder ?? 0;
    public static int GetSortingOrder(this Renderer? renderer) => renderer.OrNull()?.SortingOrder ?? 0;

    public static void SetSortingOrder(this GameObject? go, int order)
    {
        if (FindSorted(go) is { } sorted)
            sorted.SortingOrder = order;
    }

    /// <summary>The layer's place in the order of layers, which is also its id.</summary>
    public static int GetSortingLayerIndex(this Renderer? renderer) => renderer.OrNull()?.SortingLayerId ?? 0;

    public static void SetSortingLayerIndex(this Renderer? renderer, int index) => renderer.SetSortingLayerID(index);

    public static void SetSpriteSortingOrder(this GameObject go, int order)
        => go.GetComponentInChildren<SpriteRenderer>().SetSortingOrder(order);

    public static void SetSortingGroupSortingOrder(this GameObject go, int order)
    {
        if (go.GetComponent<SortingGroup>() is { } group)
            group.SortingOrder = order;
    }

    public static Vector2 GetSizeInPixels(this Sprite sprite) => sprite.PixelSize;
    public static float GetExtentLeft(this Sprite sprite) => sprite.Size.X * sprite.Pivot.X;
    public static float GetExtentRight(this Sprite sprite) => sprite.Size.X * (1 - sprite.Pivot.X);
    public static float GetExtentBottom(this Sprite sprite) => sprite.Size.Y * sprite.Pivot.Y;
    public static float GetExtentTop(this Sprite sprite) => sprite.Size.Y * (1 - sprite.Pivot.Y);
    public static float GetBorderLeftRight(this Sprite sprite) => (sprite.Border.Left + sprite.Border.Right) / sprite.PixelsPerUnit;
    public static Vector2 GetSpriteSize(this SpriteRenderer renderer) => renderer.Sprite?.Size ?? default;

    /// <summary>The corners: left bottom, left top, right bottom, right top.</summary>
    public static void GetUVs(this Sprite sprite, out Vector2 uv0, out Vector2 uv1, out Vector2 uv2, out Vector2 uv3)
    {
        sprite.GetUVs(out var left, out var top, out var right, out float bottom);
        (uv0, uv1, uv2, uv3) = (new(left, bottom), new(left, top), new(right, bottom), new(right, top));
    }

    /// <summary>Here the inner lines are measured from the edges of the texture, not of the sprite.</summary>
    public static void GetUVs(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        sprite.GetUVs(out uvLeft, out uvTop, out uvRight, out uvBottom);
        var (left, bottom, right, top) = GetBorderUVs(sprite);
        (uvX, uvY, uvZ, uvW) = sprite.Texture is null ? default : (left, bottom, 1 - right, 1 - top);
    }

    public static void GetHorizontalUVs2(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvZ)
        => sprite.GetUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out uvX, out _, out uvZ, out _);

    public static void GetUVLTRBXZ(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvZ)
        => sprite.GetHorizontalUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out uvX, out uvZ);

    public static void GetUVLTRBYW(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvY, out float uvW)
        => sprite.GetUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out _, out uvY, out _, out uvW);

    /// <summary>The borders in pixels and the inner lines. False, and all 0, for a sprite without borders or texture.</summary>
    public static bool GetBorderAndUVs(this Sprite? sprite, out float borderLeft, out float borderTop,
        out float borderRight, out float borderBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        borderLeft = borderTop = borderRight = borderBottom = uvX = uvY = uvZ = uvW = 0;
        if (sprite?.Texture is null || sprite.Border.IsEmpty)
            return false;
        (borderLeft, borderBottom, borderRight, borderTop) = sprite.Border;
        sprite.GetUVs2(out _, out _, out _, out _, out uvX, out uvY, out uvZ, out uvW);
        return true;
    }

    public static void SetSpriteIfNotNull(this SpriteRenderer? renderer, Sprite? sprite)
    {
        if (sprite is not null)
            renderer.SetSprite(sprite);
    }

    /// <summary>Takes the template's local place and, when both objects have a sprite renderer themselves, its sprite.</summary>
    public static void SetSprite(this GameObject go, GameObject template)
    {
        go.transform.LocalPosition = template.transform.LocalPosition;
        if (go.GetComponent<SpriteRenderer>() is { } renderer && template.GetComponent<SpriteRenderer>() is { } model)
            renderer.Sprite = model.Sprite;
    }

    public static float GetSpriteWidth(this GameObject? go) => FindSprite(go)?.Size.X ?? 0;
    public static float GetSpriteHeight(this GameObject? go) => FindSprite(go)?.Size.Y ?? 0;
    public static void SetSpriteWidth(this GameObject? go, float width) => FindSprite(go)?.SetWidth(width);
    public static void SetSpriteHeight(this GameObject? go, float height) => FindSprite(go)?.SetHeight(height);

    public static void SetSpriteSize(this GameObject? go, float width, float height)
    {
        if (FindSprite(go) is { } renderer)
            renderer.Size = new Vector2(width, height);
    }

    public static void SetMaskEnabled(this Component? component, bool isEnabled) => component.OrNull()?.transform.SetMaskEnabled(isEnabled);
}
