using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

public interface ILuckyWheel : IChancePopup;

/// <summary>The prizes are the rows of a table, in turn. One is booked with its price; the wheel then only finds its way to it.</summary>
[Popup(typeof(ILuckyWheel))]
public sealed partial class PopupLuckyWheel : ChancePopup, ILuckyWheel
{
    private const float AnglePerItem = 45;
    private const float SpinDuration = 4;
    private const float Creep = 2 * AnglePerItem;
    private const float HurriedSpeed = 3;
    private const float DelayReward = 1.5f;

    private bool _spinning;
    private bool _isCollect;
    private bool _isPlaySoundSpin;
    private AudioClip? _audioClip;

    /// <summary>The first free spin needs no video, so that the tutorial doesn't force one on the player.</summary>
    public static bool IsFirstSpin => !GamePrefs.IsFunctionUnlocked(UnlockFunctionType.LuckyWheel);

    public override void OnOpenPopup()
    {
        (_spinning, _isCollect) = (false, false);
        Buttons.Scaled(1).StopAllActions();
        ActiveShadow(false, 0);
        CheckFreeSpin();
        StartRoutine(ShowUpPrize());
        StartRoutine(IEShowLight());
        if (_isPlaySoundSpin)
            return;
        (_isPlaySoundSpin, _audioClip) = (true, SoundManager.MusicAudioClip);
        SoundManager.PlayMusic(SoundFactory.Spin_BGM);
    }

    public override void OnCloseComplete()
    {
        if (IsOpened || !_isPlaySoundSpin)
            return;
        _isPlaySoundSpin = false;
        if (_audioClip is null)
            SoundManager.StopMusic();
        else
            SoundManager.PlayMusic(_audioClip);
    }

    private void CheckFreeSpin()
    {
        var hasFreeSpin = GamePrefs.HasFreeSpin();
        ShowFreeButton(hasFreeSpin, IsFirstSpin);
        _timeCooldown.FinishTime = hasFreeSpin ? null : GamePrefs.FreeChestReadyTime;
    }

    public void ButtonSpin()
    {
        if (IsBusy)
            return;
        if (GamePrefs.Coins < Configs.SpinWheelCostCoin)
        {
            PathTypeIDWrap.LuckyWheel();
            ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
            StepAside(() => PanelHelper.ShowPopupNotEnoughtCoin(TextID.Title_Buy_Fail, OnOpenPopupShop, Reopen));
            return;
        }
        GamePrefs.Coins -= Configs.SpinWheelCostCoin;
        Spin(LuckyCardSpinType.Coin);
    }

    protected override void PlayForFree() => ButtonFreeSpin();

    public void ButtonFreeSpin()
    {
        if (IsBusy || !GamePrefs.HasFreeSpin())
            return;
        if (IsFirstSpin)
        {
            GamePrefs.SetFunctionUnlocked(UnlockFunctionType.LuckyWheel);
            Spin(LuckyCardSpinType.Free);
            return;
        }
        IsBusy = true;
        AdsManager.ShowRewardedAd(result =>
        {
            if (result.IsRewarded())
                OnAdsComplete();
            else if (this.Exists())
                IsBusy = false;
        });
    }

    private void OnAdsComplete()
    {
        AnalyticsServiceManager.LogEvent(string.Format(Configs.LOG_EVENT_ADMOB_REWARD_ADS, "Lucky_Wheel"));
        Spin(LuckyCardSpinType.Video);
    }

    private void Spin(LuckyCardSpinType spinType)
    {
        var prize = BookPrize(isFree: spinType != LuckyCardSpinType.Coin);
        // The scene may have ended under the video.
        if (!this.Exists())
            return;
        IsBusy = true;
        Buttons.ScaleTo(0, 0.2f);
        StartRoutine(SpinTo(prize));
    }

    private static WheelSlot BookPrize(bool isFree)
    {
        var table = isFree ? ReferenceStorage.GetWheelFreeSlots() : ReferenceStorage.GetWheelPaidSlots();
        var prize = table[(isFree ? GamePrefs.LuckyCardFreePickCount++ : GamePrefs.LuckyCardPaidPickCount++) % table.Count];
        PanelReward.ClaimRewards(prize.listItem);
        if (isFree)
        {
            GamePrefs.SetNextFreeSpin();
            PanelReward.SaveWithOlderGame();
        }
        return prize;
    }

    private IEnumerator<Pause> SpinTo(WheelSlot prize)
    {
        var start = _angle % 360;
        var target = AnglePerItem * (prize.Slot - Chance.Effects.Range(1 / 4f, 1 / 3f)) + Chance.Effects.Range(3, 6) * 1080;
        var braking = Chance.Effects.Range(7, 9);
        var speed = 1f;
        _spinning = true;
        _soundRotate.Volume = 1;
        if (SoundManager.SoundEnabled)
            _soundRotate.Play();
        for (var time = 0f; time < 1; time += speed * Clock.DeltaTime / SpinDuration)
        {
            // Squared at first, so that it gets going instead of jumping to its full speed.
            var rest = 1 - time * time / (0.9f * time + 0.1f);
            // It brakes early and creeps over the last two wedges, so that one can watch the prize come.
            var angle = target - Creep * MathF.Pow(rest, 1.5f) - (target - start - Creep) * MathF.Pow(rest, braking);
            // Clear again with the last wedge. Earlier, each place would flash more than three times a second, which can harm
            // people who are sensitive to light.
            SetAngle(angle, blur: Math.Clamp(Math.Min(time / 0.04f, 2 * (target - angle) / AnglePerItem - 1.5f), 0, 1));
            _soundRotate.Volume = Math.Min(1, (1 - time) / 0.75f);
            if (time > 0.1f && Input.Touch is { Phase: TouchPhase.Ended })
                speed = HurriedSpeed;
            yield return Pause.NextFrame;
        }
        _soundRotate.Stop();
        SoundManager.PlaySound(SoundFactory.Spin_CollectReward);
        SetAngle(target);
        ActiveShadow(true, prize.Slot);
        _listItemReward[prize.Slot].AnimationShowUp();
        (_isCollect, _spinning) = (true, false);
        Log.Info("Wheel stopped");
        yield return Pause.Seconds(DelayReward);
        StepAside(() => PanelHelper.ShowReward2(prize.listItem, Reopen));
    }
}
