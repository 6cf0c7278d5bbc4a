using System.Linq;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Stands for one to three hits.</summary>
public sealed class TrafficCone : Obstacle
{
    public const float DamagedTime = 0.4f;

    private SpriteRenderer _renderer = null!;
    private ActionBehaviour? _damagedAction;
    private SpriteRenderer? _decor;

    public override EntityType Type => EntityType.TrafficCone;

    public override int Score => Configs.TrafficConeScore;

    protected override void OnCreate() => _renderer = GetComponentInChildren<SpriteRenderer>()!;

    public void Construct(int level, EntityColor color) => Init(level, color);

    public override string Serialize() => LevelData.Serialize(Type, _level, _color);

    public override void UpdateSprite()
    {
        _decor?.gameObject.Destroy();
        _decor = EventAssetBundle.TrafficConeDecorPrefabs?.ElementAtOrDefault(_level - 1).Create<SpriteRenderer>(_renderer.transform);
        _decor?.SortingOrder = _renderer.SortingOrder + 1;
        var skin = _color == EntityColor.None ? EventAssetBundle.TrafficCones?.GetByLevel(_level) : null;
        _renderer.Sprite = skin ?? EntityFactory.Instance!.GetTrafficConeSprite(_level, _color);
    }

    public override void SetSortingOrder(int sortingOrder)
    {
        base.SetSortingOrder(sortingOrder);
        _decor?.SortingOrder = _renderer.SortingOrder + 1;
    }

    /// <summary>Its decoration rises with it.</summary>
    public override SortingAdapter CreateSortingAdapterForTutorialHighlight()
        => _decor.Exists() ? CreateSortingAdapterWithSortingGroup() : base.CreateSortingAdapterForTutorialHighlight();

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.TrafficConeDamaged, CellPosition);

    protected override void PlayDestroyedEffect(DamageType damageType)
        => PlayEffect(EffectFactory.Instance!.TrafficConeDestroyed, CellPosition);

    protected override float PlayDamagedAnimation()
    {
        _renderer.Replay(ref _damagedAction, AnimationConfig.TrafficConeDamaged);
        return DamagedTime;
    }
}

public static partial class Configs
{
    public const int TrafficConeScore = 100;
}
