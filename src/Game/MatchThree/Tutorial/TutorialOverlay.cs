using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

namespace MatchThree;

/// <summary>Dims the window and closes in on one area. What it draws and where it stops touches are set apart.</summary>
[Template(TutorialConfig.Folder + "Overlay")]
public sealed class TutorialOverlay : UIMeshBehaviour, IBuildsItself, IExhibit
{
    /// <summary>World units beyond each edge of the window, so that rounding leaves no bright line.</summary>
    public const float OverlayExtra = 0.02f;

    /// <summary>The padding is lit, but takes no touches: they would reach the neighbours of a cell.</summary>
    private const float RaycastPadding = TutorialConfig.OverlayPadding;

    /// <summary>In pixels; a blocker reaches beyond any window.</summary>
    private const float Far = 20000;

    private readonly RectTransform[] _blockers = new RectTransform[4];
    private TutorialOverlayType _overlayType;
    private Vector3 _overlayPosition;
    private Vector2 _overlaySize;
    private (Vector3 Place, Vector2 Size) _open;
    private Vector2 _view;

    public override Sprite? ActiveSprite => Config.GetSprite(_overlayType == TutorialOverlayType.Circle ? "spot-round" : "spot");

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    public void Build()
    {
        gameObject.Stretched();
        Color = HoleOverlay.Dark.WithAlpha(TutorialConfig.OverlayStartAlpha);
        for (var i = 0; i < _blockers.Length; i++)
            _blockers[i] = gameObject.RectChild("Blocker").With<TouchArea>().Hidden().Rect!;
    }

    public void Exhibit() => Show(TutorialOverlayParams.CreateCircle(Vector3.Zero, 2, 1), null);

    public void Show(TutorialOverlayParams area, Callback? callback)
    {
        var end = Fit(new Vector2(area.Width, area.Height) + new Vector2(2 * TutorialConfig.OverlayPadding));
        var start = Fit(TutorialHelper.GetSizeToEnvelopCamera(area.Position, end));
        if (area.Type == TutorialOverlayType.Full)
            SetRaycastAll();
        else
            SetRaycastOutOfRect(area.Position, end);
        SetOverlayType(area.ForceFull ? TutorialOverlayType.Full : area.Type);
        SetOverlayPosition(area.Position);
        Animate(TutorialConfig.OverlayEndAlpha, TutorialConfig.OverlayShowDuration, callback,
            t => SetOverlaySize(Vector2.Lerp(start, end, MathF.Sin(t * MathF.PI / 2))));

        Vector2 Fit(Vector2 sides) => area.Type == TutorialOverlayType.Circle ? new Vector2(Math.Max(sides.X, sides.Y)) : sides;
    }

    /// <summary>Fades out and is gone.</summary>
    public void Hide(float duration, Callback? callback) => Animate(0, duration, () =>
    {
        gameObject.Destroy();
        callback?.Invoke();
    });

    public void SetOverlayType(TutorialOverlayType type)
    {
        _overlayType = type;
        SetDirty();
    }

    /// <summary>The middle of the hole, in the world.</summary>
    public void SetOverlayPosition(Vector3 position)
    {
        _overlayPosition = position;
        SetDirty();
    }

    /// <summary>Of the hole, in world units.</summary>
    public void SetOverlaySize(Vector2 size)
    {
        _overlaySize = size;
        SetDirty();
    }

    public void SetRaycastAll() => UseBlockers(false);

    public void SetRaycastOutOfRect(Vector3 position, Vector2 size)
    {
        UseBlockers(true);
        _open = (position, size - new Vector2(2 * RaycastPadding));
        PlaceBlockers();
    }

    /// <summary>The window may have changed.</summary>
    protected override void OnLateFrame()
    {
        if (Context.TutorialCamera?.GetSize() is not { } view || view == _view)
            return;
        _view = view;
        SetDirty();
        PlaceBlockers();
    }

    private void PlaceBlockers()
    {
        var open = ToLocal(_open.Place, _open.Size);
        var (middle, away) = (new Vector2(0.5f), (open.Size + new Vector2(Far)) / 2);
        _blockers[0].Place(middle, new Vector2(Far), open.Center + new Vector2(-away.X, 0));
        _blockers[1].Place(middle, new Vector2(Far), open.Center + new Vector2(away.X, 0));
        _blockers[2].Place(middle, new Vector2(Far), open.Center + new Vector2(0, away.Y));
        _blockers[3].Place(middle, new Vector2(Far), open.Center + new Vector2(0, -away.Y));
    }

