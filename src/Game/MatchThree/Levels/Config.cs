using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace MatchThree;

public enum SoundID
{
    Match,
    Bomb,
    BombActive,
    Propeller,
    PropellerActive,
    PropellerImpact,
    Rocket,
    RocketActive,
    LightBall,
    LightBallActive,
    LightBallCollect,
}

/// <summary>The drawings, templates and sounds of the game.</summary>
public static class Config
{
    public const int TotalLevel = Nimbril.MiniGames.MiniGameSaveData.TotalLevel;

    /// <summary>In world units, before the board is fitted to its area.</summary>
    public const float CellWidth = 1.1f;
    public const float CellHeight = 1.1f;

    /// <summary>In world units.</summary>
    public const float DragThreshold = 0.1f;

    /// <summary>Of the piece on a painted box.</summary>
    public const float SignScale = 0.46f;

    private static readonly PerGame<Dictionary<Enum, GameObject>> _templates = new(static () => []);

    /// <summary>A light square beside a dark one.</summary>
    public static Sprite? CellSprite => GetSprite("floor");

    public static int[] CreateRandomLevels() => Helper.CreateRandomLevels(TotalLevel);

    public static Sprite? GetSprite(string name) => Resources.Load<Sprite>($"match-three/{name}");

    /// <summary>Stands in for a kind without a template.</summary>
    public static GameObject PlaceHolder => GetTemplate(ItemType.PlaceHolder, ItemTemplates.Build);

    public static GameObject GetItemPrefab(ItemType type)
    {
        if (type is > ItemType.None and < ItemType.PlaceHolder)
            return GetTemplate(type, ItemTemplates.Build);
        Log.Error("item prefab havent been asssinged");
        return PlaceHolder;
    }

    public static List<GameObject> GetAllItemPrefab() => [.. Enum.GetValues<ItemType>()[1..^1].Select(GetItemPrefab)];

    public static GameObject GetEffectPrefab(EffectType type) => GetTemplate(type, EffectTemplates.Build);

    private static GameObject GetTemplate<T>(T type, Action<GameObject, T> build) where T : struct, Enum
    {
        if (!_templates.Value.TryGetValue(type, out var template))
            _templates.Value[type] = template = Prototype.Create($"{type}", root => build(root, type));
        return template;
    }

    /// <summary>Null for a kind that can't be a goal.</summary>
    public static Sprite? GetTargetSprite(ItemType type) => type switch
    {
        >= ItemType.Red and <= ItemType.Purple => GetSprite($"piece-{GetPaint(type)}"),
        ItemType.WoodenBox => GetSprite("box"),
        >= ItemType.BoxRed and <= ItemType.BoxPurple => GetSprite($"box-painted:{GetPaint(type.GetBoxColor())}"),
        ItemType.Barrier => GetSprite("barrier"),
        ItemType.BarrierChild => GetSprite("boom"),
        ItemType.Train => GetSpriteTrain(Direction.Right),
        ItemType.TrainChild => GetSpriteTrainChild(Direction.Right),
        ItemType.Ice => GetSprite("ice"),
        ItemType.Tnt => GetSprite("bomb"),
        ItemType.Rocket => GetSprite("rocket"),
        ItemType.LightBall => GetSprite("light-ball"),
        ItemType.Propeller => GetSprite("propeller"),
        _ => null,
    };

    /// <summary>A painted box shows the piece that opens it, for those who can't tell the colours apart.</summary>
    public static Sprite? GetSignSprite(ItemType type)
        => type is >= ItemType.BoxRed and <= ItemType.BoxPurple ? GetTargetSprite(type.GetBoxColor()) : null;

    private static string GetPaint(ItemType color) => color.ToString().ToLowerInvariant();

    public static Sprite? GetSpriteTrain(Direction direction) => Resources.Load<Sprite>($"vehicles/train-head-{GetView(direction)}");

    public static Sprite? GetSpriteTrainChild(Direction direction)
        => Resources.Load<Sprite>($"vehicles/train-carriage-{GetView(direction)}");

    private static string GetView(Direction direction) => direction switch { Direction.Up => "up", Direction.Down => "down", _ => "right" };

    public static AudioClip? GetSound(SoundID id) => id switch
    {
        SoundID.Bomb => FindSound("bomb"),
        SoundID.BombActive => FindSound("bomb-bursts"),
        SoundID.Propeller => FindSound("propeller"),
        SoundID.PropellerActive => FindSound("propeller-flies"),
        SoundID.PropellerImpact => FindSound("propeller-lands"),
        SoundID.Rocket => FindSound("rocket"),
        SoundID.RocketActive => FindSound("rocket-flies"),
        SoundID.LightBall => FindSound("light-ball"),
        SoundID.LightBallActive => FindSound("light-ball-shines"),
        SoundID.LightBallCollect => FindSound("light-ball-takes"),
        _ => SoundFactory.GetMatch3(0),
    };

    public static AudioClip? FindSound(string name) => Resources.Find<AudioClip>($"match-three/{name}");
}
