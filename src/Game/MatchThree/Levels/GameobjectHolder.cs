/*
 * Builds templates of game objects on demand and keeps them. The base class takes a name and a
 * builder, while the derived one supplies the builder for a kind of item and picks its goal icon.
 * Config keeps these holders and hands out their templates and icons.
 */
using System;
using Engine;

namespace MatchThree;

/// <summary>A template that is made when it is first asked for.</summary>
public class GameobjectHolder(string name, Action<GameObject>? build)
{
    private GameObject? _value;

    public GameObject Value
    {
        get
        {
            // Later reads return this same object, so a change made to it shows for every caller.
            // If building throws, nothing is stored and the next read tries again.
            if (build is not null)
                return _value ??= Prototype.Create(name, build);
            // Reached only without a builder. The placeholder's own holder has one, so this can't
            // call itself without end.
            Log.Error("[GAMEOBJECT HOLDER] value havent been assigned. returning placeholder");
            return Config.PlaceHolder;
        }
    }
}

/// <summary>The template of a kind of item, and its icon among the goals.</summary>
public sealed class ItemGameobjectHolder(ItemType type) : GameobjectHolder($"{type}", root => ItemTemplates.Build(root, type))
{
    public ItemType Type => type;

    /// <summary>Null for a kind that can't be a goal.</summary>
    public Sprite? Target => type switch
    {
        >= ItemType.Red and <= ItemType.Purple => Config.GetSprite($"piece-{GetPaint(type)}"),
        ItemType.WoodenBox => Config.GetSprite("box"),
        >= ItemType.BoxRed and <= ItemType.BoxPurple => Config.GetSprite($"box-painted:{GetPaint(type.GetBoxColor())}"),
        ItemType.Barrier => Config.GetSpriteBarrier(Direction.Right),
        ItemType.BarrierChild => Config.GetSpriteBarrierChild(Direction.Right),
        ItemType.Train => Config.GetSpriteTrain(Direction.Right),
        ItemType.TrainChild => Config.GetSpriteTrainChild(Direction.Right),
        ItemType.Ice => Config.GetSprite("ice"),
        ItemType.Tnt => Config.GetSprite("bomb"),
        ItemType.Rocket => Config.GetSprite("rocket"),
        ItemType.LightBall => Config.GetSprite("light-ball"),
        ItemType.Propeller => Config.GetSprite("propeller"),
        _ => null,
    };

    /// <summary>
    /// BoxGreen goes through GetBoxColor to Green and ends as box-painted:green, so renaming a
    /// colour in ItemType changes the sprite that is looked up.
    /// </summary>
    private static string GetPaint(ItemType color) => color.ToString().ToLowerInvariant();
}
