/*
 * Keeps one list of components for each repeating callback, so that a run visits just those whose
 * type overrides it. A component that begins to work is queued by Add. BeginFrame drops the ones
 * that have stopped and sorts the queued ones into their lists; Run then walks a single list.
 * Newcomers get no calls until BeginFrame has run.
 */
using System;
using System.Collections.Generic;
using System.Reflection;

namespace Engine;

/// <summary>Calls the working components that want it, in the order in which they began to work.</summary>
internal sealed class FrameLoop
{
    /// <summary>
    /// The index of a name is also the value of its FrameCallback, its place in _lists and its bit
    /// in FrameLists, so all of them must change together.
    /// </summary>
    private static readonly string[] _callbackNames =
    [
        nameof(Component.OnFixedFrame), nameof(Component.OnFrame), nameof(Component.OnAnimation), nameof(Component.OnLateFrame),
        nameof(Component.OnAppPaused), nameof(Component.OnAppFocus), nameof(Component.OnAppQuit),
    ];

    private readonly Dictionary<Type, int> _wanted = [];
    private readonly List<Component>[] _lists = [[], [], [], [], [], [], []];
    private readonly List<Component> _added = [];

    public void Add(Component component) => _added.Add(component);

    /// <summary>New components join; those that stopped working leave.</summary>
    public void BeginFrame()
    {
        for (var kind = 0; kind < _lists.Length; kind++)
        {
            var list = _lists[kind];
            // Closes the gaps in place and keeps the order: with A, B, C and B stopped, C moves
            // from 2 to 1, kept ends at 2 and the last entry is cut off.
            var kept = 0;
            for (var i = 0; i < list.Count; i++)
            {
                var component = list[i];
                if (!component.IsWorking)
                    component.FrameLists &= ~(1 << kind);
                else if (kept++ < i)
                    list[kept - 1] = component;
            }
            list.RemoveRange(kept, list.Count - kept);
        }
        foreach (var component in _added)
        {
            // A component that stopped and resumed between two frames is still listed; its
            // FrameLists bits keep it from being entered, and called, twice.
            var missing = component.IsWorking ? Wanted(component) & ~component.FrameLists : 0;
            for (var kind = 0; missing != 0; kind++, missing >>= 1)
            {
                if ((missing & 1) == 0)
                    continue;
                component.FrameLists |= 1 << kind;
                _lists[kind].Add(component);
            }
        }
        _added.Clear();
    }

    /// <summary>
    /// Looks at a type by reflection once and caches the mask. Overriding OnFrame and OnLateFrame
    /// sets bits 1 and 3, which makes 10.
    /// </summary>
    private int Wanted(Component component)
    {
        var type = component.GetType();
        if (_wanted.TryGetValue(type, out var kinds))
            return kinds;
        for (var kind = 0; kind < _callbackNames.Length; kind++)
        {
            var method = type.GetMethod(_callbackNames[kind], BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public);
            if (method!.DeclaringType != typeof(Component))
                kinds |= 1 << kind;
        }
        _wanted.Add(type, kinds);
        return kinds;
    }

    public void Run(FrameCallback callback, bool argument = false)
    {
        var list = _lists[(int)callback];
        var count = list.Count;
        for (var i = 0; i < count; i++)
        {
            var component = list[i];
            // An earlier callback of this run may have stopped or destroyed it. Destroying sets
            // its flag at once but leaves the working state until removal, so both are asked.
            if (component.IsDestroyed || !component.IsWorking)
                continue;
            try
            {
                switch (callback)
                {
                    case FrameCallback.Fixed: component.OnFixedFrame(); break;
                    case FrameCallback.Frame: component.OnFrame(); break;
                    case FrameCallback.Animation: component.OnAnimation(); break;
                    case FrameCallback.Late: component.OnLateFrame(); break;
                    case FrameCallback.AppPaused: component.OnAppPaused(argument); break;
                    case FrameCallback.AppFocus: component.OnAppFocus(argument); break;
                    case FrameCallback.AppQuit: component.OnAppQuit(); break;
                }
            }
            catch (Exception fault)
            {
                Log.Error($"{component}: {fault}");
            }
        }
    }
}

/// <summary>The callbacks that come again and again; the values are places in the loop's lists.</summary>
internal enum FrameCallback
{
    Fixed,
    Frame,
    Animation,
    Late,
    AppPaused,
    AppFocus,
    AppQuit,
}
