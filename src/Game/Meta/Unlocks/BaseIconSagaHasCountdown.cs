using System;
using Engine;
using Nimbril;

/// <summary>An icon that shows how long its event or offer lasts, and hides when that is over.</summary>
public abstract class BaseIconSagaHasCountdown : BaseIconSaga
{
    private GameObject _cooldown = null!;

    /// <summary>Null for no countdown.</summary>
    protected abstract DateTime? _EndTime { get; }

    protected TimeCountdown2 _TimeCooldown { get; private set; } = null!;

    protected override void Build(GameObject plate)
    {
        var text = AddCaption(plate);
        _cooldown = text.transform.Parent!.gameObject.Hidden();
        _TimeCooldown = _cooldown.AddComponent<TimeCountdown2>();
        _TimeCooldown.TextCooldown = text;
    }

    protected override void SetActiveIcon()
    {
        base.SetActiveIcon();
        if (_EndTime is { } endTime)
            SetTimeCooldown(endTime, OnFinish);
    }

    protected void SetTimeCooldown(DateTime? endTime, Callback? onComplete)
    {
        _cooldown.SetActive(endTime is not null);
        _TimeCooldown.OnFinish = onComplete;
        _TimeCooldown.FinishTime = endTime;
    }

    protected virtual void OnFinish() => gameObject.SetActive(false);
}
