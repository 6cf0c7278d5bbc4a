using Engine;
using Nimbril;
using Pellwright;

public interface IWaiting : IPopup
{
    /// <param name="useIconLoading">Something turns; else a text asks for patience.</param>
    void OnShow(bool useIconLoading, Callback? onClose);

    /// <summary>For a caller who ends it in any case: this time it doesn't end by itself.</summary>
    void KeepOpen();
}

/// <summary>
/// Holds the player off while something takes its time. Should nobody end it, it ends by itself: an answer that is lost
/// must not lock the game.
/// </summary>
[Popup(typeof(IWaiting))]
public sealed class Waiting : BasePopup, IWaiting
{
    private const float LongestWait = 30;

    /// <summary>In seconds. Most answers come sooner, and the spinner would only flash.</summary>
    private const float ShowDelay = 0.3f;

    private GameObject _icon = null!;
    private GameObject _text = null!;
    private int _timer;

    protected override bool IsPlayOpenSound => false;

    protected override void Build(GameObject popup)
    {
        var body = popup.Shade().Moving(PopupClips.Pop).Growing().Sized(420, 200);
        _icon = body.RectChild("Icon").Image("ui/spinner").Sized(120, 120).With<Spinner>();
        _text = body.RectChild("Text").Image("ui/notice").Sized(420, 110);
        _text.RectChild("Label").Stretched(24, 10, 24, 18).Text(TextID.Text_Wait_A_Moment, 34, ColorType.Non);
    }

    public static void Show() => PanelHelper.StartWaiting();

    public static void Hide() => PanelHelper.StopWaiting();

    /// <summary>Shows it, unless what it returns is called within a moment.</summary>
    public static Callback ShowSoon()
    {
        var isShown = false;
        var timer = Manager.Instance.DelayCallReturn(ShowDelay, () =>
        {
            isShown = true;
            Show();
        });
        return () =>
        {
            Manager.StopDelayCall(ref timer);
            if (isShown)
                Hide();
        };
    }

    public void OnShow(bool useIconLoading, Callback? onClose)
    {
        _icon.SetActive(useIconLoading);
        _text.SetActive(!useIconLoading);
        OpenPopup(onClose, canClose: false);
    }

    public override void Exhibit() => OnShow(useIconLoading: true, null);

    public override void OnOpenComplete()
    {
        // Until it is hidden.
        UserInput.Hold(this);
        Service.StopDelayTime(this, _timer);
        _timer = Service.AddDelayTime(this, LongestWait, () => ClosePopup(), isOneTime: true);
    }

    public void KeepOpen() => Service.StopDelayTime(this, _timer);

    public override void OnCloseComplete() => Service.StopDelayTime(this, _timer);
}
