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
    private static readonly PerGame<DrawOrder> current = new(() => new DrawOrder());

    private readonly DrawNode root = new(null);
    private readonly List<DrawNode> nodes = [];
    private readonly List<SpriteMask> masks = [];
    private readonly List<SpriteMask> usedMasks = [];
    private readonly List<DrawItem> items = [];
    private readonly DrawList list = new();
    private DrawNode[] sorted = [];
    private ulong[] keys = [];
    private MaskSpan lastMasks;
    private bool isStale;

    /// <summary>Some of <see cref="usedMasks"/>.</summary>
    private readonly record struct MaskSpan(int First, int Count);

    /// <param name="Masks">Those that show the renderer; none for an unmasked one.</param>
    private readonly record struct DrawItem(Renderer Renderer, MaskSpan Masks);

    public static DrawOrder Current => current.Value;

    public void Add(DrawNode node)
    {
        node.Index = nodes.Count;
        nodes.Add(node);
        isStale = true;
    }

    public void Remove(DrawNode node)
    {
        var last = nodes[^1];
        nodes[node.Index] = last;
        last.Index = node.Index;
        nodes.RemoveAt(nodes.Count - 1);
        node.Index = -1;
        isStale = true;
    }

    public void Add(SpriteMask mask)
    {
        masks.Add(mask);
        isStale = true;
    }

    public void Remove(SpriteMask mask)
    {
        masks.Remove(mask);
        isStale = true;
    }

    /// <summary>An order, a group, a parent or a mask's range isn't what it was.</summary>
    public void Changed() => isStale = true;

    private void Sort()
    {
        if (!isStale)
            return;
        isStale = false;
        var count = nodes.Count;
        if (sorted.Length < count)
            (sorted, keys) = (new DrawNode[count * 2], new ulong[count * 2]);
        root.FirstChild = root.LastChild = null;
        for (var i = 0; i < count; i++)
        {
            var node = nodes[i];
            (sorted[i], keys[i]) = (node, node.Key);
            node.FirstChild = node.LastChild = null;
            node.Group = GroupOf(node.Owner!.gameObject, node);
        }
        Array.Clear(sorted, count, sorted.Length - count);
        Array.Sort(keys, sorted, 0, count);
        for (var i = 0; i < count; i++)
            sorted[i].Group!.Append(sorted[i]);

        foreach (var mask in masks)
            mask.Group = GroupOf(mask.gameObject, null);
        items.Clear();
        usedMasks.Clear();
        lastMasks = default;
        Collect(root);
    }

    private DrawNode GroupOf(GameObject gameObject, DrawNode? itself)
    {
        for (var at = gameObject.transform; at is not null; at = at.Parent)
        {
            if (at.gameObject.DrawGroup is { } group && group != itself)
                return group;
        }
        return root;
    }

    private void Collect(DrawNode group)
    {
        for (var node = group.FirstChild; node is not null; node = node.Next)
        {
            if (node.Renderer is not { } renderer)
                Collect(node);
            else if (!renderer.IsMasked)
                items.Add(new DrawItem(renderer, default));
            else if (FindMasks(node) is { Count: > 0 } found)
                items.Add(new DrawItem(renderer, found));
        }
    }

    /// <summary>A mask shows what stands beside it, and what is in a group that stands beside it.</summary>
    private MaskSpan FindMasks(DrawNode masked)
    {
        var first = usedMasks.Count;
        for (var node = masked; node.Group is { } group; node = group)
        {
            foreach (var mask in masks)
            {
                if (mask.Group == group && mask.Covers(node.Key))
                    usedMasks.Add(mask);
            }
        }
        var used = CollectionsMarshal.AsSpan(usedMasks);
        if (used[first..].SequenceEqual(used.Slice(lastMasks.First, lastMasks.Count)))
            usedMasks.RemoveRange(first, lastMasks.Count);
        else
            lastMasks = new MaskSpan(first, usedMasks.Count - first);
        return lastMasks;
    }

    /// <summary>Collects what every camera sees and hands it to the renderer; nothing is done when nobody looks.</summary>
    public static void Draw(IFrameRenderer? renderer)
    {
        if (renderer is null)
            return;
        var order = Current;
        order.Sort();
        order.list.Clear();
        foreach (var camera in Camera.Working)
            order.Draw(camera);
        renderer.Draw(order.list);
    }

    /// <summary>The topmost part of the interface at a point of the window that takes touches.</summary>
    public Graphic? Hit(Vector2 pixels, out Camera? through)
    {
        Sort();
        for (var i = Camera.Working.Count - 1; i >= 0; i--)
        {
            through = Camera.Working[i];
            var point = through.ScreenToWorld(pixels);
            for (var k = items.Count - 1; k >= 0; k--)
            {
                if (items[k].Renderer is Canvas canvas && (through.CullingMask >> canvas.gameObject.Layer & 1) != 0
                    && canvas.Hit(new Vector2(point.X, point.Y)) is { } hit)
                    return hit;
            }
        }
        through = null;
        return null;
    }

    private void Draw(Camera camera)
    {
        list.BeginPass(camera.WorldToClip, camera.Viewport, camera.Background);
        var view = camera.View;
        var layers = camera.CullingMask;
        var shown = default(MaskSpan);
        foreach (var (renderer, itsMasks) in CollectionsMarshal.AsSpan(items))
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
                renderer.Draw(list, state);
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
            usedMasks[i].Draw(list, use);
    }
}
