/*
 * Opens and closes the shared overlay and places the shared hand; both are made on first use and
 * then reused. The ShowOverlay variants for a position, a control or a lane turn their target into
 * a rectangle and end in the one that takes a measure. That one closes a hole that still shows and
 * opens the new one when the closing calls back. Callbacks follow the last step of an animation,
 * or come at once where nothing has to be hidden.
 */
using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>What all tutorials share: one dark overlay with a hole, one hand and one text. They go with their scene.</summary>
public static partial class TutorialHelper
{
    public const float OverlayBorder = 0.2f;
    public const float OverlayHExpand = 0.2f;
    public const float OverlayVExpand = 0.25f;

    private const float TopRowVExpand = 0.15f;

    private static readonly PerGame<TutorialRectOverlay?> _overlay = new();
    private static readonly PerGame<GameObject?> _hand = new();

    /// <summary>
    /// A missing overlay counts as null and is made again here. Code that just hides reads the
    /// field instead, and so makes none.
    /// </summary>
    public static TutorialRectOverlay Overlay => _overlay.Value = _overlay.Value.OrNull() ?? CreateOverlay();

    public static GameObject Hand => _hand.Value = _hand.Value.OrNull() ?? TutorialFactory.Instance!.HandPrefab.Copy().Hidden();

    private static MainGameConfig Config => MainGameConfig.Instance!;

    private static TutorialRectOverlay CreateOverlay()
    {
        var overlay = TutorialFactory.Instance!.RectOverlayPrefab.Copy().Hidden().GetComponent<TutorialRectOverlay>()!;
        overlay.Construct();
        overlay.SetAlpha(Config.TutorialOverlayStartAlpha);
        return overlay;
    }

    /// <summary>A hole that shows already closes first; if it was still opening, its callback never comes.</summary>
    /// <param name="duration">Negative for the usual one.</param>
    public static void ShowOverlay(Vector3 position, float width, float height, Callback? callback, float duration = -1)
        => ShowOverlay(() => new Rect(new Vector2(position.X - width / 2, position.Y - height / 2), new Vector2(width, height)),
            callback, duration);

    /// <param name="measure">Asked again whenever the window has changed.</param>
    public static void ShowOverlay(Func<Rect> measure, Callback? callback, float duration = -1)
    {
        var overlay = Overlay;
        if (overlay.gameObject.ActiveSelf)
        {
            // The callback starts this method again, by then with the overlay inactive. The given
            // duration is dropped on this way, and -1 picks the configured one.
            HideOverlay(() => ShowOverlay(measure, callback, -1));
            return;
        }
        var hole = measure();
        // ForceUpdate asks this when the view's size has changed. Writing to the captured hole
        // also gives the running animation below its new end size.
        overlay.Measure = () => hole = measure();
        var (position, width, height) = (new Vector3(hole.Center, 0), hole.Width, hole.Height);
        if (duration < 0)
            duration = Config.TutorialOverlayShowDuration;
        var extra = Config.TutorialOverlayExtra;
        var margin = MainGame.Active ? extra * Board.Instance.CellSize : extra + Configs.BoardCellSize;
        // The margin counts on both sides: with one extra cell of size 0.8, a hole 2 wide starts
        // at 2 + 1.6 = 3.6 and shrinks to 2.
        var (startWidth, startHeight) = (width + 2 * margin, height + 2 * margin);
        // With a negative extra the margin would make the start smaller than the hole, so both
        // sizes are replaced.
        if (extra < 0)
            GetSizeToEnvelopCamera(position, width, height, out startWidth, out startHeight);
        overlay.SetPosition(position);
        overlay.SetOverlaySize(startWidth, startHeight);
        overlay.ForceUpdate();
        overlay.gameObject.SetActive(true);
        overlay.PlayAction(Sequence.Create(Parallel.Create(
            CallFuncFloat.Create(LerpFloatController.Create(0, 1, duration, Easers.SineOut),
                part => overlay.SetOverlaySize(float.Lerp(startWidth, hole.Width, part), float.Lerp(startHeight, hole.Height, part))),
            FadeOverlay(Config.TutorialOverlayEndAlpha, duration)), callback));
    }

    /// <summary>Over a control.</summary>
    public static void ShowOverlay(RectTransform rectTransform, Callback? callback, float duration = -1)
        => ShowOverlay(() => GetHole(rectTransform), callback, duration);

