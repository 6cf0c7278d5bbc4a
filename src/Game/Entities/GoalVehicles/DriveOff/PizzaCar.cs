/*
 * Supplies the type, score, sprites and move sound of the pizza car; the cells it turns in are set
 * up by PizzaShop, not here.
 */
using Engine;

namespace Nimbril;

/// <summary>Turns where it comes to a <see cref="PizzaShop"/>.</summary>
public sealed class PizzaCar : DriveOffVehicle
{
    public override EntityType Type => EntityType.PizzaCar;

    public override int Score => Configs.PizzaCarScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.PizzaCars;

    public GameObject PizzaCarObject => Body;

    protected override AudioClip? MoveSound => SoundFactory.PizzaCar;
}

public static partial class Configs
{
    public const int PizzaCarScore = 150;
}
