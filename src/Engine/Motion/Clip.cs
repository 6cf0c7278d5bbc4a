using System;
using System.Collections;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// A short motion of an object's parts, written as lines of part, property and curve. A part is named like the object
/// anywhere below the animated one; "" is that itself:
/// <code>
/// new Clip("Jump", then: "Idle")
/// {
///     { "body", ClipProperty.Y, "0:0 0.2:0.3 0.4:0" },
///     { "lamp", new Gradient(red, white) },
///     { "face", (0, open), (0.3f, shut) },
///     { 0.4f, "Landed" },
/// }
/// </code>
/// Let clips move a part, not the object itself, when something else moves that: each would undo the other. A clip never
/// changes once it is written.
/// </summary>
/// <param name="name">Also the name of the state that plays it, and of the trigger that starts that.</param>
/// <param name="loops">Plays again and again; else it stays at its end.</param>
/// <param name="then">The clip that follows by itself.</param>
/// <param name="length">In seconds; at least as long as the longest line.</param>
/// <param name="fade">Seconds in which the parts glide from where they are into this clip.</param>
/// <param name="when">Counts only while the animator's integer of that name has the value.</param>
public sealed class Clip(
    string name, bool loops = false, string? then = null, float length = 0, float fade = 0, (string Name, int Value)? when = null)
    : IEnumerable
{
    private readonly List<ClipLine> _lines = [];
    private readonly List<(float Time, string Name)> _events = [];

    public string Name { get; } = name;

    internal int Id { get; } = Animator.GetId(name);

    public bool Loops { get; } = loops;

    public string? Then { get; } = then;

    public float Fade { get; } = fade;

    public float Length
    {
        get
        {
            var longest = length;
            foreach (var line in _lines)
                longest = Math.Max(longest, line.Curve?.EndTime ?? 0);
            foreach (var (time, _) in _events)
                longest = Math.Max(longest, time);
            return longest;
        }
    }

    internal (string Name, int Value)? When { get; } = when;

    internal List<ClipLine> Lines => _lines;

    internal List<(float Time, string Name)> Events => _events;

    public void Add(string part, ClipProperty property, Curve curve)
        => _lines.Add(new ClipLine(part) { Property = property, Curve = curve });

    /// <summary>Colours over the whole length.</summary>
    public void Add(string part, Gradient colors) => _lines.Add(new ClipLine(part) { Colors = colors });

    /// <summary>Pictures, each from its time on.</summary>
    public void Add(string part, params ReadOnlySpan<(float Time, Sprite? Sprite)> pictures)
        => _lines.Add(new ClipLine(part) { Pictures = pictures.ToArray() });

    /// <summary>An event that the player raises at that time.</summary>
    public void Add(float time, string eventName) => _events.Add((time, eventName));

    public bool HasEvent(string eventName) => _events.Exists(raised => raised.Item2 == eventName);

    IEnumerator IEnumerable.GetEnumerator() => _lines.GetEnumerator();
}

/// <summary>One line of a clip: a curve, colours or pictures.</summary>
internal sealed record ClipLine(string Part)
{
    public ClipProperty Property { get; init; }

    public Curve? Curve { get; init; }

    public Gradient? Colors { get; init; }

    public (float Time, Sprite? Sprite)[]? Pictures { get; init; }

    public void AddTo(ref Pose pose, float time, float length)
    {
        if (Curve is not null)
            pose.Set(Property, Curve.Evaluate(time));
        else if (Colors is not null)
            pose.Color = Colors.Evaluate(length > 0 ? time / length : 1);
        else if (Pictures is not null)
            pose.Sprite = PictureAt(Pictures, time);
    }

    private static Sprite? PictureAt((float Time, Sprite? Sprite)[] pictures, float time)
    {
        Sprite? result = null;
        foreach (var (start, sprite) in pictures)
        {
            if (start <= time)
                result = sprite;
        }
        return result;
    }
}
