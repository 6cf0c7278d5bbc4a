using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Needs two hits to charge; each fills its battery further and switches a light on.</summary>
public sealed class BatteryCar : WaitingVehicle
{
    private static readonly DirectionOffsets _lightOffsets = DirectionOffsets.Mirrored(-0.24f, 0.02f, upY: -0.15f, downY: -0.07f);

    public override EntityType Type => EntityType.BatteryCar;

    public override bool Target => false;

    public override int Score => Configs.BatteryCarScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.BatteryCars;

    public float ChargeTime => HitTime;

    protected override int FreeLevel => 3;

    protected override AudioClip? MoveSound => SoundFactory.BatteryCarMove;

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        GetPart("Lights").transform.LocalPosition = _lightOffsets[_direction];
    }

    protected override void OnHit() => ShowCharge();

    protected override void ShowLevel()
    {
        base.ShowLevel();
        ShowCharge();
        SetShowLight("Light1", _level > 1);
        SetShowLight("Light2", _level > 2);
    }

    public void SetShowLight(string lightName, bool isShow) => GetPart(lightName).SetActive(isShow);

    private void ShowCharge() => ShowCharge(GetRenderer("Charge"), _level);

    internal static void ShowCharge(SpriteRenderer bar, int level)
    {
        bar.Size = new Vector2(level switch { 1 => 0.12f, 2 => 0.24f, _ => 0.43f }, bar.Size.Y);
        bar.Color = level > 1 ? EffectPaints.Green : EffectPaints.Red;
    }
}

public static partial class Configs
{
    public const int BatteryCarScore = 200;
}
