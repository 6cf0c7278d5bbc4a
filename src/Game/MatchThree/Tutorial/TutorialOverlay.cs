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
[Template(TutorialConfig.Folder + "Overlay")]
public sealed class TutorialOverlay : Component, IBuildsItself, IExhibit
{
    /// <summary>In pixels.</summary>
    private const float Far = 20000;

    private static readonly Color _shade = Color.Parse("#2a1f4d");

    private readonly RectTransform[] _bands = new RectTransform[4];
    private readonly RectTransform[] _blockers = new RectTransform[4];
    private CanvasGroup _group = null!;
    private Image _hole = null!;

    public float Alpha => _group.Alpha;

    public void Build()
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

    public void Exhibit() => Show(TutorialOverlayParams.CreateCircle(Vector3.Zero, 2, 1), null);

    public void Show(TutorialOverlayParams area, Callback? callback)
    {
        var size = Fit(new Vector2(area.Width, area.Height));
        SetOverlayType(area.ForceFull ? TutorialOverlayType.Full : area.Type);
        SetOverlayPosition(area.Position);
        // The padding is lit, but takes no touches: they would reach the neighbours of a cell.
        if (area.Type == TutorialOverlayType.Full)
            SetRaycastAll();
        else
            SetRaycastOutOfRect(size);

        var end = size + new Vector2(2 * TutorialConfig.OverlayPadding);
        var start = Fit(TutorialHelper.GetSizeToEnvelopCamera(area.Position, end));
        Animate(TutorialConfig.OverlayEndAlpha, TutorialConfig.OverlayShowDuration, callback,
            t => SetOverlaySize(Vector2.Lerp(start, end, MathF.Sin(t * MathF.PI / 2))));

        Vector2 Fit(Vector2 sides) => area.Type == TutorialOverlayType.Circle ? new Vector2(Math.Max(sides.X, sides.Y)) : sides;
    }

    private void SetOverlayType(TutorialOverlayType type)
    {
        _hole.gameObject.SetActive(type != TutorialOverlayType.Full);
        (_hole.Sprite, _hole.Type) = type == TutorialOverlayType.Circle
            ? (Config.GetSprite("spot-round"), ImageType.Simple)
            : (Config.GetSprite("spot"), ImageType.Sliced);
    }

    private void SetOverlayPosition(Vector3 position) => transform.Position = position;

    private void SetRaycastAll() => SetRaycastOutOfRect(Vector2.Zero);

    private void SetRaycastOutOfRect(Vector2 size) => Frame(_blockers, size);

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
        Frame(_bands, _hole.gameObject.ActiveSelf ? size : Vector2.Zero);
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
