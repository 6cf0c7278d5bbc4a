using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Place, angle about the z axis in degrees, and scale, relative to the parent. The plane is x and y; z only orders
/// and is added up. A scale of 0 anywhere above is harmless: what has no size in the world maps to 0, never to NaN.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Vector3 _localScale = Vector3.One;
    private float _localAngle;
    private Matrix3x2 _localToWorld = Matrix3x2.Identity;
    private float _worldZ;
    private bool _isDirty = true;

    public Transform? Parent { get; private set; }

    public int ChildCount => _children.Count;

    public Transform GetChild(int index) => _children[index];

    /// <summary>Grows with every change of the world placement: keep it to see whether something moved.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition + new Vector3(Origin, 0);
        set => Offset = value - new Vector3(Origin, 0);
    }

    /// <summary>The local position counted from <see cref="Origin"/>.</summary>
    private protected Vector3 Offset
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            MarkMoved();
        }
    }

    public float LocalAngle
    {
        get => _localAngle;
        set
        {
            if (_localAngle == value)
                return;
            _localAngle = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkMoved();
        }
    }

    /// <summary>From local to world coordinates; rows are the images of the x and y axes and of the origin.</summary>
    public ref readonly Matrix3x2 LocalToWorld
    {
        get
        {
            Refresh();
            return ref _localToWorld;
        }
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return new Vector3(_localToWorld.M31, _localToWorld.M32, _worldZ);
        }
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>The turn in the world, in degrees from 0 up to 360.</summary>
    public float Angle
    {
        get
        {
            var angle = WorldAngle % 360;
            return angle < 0 ? angle + 360 : angle;
        }
        set => LocalAngle = Parent is null ? value : Parent.IsMirrored ? Parent.WorldAngle - value : value - Parent.WorldAngle;
    }

    /// <summary>The product of all scales up to the root.</summary>
    public Vector3 Scale => Parent is null ? _localScale : _localScale * Parent.Scale;

    private float WorldAngle => Parent is null ? _localAngle
        : Parent.IsMirrored ? Parent.WorldAngle - _localAngle : Parent.WorldAngle + _localAngle;

    private bool IsMirrored => _localScale.X * _localScale.Y < 0 != (Parent?.IsMirrored ?? false);

    public Vector3 ToWorld(Vector3 local)
    {
        Refresh();
        var plane = Vector2.Transform(new Vector2(local.X, local.Y), _localToWorld);
        return new Vector3(plane, _worldZ + local.Z);
    }

    public Vector3 ToLocal(Vector3 world)
    {
        Refresh();
        var plane = SafeInverse(new Vector2(world.X, world.Y));
        return new Vector3(plane, world.Z - _worldZ);
    }

    private Vector2 SafeInverse(Vector2 world)
    {
        if (Matrix3x2.Invert(_localToWorld, out var inverse) && float.IsFinite(inverse.M11 + inverse.M12 + inverse.M21 + inverse.M22))
            return Vector2.Transform(world, inverse);
        // One axis may still have a size: project on it, and answer 0 for the one that has none.
        var offset = world - _localToWorld.Translation;
        var x = new Vector2(_localToWorld.M11, _localToWorld.M12);
        var y = new Vector2(_localToWorld.M21, _localToWorld.M22);
        return new Vector2(Along(offset, x), Along(offset, y));
    }

    private static float Along(Vector2 offset, Vector2 axis)
    {
        var length = axis.LengthSquared();
        var result = length > 0 ? Vector2.Dot(offset, axis) / length : 0;
        return float.IsFinite(result) ? result : 0;
    }

    /// <summary>Moves under another parent (or to the root), keeping the place in the world or the local one.</summary>
    public void SetParent(Transform? parent, bool worldPositionStays = true)
    {
        if (ReferenceEquals(parent, Parent))
            return;
        for (var at = parent; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, this))
                throw new InvalidOperationException($"{gameObject.FullName} can't move below itself.");
        }
        var (position, angle, scale) = worldPositionStays ? (Position, Angle, Scale) : default;
        var old = Parent;
        if (old is not null)
            old._children.Remove(this);
        else
            gameObject.Scene?.Remove(gameObject);
        Parent = parent;
        if (parent is not null)
        {
            parent._children.Add(this);
            SetScene(parent.gameObject.Scene);
        }
        else
        {
            gameObject.Scene?.Add(gameObject);
        }
        if (worldPositionStays)
        {
            Position = position;
            Angle = angle;
            LocalScale = parent is null ? scale : Divide(scale, parent.Scale);
        }
        MarkMoved();
        old?.OnChildrenChanged();
        OnParentChanged();
        DrawOrder.Current.Changed();
        var wasActive = gameObject.ActiveInHierarchy;
        gameObject.RefreshActive();
        if (wasActive != gameObject.ActiveInHierarchy && gameObject.Scene is not null && !Construction.IsUnderWay)
            LifeCycle.ActivityChanged(gameObject);
    }

    private static Vector3 Divide(Vector3 scale, Vector3 by)
        => new(by.X == 0 ? 1 : scale.X / by.X, by.Y == 0 ? 1 : scale.Y / by.Y, by.Z == 0 ? 1 : scale.Z / by.Z);

    /// <summary>With all below it. The caller enters and removes roots.</summary>
    internal void SetScene(Scene? scene)
    {
        if (gameObject.Scene == scene)
            return;
        gameObject.Scene = scene;
        foreach (var child in _children)
            child.SetScene(scene);
    }

    /// <summary>The place among its siblings, which is also the order of drawing and of hits in the interface.</summary>
    public int SiblingIndex
    {
        get => Parent is null ? gameObject.Scene?.IndexOf(gameObject) ?? 0 : Parent._children.IndexOf(this);
        set
        {
            if (Parent is null)
            {
                gameObject.Scene?.MoveTo(gameObject, value);
                return;
            }
            var siblings = Parent._children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsChildOf(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, other))
                return true;
        }
        return false;
    }

    internal void Detach()
    {
        if (Parent is not null)
        {
            Parent._children.Remove(this);
            Parent.OnChildrenChanged();
            Parent = null;
        }
        else
        {
            gameObject.Scene?.Remove(gameObject);
        }
    }

    internal virtual void TakePlacement(Transform source, bool inWorld)
    {
        if (inWorld)
        {
            (Position, Angle) = (source.Position, source.Angle);
            LocalScale = Parent is null ? source.Scale : Divide(source.Scale, Parent.Scale);
        }
        else
        {
            (LocalPosition, LocalAngle, LocalScale) = (source.LocalPosition, source.LocalAngle, source.LocalScale);
        }
    }

    /// <summary>Called when a child is added, removed, shown, hidden or moved among its siblings, for layouts.</summary>
    internal virtual void OnChildrenChanged() { }

    internal virtual void OnParentChanged() => Parent?.OnChildrenChanged();

    /// <summary>Where the parent's rectangle puts the origin of this transform; 0 outside the interface.</summary>
    internal virtual Vector2 Origin => default;

    internal void MarkMoved()
    {
        if (_isDirty)
            return;
        _isDirty = true;
        Version++;
        for (var i = 0; i < _children.Count; i++)
            _children[i].MarkMoved();
    }

    private void Refresh()
    {
        if (!_isDirty)
            return;
        var (sin, cos) = _localAngle == 0 ? (0, 1) : MathF.SinCos(_localAngle * (MathF.PI / 180));
        var place = Origin + new Vector2(_localPosition.X, _localPosition.Y);
        var local = new Matrix3x2(
            cos * _localScale.X, sin * _localScale.X,
            -sin * _localScale.Y, cos * _localScale.Y,
            place.X, place.Y);
        if (Parent is null)
        {
            _localToWorld = local;
            _worldZ = _localPosition.Z;
        }
        else
        {
            _localToWorld = local * Parent.LocalToWorld;
            _worldZ = Parent._worldZ + _localPosition.Z;
        }
        _isDirty = false;
    }
}
