/*
 * Holds one part's two places with a duration and an easing for each way, and makes from them the
 * actions that TranslateAnimation runs side by side.
 */
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>A part that slides between two places, counted from its anchors.</summary>
public sealed class TranslateData
{
    public required RectTransform target { get; init; }

    /// <summary>Where it is hidden.</summary>
    public Vector2 startPosition { get; set; }

    public Vector2 endPosition { get; set; }

    public float toStarDuration { get; set; } = 0.2f;

    public float toEndDuration { get; set; } = 0.2f;

    public TranslateAnimation.Direction direction { get; set; }

    public EaseType toStartEase { get; set; }

    public EaseType toEndEase { get; set; }

    /// <summary>
    /// The part is switched off only after its motion, or it would vanish before sliding out.
    /// </summary>
    internal ActionX ToStart()
        => Sequence.Create(Move(startPosition, toStarDuration, toStartEase), () => target.gameObject.SetActive(false));

    internal ActionX ToEnd()
    {
        target.gameObject.SetActive(true);
        return Move(endPosition, toEndDuration, toEndEase);
    }

    private ActionX Move(Vector2 place, float duration, EaseType ease)
    {
        // The other axis keeps its present value: with X, a part at (50, 20) sent to (300, 0) ends
        // at (300, 20).
        var end = direction switch
        {
            TranslateAnimation.Direction.X => target.AnchoredPosition with { X = place.X },
            TranslateAnimation.Direction.Y => target.AnchoredPosition with { Y = place.Y },
            _ => place,
        };
        return AnchoredMove.Create(target, end, duration, ease);
    }
}