    private void UseBlockers(bool areUsed)
    {
        RaycastTarget = !areUsed;
        foreach (var blocker in _blockers)
            blocker.gameObject.SetActive(areUsed);
    }

    protected override void OnPopulateMesh(GraphicMesh vh)
    {
        var camera = Context.TutorialCamera!;
        var view = ToLocal(camera.transform.Position, camera.GetSize() + new Vector2(2 * OverlayExtra));
        GetUVs(ActiveSprite, out var uvLeft, out var uvTop, out var uvRight, out var uvBottom);
        // A point in the drawing's filled corner. The very edge would be mixed with its surroundings on the sheet.
        var (u, v) = (float.Lerp(uvLeft, uvRight, 0.03f), float.Lerp(uvTop, uvBottom, 0.03f));
        if (_overlayType == TutorialOverlayType.Full)
        {
            AddBand(view.XMin, view.YMax, view.XMax, view.YMin);
            return;
        }

        var hole = ToLocal(_overlayPosition, _overlaySize);
        var (left, right) = (Math.Min(view.XMin, hole.XMin), Math.Max(view.XMax, hole.XMax));
        AddBand(left, Math.Max(view.YMax, hole.YMax), right, hole.YMax);
        AddBand(left, hole.YMax, hole.XMin, hole.YMin);
        if (_overlayType == TutorialOverlayType.Circle)
            AddQuad(vh, hole.XMin, hole.YMax, hole.XMax, hole.YMin, uvLeft, uvTop, uvRight, uvBottom);
        else
            AddFrame(vh, hole);
        AddBand(hole.XMax, hole.YMax, right, hole.YMin);
        AddBand(left, hole.YMin, right, Math.Min(view.YMin, hole.YMin));

        void AddBand(float xMin, float yMax, float xMax, float yMin) => AddQuad(vh, xMin, yMax, xMax, yMin, u, v, u, v);
    }

    /// <summary>The nine slices of the drawing but the middle one. Around a small hole they shrink, so that none overlap.</summary>
    private void AddFrame(GraphicMesh vh, Rect hole)
    {
        GetBorders(ActiveSprite, out var left, out var top, out var right, out var bottom);
        GetUVs(ActiveSprite, out var u0, out var v0, out var u3, out var v3, out var u1, out var v2, out var u2, out var v1);
        var fit = Math.Min(1, Math.Min(hole.Width / (left + right), hole.Height / (top + bottom)));
        ReadOnlySpan<float> x = [hole.XMin, hole.XMin + left * fit, hole.XMax - right * fit, hole.XMax];
        ReadOnlySpan<float> y = [hole.YMax, hole.YMax - top * fit, hole.YMin + bottom * fit, hole.YMin];
        ReadOnlySpan<float> u = [u0, u1, u2, u3], v = [v0, v1, v2, v3];
        foreach (var slice in (ReadOnlySpan<int>)[0, 1, 2, 3, 5, 6, 7, 8])
        {
            var (row, column) = Math.DivRem(slice, 3);
            AddQuad(vh, x[column], y[row], x[column + 1], y[row + 1], u[column], v[row], u[column + 1], v[row + 1]);
        }
    }

    private Rect ToLocal(Vector3 worldCenter, Vector2 worldSize)
    {
        var (center, size) = (transform.ToLocal(worldCenter), worldSize / transform.Scale.X);
        return new Rect(new Vector2(center.X, center.Y) - size / 2, size);
    }

    private void Animate(float alpha, float duration, Callback? callback, Action<float>? onStep = null)
    {
        StopRoutines();
        StartRoutine(Steps(Alpha));

        IEnumerator<Pause> Steps(float from)
        {
            for (var time = 0f; ; time += Clock.DeltaTime)
            {
                var t = Math.Min(time / duration, 1);
                Alpha = float.Lerp(from, alpha, t);
                onStep?.Invoke(t);
                if (t >= 1)
                    break;
                yield return Pause.NextFrame;
            }
            callback?.Invoke();
        }
    }
}
