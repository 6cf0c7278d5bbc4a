using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>A bubble to the left or the right of a place. It goes when a touch ends, and tells its owner.</summary>
[Template("Rewards/ViewReward")]
public sealed class ViewReward : RewardBubble
{
    private const float Swelling = 1.2f;

    private Callback? _onHideComplete;
    private bool _isShowing;
    private bool _isHiding;

    public Callback? OnHideReward { get; set; }

    /// <summary>While another one shows, it waits for that to go.</summary>
    public void ShowReward(List<ItemData> itemDatas, Vector3 position, bool isRight, Callback? callback)
    {
        if (_isShowing)
        {
            _onHideComplete = () => ShowReward(itemDatas, position, isRight, callback);
            return;
        }
        Place(position, itemDatas, isRight ? ViewRewardLocation.Right : ViewRewardLocation.Left);
        Bubble.Scaled(0).SetActive(true);
        Bounce(1, 0.15f, () =>
        {
            _isShowing = true;
            callback?.Invoke();
        });
    }

    public override void Exhibit() => ShowReward(ItemData.GetConfigs("Dice|3,Ticket|1"), Vector3.Zero, isRight: true, null);

    protected override void OnFrame()
    {
        if (!_isShowing || _isHiding || Input.Touch is not { Phase: TouchPhase.Ended })
            return;
        _isHiding = true;
        Bounce(0, 0.1f, OnHidden);
    }

    protected override void OnDisabled()
    {
        _onHideComplete = null;
        if (!_isShowing)
            return;
        Bubble.StopAllActions();
        OnHidden();
    }

    private void OnHidden()
    {
        var next = _onHideComplete;
        (_isShowing, _isHiding, _onHideComplete) = (false, false, null);
        Bubble.SetActive(false);
        next?.Invoke();
        OnHideReward?.Invoke();
    }

    private void Bounce(float endScale, float duration, Callback onComplete)
    {
        Bubble.StopAllActions();
        Bubble.ScaleTo(Swelling, duration, () => Bubble.ScaleTo(endScale, duration, onComplete));
    }
}
