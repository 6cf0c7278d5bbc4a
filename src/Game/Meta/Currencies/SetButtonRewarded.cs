using System;
using Engine;
using Nimbril;

public interface ISetButtonRewardedVideo
{
    void SetReady(Callback? onClick);

    void SetCountdown(DateTime? endTime, Callback? onClick);

    /// <summary>Called whenever it becomes ready.</summary>
    void SetEventCountdownFinished(Callback? onFinished);
}

/// <summary>A popup's button for a video: it pulses while there is one, and else counts down to the next.</summary>
public sealed class SetButtonRewarded : Component, ISetButtonRewardedVideo
{
    private Callback? _onClick;
    private Callback? _onFinished;

    public PingPongZoom Animation { get; set; } = null!;

    public TimeCountdown2 TextCountdown { get; set; } = null!;

    public void OnClickButton() => _onClick?.Invoke();

    public void SetReady(Callback? onClick)
    {
        _onClick = onClick;
        SetAnimation(true);
        TextCountdown.FinishTime = null;
        PanelHelper.SetText(TextCountdown.TextCooldown, TextID.Text_Button_Free_Coin);
        _onFinished?.Invoke();
    }

    public void SetCountdown(DateTime? endTime, Callback? onClick)
    {
        _onClick = onClick;
        SetAnimation(false);
        TextCountdown.OnFinish = () => SetReady(_onClick);
        TextCountdown.FinishTime = endTime;
    }

    public void SetEventCountdownFinished(Callback? onFinished) => _onFinished = onFinished;

    private void SetAnimation(bool enable)
    {
        Animation.enabled = enable;
        Animation.gameObject.Scaled(1);
    }
}
