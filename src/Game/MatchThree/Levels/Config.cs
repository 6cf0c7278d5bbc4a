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
    public const int TotalLevel = 30;

    /// <summary>In world units, before the board is fitted to its area.</summary>
    public const float CellWidth = 1.1f;
    public const float CellHeight = 1.1f;

    /// <summary>In world units.</summary>
    public const float DragThreshold = 0.1f;

    /// <summary>Of the piece on a painted box.</summary>
    public const float SignScale = 0.46f;

    /// <summary>Of the particles that an effect has beside its first ones.</summary>
    public const float ParticleSize = 1;

    private static readonly PerGame<GameobjectHolder> _placeHolder = new(static () => new ItemGameobjectHolder(ItemType.PlaceHolder));

    private static readonly PerGame<Dictionary<ItemType, ItemGameobjectHolder>> _itemPrefabs = new(static () =>
        Enum.GetValues<ItemType>()[1..^1].Select(static type => new ItemGameobjectHolder(type)).ToDictionary(static item => item.Type));

    private static readonly PerGame<GameobjectHolder[]> _effectPrefabs = new(static () =>
        [.. Enum.GetValues<EffectType>()
            .Select(static type => new GameobjectHolder($"{type}", root => EffectTemplates.Build(root, type)))]);

    /// <summary>A light square beside a dark one.</summary>
    public static Sprite? CellSprite => GetSprite("floor");

    /// <summary>The kerb of light and dark squares alike, by <see cref="BoardBorderPiece"/>; the board mirrors it.</summary>
    public static Sprite?[] CellLump1 => [.. GetCorners("corner"), GetSprite("kerb-edge-up"), GetSprite("kerb-edge-down")];

    /// <summary>Its inner corners.</summary>
    public static Sprite?[] CellDent1 => GetCorners("dent");

    private static Sprite?[] GetCorners(string shape)
    {
        var (up, down) = (GetSprite($"kerb-{shape}-up"), GetSprite($"kerb-{shape}-down"));
        return [up, up, down, down];
    }

    public static int[] CreateRandomLevels() => Helper.CreateRandomLevels(TotalLevel);

    public static Sprite? GetSprite(string name) => Resources.Load<Sprite>($"match-three/{name}");

    /// <summary>Stands in for a kind without a template.</summary>
    public static GameObject PlaceHolder => _placeHolder.Value.Value;

    public static GameObject GetItemPrefab(ItemType type)
    {
        if (_itemPrefabs.Value.TryGetValue(type, out var item))
            return item.Value;
        Log.Error("item prefab havent been asssinged");
        return PlaceHolder;
    }

    public static List<GameObject> GetAllItemPrefab() => [.. _itemPrefabs.Value.Values.Select(static item => item.Value)];

    public static GameObject GetEffectPrefab(EffectType type) => _effectPrefabs.Value[(int)type].Value;

    /// <summary>Null for a kind that can't be a goal.</summary>
    public static Sprite? GetTargetSprite(ItemType type) => _itemPrefabs.Value.GetValueOrDefault(type)?.Target;

    /// <summary>A painted box shows the piece that opens it, for those who can't tell the colours apart.</summary>
    public static Sprite? GetSignSprite(ItemType type)
        => type is >= ItemType.BoxRed and <= ItemType.BoxPurple ? GetTargetSprite(type.GetBoxColor()) : null;

    /// <summary>The post looks alike from all sides.</summary>
    public static Sprite? GetSpriteBarrier(Direction direction) => direction.IsDefined() ? GetSprite("barrier") : null;

    /// <summary>Lying down; an upright boom turns it.</summary>
    public static Sprite? GetSpriteBarrierChild(Direction direction) => direction.IsDefined() ? GetSprite("boom") : null;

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
