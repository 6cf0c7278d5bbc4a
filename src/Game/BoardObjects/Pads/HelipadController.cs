using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Two by two cells for a helicopter.</summary>
public sealed class HelipadController : PadController
{
    public const int Size = 2;
    public const float ScreenOffsetX = 1.5f;
    public const float HelicopterStartOffsetY = 3.3f;

    /// <summary>From the middle of the pad to where a helicopter from the left sets down.</summary>
    public const float HelicopterOffsetX = 0.23f, HelicopterOffsetY = -0.32f;

    public const float FlyDuration = 0.5f;
    public const float SinkDuration = 0.6f;

    public override EntityType PadType => EntityType.Helipad;

    public override GameObject PadPrefab => EntityFactory.Instance!.Helipad;

    public override float ClearDelayTime => Config.HelipadClearDelayTime;

    public override TargetType TargetType => TargetType.HelpHelicopter;

    public override int Score => Configs.HelicopterScore;

    public void Construct(Transform parent, Cell?[,] cells, int startRow, int startColumn)
        => Construct(parent, cells, startRow, startColumn, Size, Size);

    public static void ReskinHelipad(GameObject helipad) => helipad.transform.SetSpriteIfNotNull(EventAssetBundle.Helipad);

    public static void ReskinHelicopter(GameObject helicopter)
    {
        var reskin = helicopter.GetComponent<HelicopterReskin>()!;
        if (EventAssetBundle.Helicopter is { } body)
            reskin.SetHelicopter(body);
        reskin.SetWings(EventAssetBundle.HelicopterWings ?? []);
    }

    protected override GameObject CreatePad(Transform parent, Vector3 position)
    {
        var pad = base.CreatePad(parent, position);
        ReskinHelipad(pad);
        return pad;
    }

    protected override void OnCollected(Callback callback)
    {
        SoundManager.PlaySound(SoundFactory.HelicopterFly, loop: true);
        var helicopter = EntityFactory.Instance!.Helicopter.Copy(Pad.transform.Parent);
        ReskinHelicopter(helicopter);
        AddObjectEntities(helicopter);
        var pad = Pad.transform.Position;
        var end = pad + new Vector3(IsLeft(pad) ? HelicopterOffsetX : -HelicopterOffsetX, HelicopterOffsetY, 0);
        PlaceBeside(helicopter, pad, ScreenOffsetX, HelicopterStartOffsetY);
        helicopter.PlayAction(Sequence.Create(
            Move.Create(helicopter, end, FlyDuration, Easers.SineOut),
            CallFunc.Create(() => helicopter.GetComponent<Animator>()!.SetTrigger(Triggers.Land)),
            Delay.Create(SinkDuration),
            CallFunc.Create(() =>
            {
                SoundManager.PlaySound(SoundFactory.HelicopterLand);
                SortOnGround(helicopter);
                EffectHelper.Create(EffectFactory.Instance?.HelicopterLand, end)
                    ?.SetParticleSystemSortingLayerIDOrder(SortingLayers.DefaultID, SortingOrders.Object - 1);
                SoundManager.StopSound(SoundFactory.HelicopterFly);
                Entity.DelayCall(Config.HelicopterLandingTime, callback);
            })));
    }
}

public static partial class Configs
{
    public const int HelicopterScore = 300;
}
