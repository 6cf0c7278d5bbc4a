using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Freezes a car until two matches next to it have broken the ice.</summary>
public sealed class Ice : VehicleState
{
    private GameObject _level1Renderer = null!;
    private GameObject _level2Renderer = null!;
    private int _level = 2;

    public override EntityType Type => EntityType.Ice;

    public override bool StirsBoard => false;

    public override int HitsLeft => _level;

    public override int Score => Configs.IceScore;

    protected override bool StopsMatching => true;

    protected override AudioClip? DestroyedSound => SoundFactory.ObstacleDamaged;

    protected override void OnCreate()
    {
        _level1Renderer = gameObject.GetChild("Thin")!;
        _level2Renderer = gameObject.GetChild("Thick")!;
        ShowLevel();
    }

    private void ShowLevel()
    {
        _level1Renderer.SetActive(_level == 1);
        _level2Renderer.SetActive(_level == 2);
    }

    public override void OnSpawned(Callback? callback)
    {
        SoundManager.PlaySound(SoundFactory.IceAppear);
        PlayAppearance(_level2Renderer, EaseType.BackOut, callback);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (damageType.IsSpecialCarOrRoadRoller())
            _level = 0;
        else if (damageType == DamageType.MatchingAdjacent)
            _level--;
        else
            return -1;
        if (_level < 1)
            return OnDestroyed();
        PlayEffect(EffectFactory.Instance!.Ice);
        ShowLevel();
        return DestroyedTime;
    }

    protected override ActionX CreateDisappearance()
    {
        ShowLevel();
        PlayEffect(EffectFactory.Instance!.Ice);
        return Delay.Create(DestroyedTime);
    }
}

public static partial class Configs
{
    public const int IceScore = 150;
}
