using System;
using System.Globalization;
using Engine;
using GridvaneServer.Shared.Enum;

namespace Nimbril;

/// <content>Nothing in the game calls these.</content>
public static partial class ExtensionMethods
{
    public static bool IsNone(this EntityColor color) => color == EntityColor.None;

    /// <summary>A text that is no whole number reads as red.</summary>
    public static EntityColor ToEntityColor(this string? text)
        => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? (EntityColor)value : EntityColor.Red;

    public static EntityColor ToEntityColor(this global::CarType carType)
        => carType == global::CarType.Mono ? EntityColor.None : (EntityColor)carType;

    public static Color ToColor(this EntityColor color) => _entityColors[(int)color + 1];
    public static bool IsNone(this CarType carType) => carType == CarType.None;
    public static bool IsIn(this MoveType type) => type is MoveType.In or MoveType.InBack;
    public static bool IsOut(this MoveType type) => type == MoveType.Out;
    public static int ToInt(this Direction direction) => (int)direction;
    public static Direction ToDirection(this int value) => (Direction)value;
    public static bool IsNone(this Direction direction) => direction == Direction.None;
    public static bool IsLeft(this Direction direction) => direction == Direction.Left;
    public static bool IsUp(this Direction direction) => direction == Direction.Up;
    public static bool IsRight(this Direction direction) => direction == Direction.Right;
    public static bool IsDown(this Direction direction) => direction == Direction.Down;
    public static ItemType ToItemType(this string? name) => Pellwright.Helper.ToEnum(name, ItemType.Non);

    public static ItemType ToItemType(this BeginItemType beginItemType) => beginItemType switch
    {
        BeginItemType.NextCar => ItemType.NextCar,
        BeginItemType.AddMove => ItemType.AddMoves,
        BeginItemType.DoubleMana => ItemType.DoubleMana,
        _ => ItemType.Non,
    };

    public static BeginItemType ToBeginBoosterType(this ItemType itemType) => itemType switch
    {
        ItemType.NextCar => BeginItemType.NextCar,
        ItemType.AddMoves => BeginItemType.AddMove,
        ItemType.DoubleMana => BeginItemType.DoubleMana,
        _ => BeginItemType.Non,
    };

    public static SpriteID ToSpriteID(this ItemType itemType) => itemType switch
    {
        ItemType.Coin => SpriteID.IconCoin,
        ItemType.Live => SpriteID.IconLive,
        ItemType.Joker => SpriteID.IconJoker,
        ItemType.Clown => SpriteID.IconClown,
        ItemType.PoliceCar => SpriteID.IconPoliceCar,
        ItemType.Jackpot => SpriteID.IconJackpot,
        ItemType.Star => SpriteID.IconStar,
        _ => SpriteID.Non,
    };

    public static SpriteID ToSpriteID(this UnlockFunctionType feature) => feature switch
    {
        UnlockFunctionType.LuckyWheel => SpriteID.IconJackpot,
        UnlockFunctionType.Offer => SpriteID.IconOffer,
        UnlockFunctionType.Rush => SpriteID.IconRush,
        UnlockFunctionType.Joker => SpriteID.IconJoker,
        UnlockFunctionType.Clown => SpriteID.IconClown,
        UnlockFunctionType.PoliceCar => SpriteID.IconPoliceCar,
        UnlockFunctionType.StarChest => SpriteID.IconStarChest,
        UnlockFunctionType.Garage => SpriteID.IconGarage,
        UnlockFunctionType.UnlockCoin => SpriteID.IconDailyChest,
        UnlockFunctionType.EventOffer or UnlockFunctionType.SpecialOffer => SpriteID.IconSpecialOffer,
        UnlockFunctionType.FreeVideoCoin => SpriteID.IconVideo,
        UnlockFunctionType.PiggyPack => SpriteID.IconPiggy,
        UnlockFunctionType.LuckyCards => SpriteID.IconLuckyCard,
        _ => SpriteID.Non,
    };

    public static bool IsSubscription(this TypeIAP product) => product is TypeIAP.subscription_1999 or TypeIAP.subscription_3999;
    public static bool HasRanking(this LevelType type) => type == LevelType.Saga;
    public static bool HasSublevel(this LevelType type) => type is LevelType.Rush or LevelType.Adventure or LevelType.Master;
    public static bool IsSaga(this LevelType type) => type is LevelType.Saga or LevelType.Master;
    public static bool IsChallenge(this LevelType type) => type is LevelType.Rush or LevelType.Adventure;

    public static LevelTypeProto ToLevelTypeProto(this LevelType type) => type switch
    {
        LevelType.Rush => LevelTypeProto.Rush,
        LevelType.Adventure => LevelTypeProto.Adventure,
        LevelType.BrainOut => LevelTypeProto.BrainOut,
        LevelType.Master => LevelTypeProto.Master,
        _ => LevelTypeProto.Saga,
    };

    public static Func<int, int>? GetSublevelCountFunc(this ChallengeType type) => type switch
    {
        ChallengeType.Rush => RushConfig.GetSublevelCount,
        ChallengeType.Adventure => AdventureConfig.GetSublevelCount,
        _ => null,
    };

    public static int GetStars(this DifficultyType type) => type switch
    {
        DifficultyType.Medium => 2,
        DifficultyType.Hard => 3,
        _ => 1,
    };

    public static bool IsSuccess(this SavedGame.AuthenticateResult result) => result == SavedGame.AuthenticateResult.Success;

    /// <summary>What was loaded can be used.</summary>
    public static bool IsSuccess(this LoadAssetBundleResult result)
        => result is LoadAssetBundleResult.Loaded or LoadAssetBundleResult.Success;

    /// <summary>This loading has ended, well or not.</summary>
    public static bool IsLoadFinished(this LoadAssetBundleResult result)
        => result is LoadAssetBundleResult.Success or LoadAssetBundleResult.Failed;

    public static WriteCloudResult ToWriteCloudResult(this SaveCloudResult result) => (WriteCloudResult)result;
    public static TypeGameProto ToTypeGameProto(this MiniGameType _) => TypeGameProto.Unblock;
    public static EndTypeProto ToEndTypeProto(this EndType type) => (EndTypeProto)type;
}
