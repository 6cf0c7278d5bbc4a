using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

/// <content>The wheel on its stand, and its lights.</content>
public sealed partial class PopupLuckyWheel
{
    /// <summary>The wheel stops between a quarter and a third of a wedge early; the face is turned ahead to make up for it.</summary>
    private const float FaceAngle = AnglePerItem * 7 / 24;

    private const int LightCount = 16;
    private const float LightRadius = 262;
    private const float TimeNormal = 0.5f;
    private const float TimeSpin = 0.3f;

    private readonly List<ItemWheel> _listItemReward = [];
    private readonly List<GameObject> _listEffectLight = [];
    private GameObject _wheelRotate = null!;
    private CanvasGroup _blur = null!;
    private GameObject _objectEffect = null!;
    private LuckyWheelArrowTrigger _arrow = null!;
    private AudioSource _soundRotate = null!;
    private TimeCountdown _timeCooldown = null!;
    private float _angle;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(644, 920);
        panel.Ribbon(TextID.Title_Lucky_Wheel, margin: 70);
        panel.CloseButton();
        panel.Rays();
        var wheel = panel.RectChild("Wheel").Sized(570, 570).Anchored(Anchor.Top, 0, -108);
        wheel.RectChild("Stand").Image("prizes/wheel-stand").Sized(380, 170).Anchored(Anchor.Bottom, 0, -72);
        _wheelRotate = wheel.RectChild("Disc");
        var face = _wheelRotate.RectChild("Face").Image("prizes/wheel-face").Sized(500, 500).Turned(FaceAngle);
        _objectEffect = face.RectChild("Glow").Image("ui/glow").Sized(280, 280).With<Spinner>(static spinner => spinner.Speed = 60);
        foreach (var item in WheelSlot.Face)
        {
            var slot = face.RectChild("Slot").Stretched().Turned(-AnglePerItem * _listItemReward.Count).AddComponent<ItemWheel>();
            slot.Build();
            slot.SetData(item);
            _listItemReward.Add(slot);
        }
        _blur = wheel.RectChild("Blur").Image("prizes/wheel-blur").Sized(500, 500).AddComponent<CanvasGroup>();
        wheel.RectChild("Rim").Image("prizes/wheel-rim").Stretched();
        for (var i = 0; i < LightCount; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / LightCount);
            var bulb = wheel.RectChild("Bulb").Image("prizes/bulb-off").Sized(56, 56)
                .Anchored(Anchor.Center, LightRadius * sin, LightRadius * cos);
            _listEffectLight.Add(bulb.RectChild("Light").Image("prizes/bulb-on").Stretched());
        }
        wheel.RectChild("Hub").Image("prizes/wheel-hub").Sized(130, 130);
        var pin = wheel.RectChild("Arrow").Sized(0, 0).Anchored(Anchor.Center, 0, 278);
        pin.RectChild("Picture").Image("prizes/wheel-arrow").Sized(80, 104).Anchored(Anchor.Center, 0, -16);
        _arrow = pin.AddComponent<LuckyWheelArrowTrigger>();
        SetAngle(-FaceAngle);

        BuildButtons(panel, TextID.Text_Next_Free_In, TextID.Spin_Free, Configs.SpinWheelCostCoin, ButtonSpin);
        _timeCooldown = Cooldown.AddComponent<TimeCountdown>();
        _timeCooldown.Label = TextCooldown.GetComponent<UiText>();
        _timeCooldown.Callback = () => ShowFreeButton(isAvailable: true, IsFirstSpin);
        _soundRotate = popup.AddComponent<AudioSource>();
        (_soundRotate.Clip, _soundRotate.Loop) = (SoundFactory.Spin_Rotate, true);
    }

    /// <param name="blur">How much it covers the face, from 0 to 1.</param>
    private void SetAngle(float angle, float blur = 0)
    {
        _wheelRotate.Turned(_angle = angle);
        _blur.Alpha = blur;
        // Slower than the wheel, so that the eye can follow the streaks.
        _blur.gameObject.Turned(angle / 6);
        _arrow.Follow((angle + FaceAngle) / AnglePerItem);
    }

    private void ActiveShadow(bool isActive, int idPrize)
    {
        for (var i = 0; i < _listItemReward.Count; i++)
            _listItemReward[i].SetActiveShadown(isActive && i != idPrize);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(AnglePerItem * idPrize));
        _objectEffect.Anchored(Anchor.Center, 168 * sin, 168 * cos).SetActive(isActive);
    }

    private IEnumerator<Pause> ShowUpPrize()
    {
        _listItemReward.ForEach(static slot => slot.ScaleAnimation());
        yield return Pause.Seconds(0.5f);
        var step = 0.1f;
        foreach (var slot in _listItemReward)
        {
            yield return Pause.Seconds(step *= 0.8f);
            slot.AnimationShowUp();
        }
    }

    /// <summary>They blink in turn, faster after a prize; during a spin they come on one by one.</summary>
    private IEnumerator<Pause> IEShowLight()
    {
        for (var beat = 0; ; beat++)
        {
            for (var i = LightCount - 1; i >= 0 && _spinning; i--)
            {
                _listEffectLight[i].SetActive(true);
                yield return Pause.Seconds(TimeSpin);
            }
            if (_spinning)
                continue;
            for (var i = 0; i < LightCount; i++)
                _listEffectLight[i].SetActive((i + beat) % 2 == 0);
            yield return Pause.Seconds(_isCollect ? TimeNormal / 3 : TimeNormal);
        }
    }
}
