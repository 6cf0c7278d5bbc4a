using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Controls that stand together, in a <see cref="WideFrame"/>: at one end of an upright window, in a column beside the board
/// in a wide one, where they grow with the room. They slide off over the nearest edge, and back.
/// </summary>
public sealed class ControlGroup : Component
{
    /// <summary>Of the column, before it grows.</summary>
    public const float Width = 338;

    private const float UprightDistance = 320;

    private const float MostGrowth = 1.45f;

    /// <summary>On each side of the column.</summary>
    private const float Margin = 18;

    /// <summary>What its parts may stick out of the column.</summary>
    private const float Overhang = 50;

    /// <summary>1 when it has left the window.</summary>
    private float _away;

    /// <summary>In an upright window it leaves upwards (1) or downwards (-1).</summary>
    public int Upright { get; set; }

    /// <summary>In a wide one it stands on the left (-1) or on the right (1).</summary>
    public int Wide { get; set; }

    /// <summary>Its parts are held by the edges of the window, so it is no column.</summary>
    public bool IsAtEdges { get; set; }

    /// <param name="frame">A <see cref="WideFrame"/>.</param>
    public static ControlGroup Add(GameObject frame, string name, int upright, int wide, bool isAtEdges = false)
    {
        var group = frame.RectChild(name).AddComponent<ControlGroup>();
        (group.Upright, group.Wide, group.IsAtEdges) = (upright, wide, isAtEdges);
        return group;
    }

    /// <summary>Both counted from where it is, or where a running slide would end.</summary>
    public void Slide(float from, float to, float duration, Evaluator easer)
    {
        foreach (var running in GetComponents<ActionBehaviour>())
            running.Stop(forceEnd: true);
        (from, to) = (_away + from, _away + to);
        _away = from;
        Place();
        this.PlayAction(CallFuncFloat.Create(FloatController.CreateLerp(from, to, duration, easer), value =>
        {
            _away = value;
            Place();
        }));
    }

    /// <summary>The window may have changed.</summary>
    protected override void OnLateFrame() => Place();

    private void Place()
    {
        var rect = gameObject.Rect!;
        var window = ((RectTransform)rect.Parent!).Size;
        var side = DesignCamera.GetSideRoom(window);
        var isColumn = Screen.IsWide && !IsAtEdges;
        var scale = isColumn ? Math.Clamp((side - 2 * Margin) / Width, 1, MostGrowth) : 1;
        rect.LocalScale = new Vector3(scale, scale, 1);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(isColumn ? 0.5f : 0, 0), new Vector2(isColumn ? 0.5f : 1, 1));
        rect.SizeDelta = new Vector2(isColumn ? Width : 0, 0);
        rect.AnchoredPosition = !Screen.IsWide ? new Vector2(0, Upright * UprightDistance * _away)
            : new Vector2(Wide * ((side + Overhang) * _away + (isColumn ? (window.X - side) / 2 : 0)), 0);
    }
}
