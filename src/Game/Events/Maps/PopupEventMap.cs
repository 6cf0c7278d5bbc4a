using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

public interface IBaseSagaPopup
{
    /// <summary>Shows in a bubble what the chest of a zone holds.</summary>
    /// <param name="position">In the world.</param>
    void OnViewReward(Vector3 position, int indexZone, ViewRewardLocation location);
}

/// <summary>
/// The frame around the map of an event. The map itself stands in the world, in place of the saga's; this popup tells it when
/// to come and go, and shows the time that is left.
/// </summary>
public abstract class PopupEventMap : BasePopupHasTitle, IBaseSagaPopup
{
    /// <summary>Counters stand at this height, beside the time.</summary>
    protected const float CounterY = -116;

    private IChallenge? _map;
    private bool _isTimeUp;

    /// <summary>For what stands along the upper edge. In a wide window it leaves the middle to the map.</summary>
    protected GameObject Top { get; private set; } = null!;

    protected TimeCountdown2 Countdown { get; private set; } = null!;

    /// <summary>The player is left alone with the map: nothing moves, and no ad or other popup is open.</summary>
    protected bool IsIdle => UserInput.Enabled && IsOpen && !AdsManager.ShowingAd
        && !transform.Parent!.GetComponentsInChildren<Pellwright.BasePopup>(includeInactive: true)
            .Any(popup => popup != this && (popup.IsOpen || popup.GetComponent<IPopupBehaviour>()!.IsOpened));

    private ViewRewardOnSaga Bubble => Pellwright.Helper.GetOrAdd<ViewRewardOnSaga>(gameObject);

    /// <summary>Asked at every opening.</summary>
    protected abstract IChallenge? GetMap();

    protected abstract List<ItemData>? GetRewardInZone(int indexZone);

    /// <summary>Title, time and close button along the upper edge. Returns what slides in, for all that stands elsewhere.</summary>
    protected GameObject BuildHeader(GameObject popup, TextID title)
    {
        var body = popup.With<Pellwright.KeyListener>().With<ViewRewardOnSaga>().Moving(PopupClips.Slide).Stretched();
        var frame = body.RectChild("Frame").With<WideFrame>(static frame => frame.MinWidth = MapPage.WideWidth);
        Top = frame.RectChild("Top").Sized(720, 340).Placed(
            static top => top.Anchored(Anchor.Top), static top => top.Anchored(Anchor.TopLeft, 0, -6));
        var header = Top.RectChild("Header").Sized(620, 110).Anchored(Anchor.Top, 0, -44);
        Countdown = header.Countdown(TimeStyle.OnMap);
        Countdown.gameObject.Anchored(Anchor.Top, 0, -70);
        Countdown.OnFinish = () => _isTimeUp = true;
        header.Ribbon(title, margin: 70);
        frame.CloseButton().Placed(
            static button => button.Anchored(Anchor.Top, 306, -16), static button => button.Anchored(Anchor.TopRight, -22, -22));
        return body;
    }

    public override void OnOpenPopup()
    {
        ShowMainMap(false);
        ShowMap();
    }

    private void ShowMap()
    {
        Bubble.OnSetGetRewardsCallback(GetRewardInZone);
        _map = GetMap();
        _map?.OnShowSaga();
    }

    /// <summary>Asks for the map anew while the popup is open.</summary>
    protected void ChangeMap()
    {
        TransitionManager.CrossFade();
        _map?.OnHideSaga();
        ShowMap();
        _map?.OnShowCompleted();
    }

    protected override void OnEnabled() => Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);

    protected override void OnDisabled() => Messenger.RemoveListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);

    /// <summary>The shop's page lies behind the map.</summary>
    private void OnOpenMainPanel(MainPanelID page)
    {
        if (page == MainPanelID.ShopIAP)
            ClosePopup();
    }

    public override void OnOpenComplete() => _map?.OnShowCompleted();

    public override void OnCloseComplete()
    {
        ShowMainMap(true);
        _map?.OnHideSaga();
    }

    private static void ShowMainMap(bool isShown)
    {
        if (PanelHelper.GetInstance<IMainSaga>(parent: null, autoSpawn: false) is not { } saga)
            return;
        TransitionManager.CrossFade();
        saga.gameObject.SetActive(isShown);
    }

    public void OnViewReward(Vector3 position, int indexZone, ViewRewardLocation location)
        => Bubble.OnViewReward(position, indexZone, location);

    /// <summary>Null for a map without an end.</summary>
    protected void CountDownTo(DateTime? endTime)
    {
        Countdown.gameObject.SetActive(endTime > TimeHelper.Now);
        Countdown.FinishTime = endTime;
        _isTimeUp = endTime <= TimeHelper.Now;
    }

    /// <summary>The end waits for a jump, a roll or a reward that is under way, so that it can't cut one short.</summary>
    protected override void OnFrame()
    {
        if (!_isTimeUp || !IsIdle)
            return;
        _isTimeUp = false;
        Countdown.gameObject.SetActive(false);
        _map?.OnEndCountdow();
    }
}
