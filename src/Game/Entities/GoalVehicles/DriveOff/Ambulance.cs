/*
 * Draws an ambulance whose roof lamp follows its direction and flashes in bursts. OnCreate makes
 * the Lamp from two renderers, so it has to run before OnDirectionChanged, which moves the lamp
 * and picks its view, and before OnStarted, which plays the endless action. The Lamp keeps the
 * frame and the lit light itself, so the action and a turn both draw from the same state.
 * CreateLampAction gives the same flashing to renderers that belong to no Ambulance.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Flashes the lamp on its roof now and then.</summary>
public sealed class Ambulance : DriveOffVehicle
{
    public const float EffectFrameDuration = 0.07f;
    public const float EffectMinDelay = 1;
    public const float EffectMaxDelay = 2;

    /// <summary>
    /// An even number brings the lit light back to where it began, so each burst starts alike. With
    /// five frames a flash, a burst is 6 * 5 = 30 steps of 0.07, or 2.1 seconds.
    /// </summary>
    private const int FlashCount = 6;

    /// <summary>Where the flash of each light is: H from the side, V from the front and from behind.</summary>
    public static readonly Vector3 EffectHOffset1 = new(0, 0.18f, 0), EffectHOffset2 = new(0, -0.06f, 0);
    public static readonly Vector3 EffectVOffset1 = new(-0.23f, 0, 0), EffectVOffset2 = new(0.23f, 0, 0);

    /// <summary>
    /// Left and right are written out because they aren't exact mirrors: 0.01 against -0.025.
    /// </summary>
    private static readonly DirectionOffsets _lampOffsets = new(new(0.01f, 0.425f), new(0, 0.538f), new(-0.025f, 0.425f), new(0, 0.269f));

    private static readonly DirectionOffsets _halloweenLampOffsets
        = new(new(-0.285f, 0.24f), new(-0.065f, 0.495f), new(0.27f, 0.225f), new(0.065f, 0.06f));

    private Lamp _lamp = null!;

    public override EntityType Type => EntityType.Ambulance;

    public override int Score => Configs.AmbulanceScore;

    public override TripleSprite? Sprites => EventAssetBundle.Ambulances ?? EntityFactory.Instance!.Ambulances;

    protected override AudioClip? MoveSound => SoundFactory.Ambulance;

    /// <summary>
    /// Both are needed: without the event's drawings, Sprites falls back to the usual ones, and the
    /// lamp has to sit where those have it.
    /// </summary>
    private static bool IsReskinHalloween => EventAssetBundle.Halloween && EventAssetBundle.Ambulances is not null;

    protected override void OnCreate()
    {
        base.OnCreate();
        _lamp = new Lamp(GetRenderer("Lamp"), GetRenderer("Flash"));
    }

    protected override void OnStarted() => this.PlayAction(_lamp.CreateAction());

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        GetPart("Lamp").transform.LocalPosition = (IsReskinHalloween ? _halloweenLampOffsets : _lampOffsets)[_direction];
        _lamp.SetView(isFromSide: !_direction.IsVertical());
    }

    /// <summary>The endless flashing, for any ambulance that is seen from the side. The flash is a child of the lamp.</summary>
    public static ActionX CreateLampAction(SpriteRenderer lampRenderer, SpriteRenderer effectRenderer)
        => new Lamp(lampRenderer, effectRenderer).CreateAction();

    /// <summary>Two lights that take turns; the flash grows over the one that is lit.</summary>
    private sealed class Lamp(SpriteRenderer lampRenderer, SpriteRenderer effectRenderer)
    {
        private readonly Sprite?[] _flashes = EntityFactory.Instance!.AmbulanceLampEffects;
        private DoubleSprite _lamps = EntityFactory.Instance!.AmbulanceLampRights;
        private bool _isFromSide = true;
        private bool _isLamp2;
        private int _frame;

        public void SetView(bool isFromSide)
        {
            // The frame and the lit light stay as they are, so a turn in the middle of a burst
            // doesn't restart it.
            _isFromSide = isFromSide;
            _lamps = isFromSide ? EntityFactory.Instance!.AmbulanceLampRights : EntityFactory.Instance!.AmbulanceLampDowns;
            Draw();
        }

        public ActionX CreateAction()
        {
            // Without a call to SetView the fields still hold the side view, which is what
            // CreateLampAction relies on.
            Draw();
            SetShow(false);
            return Repeat.Create(Sequence.Create(
                Delay.Create(EffectMinDelay, EffectMaxDelay),
                CallFunc.Create(() => SetShow(true)),
                Repeat.Create(Sequence.Create(EffectFrameDuration, NextFrame), FlashCount * _flashes.Length),
                CallFunc.Create(() => SetShow(false))));
        }

        private void SetShow(bool isShow)
        {
            lampRenderer.SetShow(isShow);
            effectRenderer.SetShow(isShow);
        }

        private void NextFrame()
        {
            // The frame runs from 0 to 4 and wraps; only the step from 4 to 0 changes the light,
            // so each light gets a whole flash.
            _frame = (_frame + 1) % _flashes.Length;
            _isLamp2 ^= _frame == 0;
            Draw();
        }

        private void Draw()
        {
            lampRenderer.Sprite = _lamps.Get(!_isLamp2);
            effectRenderer.Sprite = _flashes[_frame];
            effectRenderer.transform.LocalPosition = _isFromSide
                ? (_isLamp2 ? EffectHOffset2 : EffectHOffset1)
                : (_isLamp2 ? EffectVOffset2 : EffectVOffset1);
        }
    }
}

public static partial class Configs
{
    public const int AmbulanceScore = 150;
}