    public static Rect GetHole(RectTransform control)
    {
        control.GetAABB(out var left, out var top, out var right, out var bottom);
        control.GetComponent<Padding>()?.Add(ref left, ref top, ref right, ref bottom);
        var border = OverlayBorder * CanvasScaler.PixelSize * Sprite.DefaultPixelsPerUnit;
        return new Rect(new Vector2(left - border, bottom - border), new Vector2(right - left + 2 * border, top - bottom + 2 * border));
    }

    /// <summary>Over a straight lane.</summary>
    public static void ShowOverlay(Cell startCell, Cell endCell, Direction direction, Callback? callback)
    {
        GetPositionAndSize(startCell, endCell, direction, out var position, out var width, out var height);
        ShowOverlay(position, width, height, callback);
    }

    /// <param name="force">At once; a hole that is still opening calls back first.</param>
    public static void HideOverlay(Callback? callback, bool force = false)
    {
        if (_overlay.Value.OrNull() is not { gameObject.ActiveSelf: true } overlay)
        {
            callback?.Invoke();
            return;
        }
        // Ends the opening first; otherwise its fade and the one below would both set the alpha.
        overlay.StopAction(force);
        if (force)
            Hide();
        else
            overlay.PlayAction(Sequence.Create(FadeOverlay(0, Config.TutorialOverlayHideDuration), Hide));

        void Hide()
        {
            // The next opening fades from this 0, whereas a new overlay begins at
            // TutorialOverlayStartAlpha. The object is switched off before the callback, which may
            // call ShowOverlay and would otherwise find the old hole still active.
            overlay.SetAlpha(0);
            overlay.gameObject.SetActive(false);
            callback?.Invoke();
        }
    }

    private static CallFuncFloat FadeOverlay(float alpha, float duration)
        => CallFuncFloat.Create(LerpFloatController.Create(Overlay.OverlayAlpha, alpha, duration), Overlay.SetAlpha);

    public static void GetPositionAndSize(
        Cell startCell, Cell endCell, Direction direction, out Vector3 position, out float width, out float height)
    {
        var (size, scale) = (Board.Instance.CellSize, Board.Instance.CellScale);
        var middle = (startCell.Position + endCell.Position) / 2;
        width = size + OverlayHExpand * scale;
        height = size + (startCell.Row < 1 ? TopRowVExpand : OverlayVExpand) * scale;
        if (direction is Direction.Left or Direction.Right)
        {
            // Columns 1 to 3 with size and scale 1 give 1 + 0.2 + 2 = 3.2, centred on column 2.
            // The other axis is taken from the start cell.
            width += size * Math.Abs(endCell.Column - startCell.Column);
            position = startCell.Position with { X = middle.X };
        }
        else
        {
            height += size * Math.Abs(endCell.Row - startCell.Row);
            position = startCell.Position with { Y = middle.Y };
        }
    }

    /// <summary>The size of a hole at this position in which the whole view lies.</summary>
    public static void GetSizeToEnvelopCamera(Vector3 position, float width, float height, out float envelopWidth, out float envelopHeight)
    {
        var view = Context.MainCamera!.GetSize();
        (envelopWidth, envelopHeight) = (Envelop(position.X, width, view.X), Envelop(position.Y, height, view.Y));

        static float Envelop(float middle, float size, float viewSize)
        {
            // The view is taken as centred on 0. With a view of 10 and a hole of 2 at 2, the gap
            // is 6 below and 2 above; the larger one on both sides gives 2 * 6 + 2 = 14, which
            // reaches from -5 to 9.
            var gap = Math.Max(0, middle - size / 2 + viewSize / 2);
            return 2 * Math.Max(gap, viewSize - gap - size) + size;
        }
    }

    /// <param name="getPlace">It may move when the window changes.</param>
    public static GameObject ShowHand(Func<Vector3> getPlace)
    {
        // The hand is shared, so a turn left by an earlier use is undone. Setting GetPlace also
        // moves it before it becomes visible.
        var hand = Hand.Turned(0);
        hand.GetComponent<PointingHand>()!.GetPlace = getPlace;
        hand.SetActive(true);
        hand.GetComponentInChildren<Animator>()!.Play(HandTemplate.Loop);
        return hand;
    }

    public static void HideHand() => _hand.Value.OrNull()?.SetActive(false);
}
