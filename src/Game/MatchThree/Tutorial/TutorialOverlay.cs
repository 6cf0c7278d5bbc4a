using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>
/// Dims the window and closes in on one area. What it draws and where it stops touches are two frames of four bands each,
/// which reach far beyond any window.
/// </summary>
public sealed class TutorialOverlay : Component
{
    /// <summary>In pixels.</summary>
    private const float Far = 20000;

    private static readonly Color _shade = Color.Parse("#2a1f4d");

    private readonly RectTransform[] _bands = new RectTransform[4];
    private readonly RectTransform[] _blockers = new RectTransform[4];
    private CanvasGroup _group = null!;
    private Image _hole = null!;

    public float Alpha => _group.Alpha;

    internal void Build()
    {
        _group = gameObject.AddComponent<CanvasGroup>();
        _group.Alpha = TutorialConfig.OverlayStartAlpha;
        for (var i = 0; i < 4; i++)
        {
            _bands[i] = AddShade("Band").gameObject.Rect!;
            _blockers[i] = gameObject.RectChild("Blocker").With<TouchArea>().Rect!;
        }
        _hole = AddShade("Hole");
    }

    private Image AddShade(string name)
    {
        var image = gameObject.RectChild(name).AddComponent<Image>();
        (image.Color, image.RaycastTarget) = (_shade, false);
        return image;
    }

    public void Show(TutorialOverlayParams area, Callback? callback)
    {
        var isCircle = area.Type == TutorialOverlayType.Circle;
        var size = area.Type == TutorialOverlayType.Full ? Vector2.Zero : new Vector2(area.Width, area.Height);
        if (isCircle)
            size = new Vector2(Math.Max(size.X, size.Y));
        transform.Position = area.Position;
        // The padding is lit, but takes no touches: they would reach the neighbours of a cell.
        Frame(_blockers, size);

        var isLit = area.Type != TutorialOverlayType.Full && !area.ForceFull;
        _hole.gameObject.SetActive(isLit);
        (_hole.Sprite, _hole.Type) = isCircle
            ? (Config.GetSprite("spot-round"), ImageType.Simple)
            : (Config.GetSprite("spot"), ImageType.Sliced);
        var end = size + new Vector2(2 * TutorialConfig.OverlayPadding);
        var start = TutorialHelper.GetSizeToEnvelopCamera(area.Position, end);
        if (isCircle)
            start = new Vector2(Math.Max(start.X, start.Y));
        Animate(TutorialConfig.OverlayEndAlpha, TutorialConfig.OverlayShowDuration, callback,
            t => SetOverlaySize(isLit ? Vector2.Lerp(start, end, MathF.Sin(t * MathF.PI / 2)) : Vector2.Zero));
    }

    /// <summary>Fades out and is gone.</summary>
    public void Hide(float duration, Callback? callback) => Animate(0, duration, () =>
    {
        gameObject.Destroy();
        callback?.Invoke();
    });

    private void Animate(float alpha, float duration, Callback? callback, Action<float>? onStep = null)
    {
        StopRoutines();
        StartRoutine(Steps(Alpha));

        IEnumerator<Wait> Steps(float from)
        {
            for (var time = 0f; ; time += Clock.DeltaTime)
            {
                var t = Math.Min(time / duration, 1);
                _group.Alpha = float.Lerp(from, alpha, t);
                onStep?.Invoke(t);
                if (t >= 1)
                    break;
                yield return Wait.NextFrame;
            }
            callback?.Invoke();
        }
    }

    private void SetOverlaySize(Vector2 size)
    {
        _hole.gameObject.Rect!.SizeDelta = size / transform.Scale.X;
        Frame(_bands, size);
    }

    /// <summary>Lays four rectangles around a hole of that size in the world.</summary>
    private void Frame(RectTransform[] sides, Vector2 size)
    {
        var hole = size / transform.Scale.X;
        var (middle, away) = (new Vector2(0.5f), (hole + new Vector2(Far)) / 2);
        sides[0].Place(middle, new Vector2(Far, hole.Y), new Vector2(-away.X, 0));
        sides[1].Place(middle, new Vector2(Far, hole.Y), new Vector2(away.X, 0));
        sides[2].Place(middle, new Vector2(Far), new Vector2(0, away.Y));
        sides[3].Place(middle, new Vector2(Far), new Vector2(0, -away.Y));
    }
}
