using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Keeps the working renderers of the running game sorted: by layer, order and order of making, a group as one. The
/// order is made anew only in a frame in which something changed it.
/// </summary>
internal sealed class DrawOrder
{
    private static readonly PerGame<DrawOrder> _current = new(() => new DrawOrder());

    private readonly DrawNode _root = new(null);
    private readonly List<DrawNode> _nodes = [];
    private readonly List<SpriteMask> _masks = [];
    private readonly List<SpriteMask> _usedMasks = [];
    private readonly List<DrawItem> _items = [];
    private readonly DrawList _list = new();
    private DrawNode[] _sorted = [];
    private ulong[] _keys = [];
    private MaskSpan _lastMasks;
    private bool _isStale;

    /// <summary>Some of <see cref="_usedMasks"/>.</summary>
    private readonly record struct MaskSpan(int First, int Count);

    /// <param name="Masks">Those that show the renderer; none for an unmasked one.</param>
    private readonly record struct DrawItem(Renderer Renderer, MaskSpan Masks);

    public static DrawOrder Current => _current.Value;

    public void Add(DrawNode node)
    {
        node.Index = _nodes.Count;
        _nodes.Add(node);
        _isStale = true;
    }

    public void Remove(DrawNode node)
    {
        var last = _nodes[^1];
        _nodes[node.Index] = last;
        last.Index = node.Index;
        _nodes.RemoveAt(_nodes.Count - 1);
        node.Index = -1;
        _isStale = true;
    }

    public void Add(SpriteMask mask)
    {
        _masks.Add(mask);
        _isStale = true;
    }

    public void Remove(SpriteMask mask)
    {
        _masks.Remove(mask);
        _isStale = true;
    }

    /// <summary>An order, a group, a parent or a mask's range isn't what it was.</summary>
    public void Changed() => _isStale = true;

    private void Sort()
    {
        if (!_isStale)
            return;
        _isStale = false;
        var count = _nodes.Count;
        if (_sorted.Length < count)
            (_sorted, _keys) = (new DrawNode[count * 2], new ulong[count * 2]);
        _root.FirstChild = _root.LastChild = null;
        for (var i = 0; i < count; i++)
        {
            var node = _nodes[i];
            (_sorted[i], _keys[i]) = (node, node.Key);
            node.FirstChild = node.LastChild = null;
            node.Group = GroupOf(node.Owner!.gameObject, node);
        }
        Array.Clear(_sorted, count, _sorted.Length - count);
        Array.Sort(_keys, _sorted, 0, count);
        for (var i = 0; i < count; i++)
            _sorted[i].Group!.Append(_sorted[i]);

        foreach (var mask in _masks)
            mask.Group = GroupOf(mask.gameObject, null);
        _items.Clear();
        _usedMasks.Clear();
        _lastMasks = default;
        Collect(_root);
    }

    private DrawNode GroupOf(GameObject gameObject, DrawNode? itself)
    {
        for (var at = gameObject.transform; at is not null; at = at.Parent)
        {
            if (at.gameObject.DrawGroup is { } group && group != itself)
                return group;
        }
        return _root;
    }

    private void Collect(DrawNode group)
    {
        for (var node = group.FirstChild; node is not null; node = node.Next)
        {
            if (node.Renderer is not { } renderer)
                Collect(node);
            else if (!renderer.IsMasked)
                _items.Add(new DrawItem(renderer, default));
            else if (FindMasks(node) is { Count: > 0 } found)
                _items.Add(new DrawItem(renderer, found));
        }
    }

    /// <summary>A mask shows what stands beside it, and what is in a group that stands beside it.</summary>
    private MaskSpan FindMasks(DrawNode masked)
    {
        var first = _usedMasks.Count;
        for (var node = masked; node.Group is { } group; node = group)
        {
            foreach (var mask in _masks)
            {
                if (mask.Group == group && mask.Covers(node.Key))
                    _usedMasks.Add(mask);
            }
        }
        var used = CollectionsMarshal.AsSpan(_usedMasks);
        if (used[first..].SequenceEqual(used.Slice(_lastMasks.First, _lastMasks.Count)))
            _usedMasks.RemoveRange(first, _lastMasks.Count);
        else
            _lastMasks = new MaskSpan(first, _usedMasks.Count - first);
        return _lastMasks;
    }

    /// <summary>Collects what every camera sees and hands it to the renderer; nothing is done when nobody looks.</summary>
    public static void Draw(IFrameRenderer? renderer)
    {
        if (renderer is null)
            return;
        var order = Current;
        order.Sort();
        order._list.Clear();
        var first = Camera.Working.Count - 1;
        while (first > 0 && !Camera.Working[first].IsOpaque)
            first--;
        for (var i = Math.Max(first, 0); i < Camera.Working.Count; i++)
            order.Draw(Camera.Working[i]);
        order._list.IsBehindCurtain = Camera.Working is [.., { IsCurtain: true }];
        renderer.Draw(order._list);
    }

    /// <summary>The topmost part of the interface at a point of the window that takes touches.</summary>
    public Graphic? Hit(Vector2 pixels, out Camera? through)
    {
        Sort();
        for (var i = Camera.Working.Count - 1; i >= 0; i--)
        {
            through = Camera.Working[i];
            var point = through.ScreenToWorld(pixels);
            for (var k = _items.Count - 1; k >= 0; k--)
            {
                if (_items[k].Renderer is Canvas canvas && (through.CullingMask >> canvas.gameObject.Layer & 1) != 0
                    && canvas.Hit(new Vector2(point.X, point.Y)) is { } hit)
                    return hit;
            }
        }
        through = null;
        return null;
    }

    private void Draw(Camera camera)
    {
        _list.BeginPass(camera.WorldToClip, camera.Viewport, camera.Background);
        var view = camera.View;
        var layers = camera.CullingMask;
        var shown = default(MaskSpan);
        foreach (var (renderer, itsMasks) in CollectionsMarshal.AsSpan(_items))
        {
            try
            {
                if ((layers >> renderer.gameObject.Layer & 1) == 0 || !renderer.Bounds.Overlaps(view))
                    continue;
                var state = new DrawState(null, renderer.Shading);
                if (itsMasks.Count > 0)
                {
                    if (itsMasks != shown)
                    {
                        Draw(shown, MaskUse.Remove);
                        Draw(itsMasks, MaskUse.Add);
                        shown = itsMasks;
                    }
                    state.MaskUse = MaskUse.Inside;
                }
                renderer.Draw(_list, state);
            }
            catch (Exception fault)
            {
                Log.Error($"{renderer}: {fault}");
            }
        }
    }

    private void Draw(MaskSpan span, MaskUse use)
    {
        for (var i = span.First; i < span.First + span.Count; i++)
            _usedMasks[i].Draw(_list, use);
    }
}
