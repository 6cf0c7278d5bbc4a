using System;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupNotice : IPool
{
    void OnShowNotice(string message);

    /// <summary>Makes the tip that shows small, and puts it over what the player has just tapped.</summary>
    void MoveToPointer();
}

/// <summary>A short tip that comes and goes by itself and is in nobody's way. A new one takes the place of the old.</summary>
[PoolTemplate(typeof(IPopupNotice), "Popups/PopupNotice")]
public sealed class PopupNotice : Component, IPopupNotice, IBuildsItself, IExhibit
{
    private const string Show = "Show";

    private const float Width = 640, Height = 96;

    /// <summary>Hardly larger than a button.</summary>
    private const float SmallWidth = 230, SmallHeight = 112;

    private GameObject _notice = null!;
    private GameObject _text = null!;
    private bool _isBelow;
    private bool _isAtPointer;

    public Type PoolType => typeof(IPopupNotice);

    public void Build()
    {
        gameObject.Sized(Width, Height).Hidden().With<Animator>();
        _notice = gameObject.RectChild("Notice").Image("ui/notice").Sized(Width, Height)
            .With<CanvasGroup>(static group => group.BlocksRaycasts = false);
        _text = _notice.RectChild("Text").Stretched(20, 6, 20, 10).Text("", 32, Color.White);
    }

    public void OnShowNotice(string message)
    {
        PanelHelper.SetText(_text, message);
        _notice.Sized(Width, Height);
        (_isBelow, _isAtPointer) = (false, false);
        OnLateFrame();
        gameObject.SetActive(true);
        var animator = GetComponent<Animator>()!;
        animator.IsUnscaled = true;
        animator.Clips.Clear();
        animator.Clips.Add(CreateClip(ReadingTime.Of(message)));
        animator.Play(Show, () => gameObject.SetActive(false));
    }

    protected override void OnLateFrame()
    {
        // A popup that opens meanwhile comes to the front.
        transform.SetAsLastSibling();
        if (_isAtPointer)
            return;
        // A popup leaves room only below it. When that closes, the tip doesn't jump back.
        _isBelow |= transform.Parent?.GetComponentInChildren<WindowCover>() is not null;
        // A wide window has its boards in the middle, nearly up to its edges.
        gameObject.Anchored(_isBelow ? Anchor.Bottom : Anchor.Top, 0, _isBelow ? 4 : Screen.IsWide ? -4 : -170);
    }

    private static Clip CreateClip(float leave)
    {
        var end = leave + 0.3f;
        return new Clip(Show)
        {
            { "Notice", ClipProperty.Alpha, $"0:0 0.08:1 {leave}:1 {end}:0" },
            { "Notice", ClipProperty.Scale, "0:0.6 0.14:1.06 0.22:1" },
            { "Notice", ClipProperty.Y, $"0:-30 0.14:0 {leave}:0 {end}:60" },
        };
    }

    public void MoveToPointer()
    {
        if (Context.MainCamera is not { } camera || transform.Parent?.gameObject.Rect is not { } screen)
            return;
        var pointer = screen.ToLocal(camera.ScreenToWorld(Input.Pointer));
        var room = (camera.GetSize() / CanvasScaler.PixelSize - new Vector2(SmallWidth, SmallHeight)) / 2 - new Vector2(12);
        _isAtPointer = true;
        _notice.Sized(SmallWidth, SmallHeight);
        var place = Vector2.Clamp(new Vector2(pointer.X, pointer.Y + SmallHeight / 4), -room, room);
        gameObject.Anchored(Anchor.Center, place.X, place.Y);
    }

    public void Exhibit()
    {
        OnShowNotice(TextManager.GetText(TextID.Unlock_At_Level_Format, 120));
        MoveToPointer();
    }
}
