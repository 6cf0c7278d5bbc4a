using Engine;

namespace Nimbril;

/// <summary>Where a damage comes from. Two shared records serve all damages; what is not written stays from the last one.</summary>
public sealed class DamageInfo
{
    private static readonly PerGame<int> _damageId = new();
    private static readonly PerGame<DamageInfo> _sharedDamageColor = new(() => new DamageInfo());
    private static readonly PerGame<DamageInfo> _sharedDamageOwner = new(() => new DamageInfo());

    private EntityColor _color = EntityColor.None;
    private Entity? _owner;

    /// <summary>
    /// The number of the damage event. Whoever starts one raises it first, so that something on several cells reacts
    /// once however many of them are hit.
    /// </summary>
    public static int DamageId
    {
        get => _damageId.Value;
        set => _damageId.Value = value;
    }

    /// <summary>The colour of the match.</summary>
    public EntityColor Color => _color;

    /// <summary>The special car that deals it.</summary>
    public Entity? Owner => _owner;

    /// <summary>How many matched cars touch the cell that is hit.</summary>
    public int AdjacentDamageCount { get; set; }

    public static DamageInfo SharedDamageColor(EntityColor color)
    {
        var info = _sharedDamageColor.Value;
        info._color = color;
        return info;
    }

    public static DamageInfo SharedDamageOwner(Entity owner)
    {
        var info = _sharedDamageOwner.Value;
        info._owner = owner;
        return info;
    }
}
