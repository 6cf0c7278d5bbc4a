using Engine;

namespace Nimbril;

/// <summary>Pictures of the interface that are picked by what they stand for.</summary>
[Resource("Classic/UIFactory")]
public sealed partial class UIFactory : SingletonScriptableObject<UIFactory>
{
    /// <summary>The icon that the kind brings, else the thing itself as it stands on the board.</summary>
    public Sprite? GetTarget(TargetType targetType)
    {
        if (targetType == TargetType.None)
            return EntityFactory.Instance!.GetCars(EntityColor.None).Right;
        return EventAssetBundle.GetTarget(targetType)
            ?? EntityHelper.GetTargetIcon(targetType)
            ?? Resources.Find<GameObject>($"Entities/{targetType.GetEntityType()}")
                ?.GetComponentInChildren<SpriteRenderer>(includeInactive: true)?.Sprite;
    }
}
