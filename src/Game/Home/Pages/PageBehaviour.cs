using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Slides one page of the home screen in and out, and tells what stands in it.</summary>
internal sealed class PageBehaviour : Component
{
    private const float Duration = 0.25f;
    private const float Distance = 720;

    private ButtonMainMenu _tab = null!;
    private CanvasGroup _group = null!;
    private IPointerDrag _scroller = null!;
    private bool _isHeld;

    /// <summary>0 in front, -1 and 1 gone to the left and to the right.</summary>
    private float _place;
    private float _target;

    public MainPanelID ID { get; private set; }

    /// <summary>It has been shown once.</summary>
    public bool IsBuilt { get; private set; }

    public MenuPage Page { get; private set; } = null!;

    public void Construct(MainPanelID id, MenuPage page, ButtonMainMenu tab, IPointerDrag scroller)
        => (ID, Page, _tab, _scroller, _group) = (id, page, tab, scroller, gameObject.AddComponent<CanvasGroup>());

    public void Show(int fromSide)
    {
        if (!gameObject.ActiveSelf)
            _place = fromSide;
        MoveTo(0);
        var isNew = !IsBuilt;
        IsBuilt = true;
        if (isNew)
            Page.Build(gameObject);
        gameObject.SetActive(true);
        if (isNew)
        {
            Tell<IScrollRect>(part => part.SetScrollConflic(_scroller));
            Tell<IInitPage>(static part => part.OnInit());
        }
        Tell<IShowPage>(static part => part.OnShowPage());
    }

    public void Hide(int toSide)
    {
        MoveTo(toSide);
        Tell<IHidePage>(static part => part.OnHidePage());
    }

    /// <summary>Holds it this many pixels to the right of its place.</summary>
    public void Pull(float way)
    {
        // The easing of Place, undone.
        var away = Math.Min(1, Math.Abs(way) / Distance);
        (_place, _isHeld) = (Math.Sign(way) * MathF.Acos(1 - 2 * away) / MathF.PI, true);
        Place();
    }

    public void Release() => _isHeld = false;

    private void Tell<T>(Action<T> tell) where T : class
        => Array.ForEach(gameObject.GetComponentsInChildren<T>(includeInactive: true), tell);

    private void MoveTo(int target)
    {
        (_target, _isHeld) = (target, false);
        _group.BlocksRaycasts = target == 0;
        _tab.SetSelected(target == 0);
        Place();
    }

    protected override void OnFrame()
    {
        if (_place == _target || _isHeld)
            return;
        var step = Clock.UnscaledDeltaTime / Duration;
        _place = Math.Abs(_target - _place) <= step ? _target : _place + Math.Sign(_target - _place) * step;
        Place();
        if (_place == _target && _target != 0)
            gameObject.SetActive(false);
    }

    /// <summary>A wide window would show it beside the other page, so it fades too.</summary>
    private void Place()
    {
        var away = Easers.SineInOut(Math.Abs(_place));
        gameObject.Rect!.AnchoredPosition = new Vector2(Math.Sign(_place) * away * Distance, 0);
        _group.Alpha = 1 - away * away;
    }
}
