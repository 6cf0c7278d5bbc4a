using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>How it appears, shines, answers a finger and goes.</content>
public abstract partial class Entity
{
    public const float HighlightEndScaleFactor = 1.2f;
    public const float HighlightDuration = 0.4f;
    public const float LayoutDeltaY = 2.7f;
    public const float LayoutFallDuration = 0.1f;
    public const float LayoutZoomDuration = 0.4f;
    public const float AppearDuration = 0.3f;
    public const float DestroyedTime = 0.2f;

    private float _touchedAnimTime;
    private bool _hiding;

    public bool Hiding => _hiding;

    public void Hide()
    {
        transform.LocalScale = Vector3.Zero;
        _hiding = true;
    }

    public void Show()
    {
        transform.LocalScale = Vector3.One;
        _hiding = false;
    }

    /// <summary>Shrinks the object (its own without one) to nothing.</summary>
    public virtual ActionX CreateDestroyedAction(GameObject? go = null) => Scale.Create(go ?? gameObject, 0, DestroyedTime, null);

    /// <summary>Falls into its place. The answer is how long that takes, below 0 when it is there at once.</summary>
    public virtual float OnLayout(bool isSkip)
    {
        if (isSkip)
        {
            Show();
            return -1;
        }
        SoundManager.PlaySingleSound(SoundFactory.LayoutObject);
        _hiding = false;
        var place = transform.LocalPosition;
        transform.LocalPosition = place with { Y = place.Y + LayoutDeltaY };
        var config = MainGameConfig.Instance!;
        var (x, y) = Direction.IsHorizontal()
            ? (config.BoardLayoutScaleXCurve, config.BoardLayoutScaleYCurve)
            : (config.BoardLayoutScaleYCurve, config.BoardLayoutScaleXCurve);
        this.PlayAction(Parallel.Create(
            Move1D.CreateMoveLocalY(gameObject, FloatController.CreateLerp(place.Y + LayoutDeltaY, place.Y, LayoutFallDuration)),
            Scale.Create(gameObject, FloatController.CreateAnimationCurve(x, LayoutZoomDuration),
                FloatController.CreateAnimationCurve(y, LayoutZoomDuration))));
        return LayoutZoomDuration;
    }

    /// <summary>Shines as one of the things that the goal counts.</summary>
    public virtual float OnHighlight(int index, bool isSkip)
    {
        if (isSkip)
            return -1;
        SoundManager.PlaySound(SoundFactory.GetHighlightTarget(index));
        return PlayHighlight();
    }

    public virtual float PlayHighlight() => PlayHighlight(gameObject);

    public static float PlayHighlight(GameObject go)
    {
        PlayFromRest(go, "Highlight", CreateHighlight);
        return HighlightDuration;
    }

    /// <summary>Gives way under a finger and springs back.</summary>
    public void PlaySquash() => PlayFromRest(gameObject, "Highlight", static go =>
    {
        var scale = go.transform.GetScale();
        return Sequence.Create(
            Scale.Create(go, scale, scale * 0.86f, 0.05f, null),
            Scale.Create(go, scale * 0.86f, scale, 0.15f, Easers.BackOut));
    });

    /// <summary>All start from how the object is, so one that still runs ends first: else it would never get back.</summary>
    private static void PlayFromRest(GameObject go, string name, Func<GameObject, ActionX> create)
    {
        foreach (var runner in go.GetComponents<ActionBehaviour>())
        {
            if (runner.Name == name)
                runner.Stop(forceEnd: true);
        }
        go.PlayAction(create(go)).Name = name;
    }

    public static ActionX CreateHighlight(GameObject go)
    {
        var scale = go.transform.GetScale();
        return Sequence.Create(
            Scale.Create(go, scale, scale * HighlightEndScaleFactor, 0.6f * HighlightDuration, null),
            Scale.Create(go, scale * HighlightEndScaleFactor, scale, 0.4f * HighlightDuration, null));
    }

    public virtual bool CanHighlightJump() => _isLayoutEnabled && Layer == EntityLayer.Object;

    public virtual void OnHighlightJump()
    {
        if (CanHighlightJump())
            HighlightJump(gameObject);
    }

    public static void HighlightJump(GameObject go) => PlayFromRest(go, "HighlightJump", static go =>
    {
        const float height = 0.5f;
        const float time = 0.1f;
        var y = go.transform.LocalPosition.Y;
        return Sequence.Create(
            Move1D.CreateMoveLocalY(go, FloatController.CreateLerp(y, y + height, time)),
            Move1D.CreateMoveLocalY(go, FloatController.CreateLerp(y + height, y, time)));
    });

    public virtual float PlayTouchedAnimation() => 0;

    /// <summary>A new touch plays nothing while the last one still does.</summary>
    public void OnTouched()
    {
        if (_touchedAnimTime <= 0)
            _touchedAnimTime = PlayTouchedAnimation();
    }
}
