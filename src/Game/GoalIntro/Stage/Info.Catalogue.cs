/*
 * Finds the script for a subject and hands it to the stage. Find searches the types marked with
 * Demonstrates and creates the match, while scripts about a booster hitting a goal are constructed
 * directly with that goal. The Play overloads pass on whatever was found, and a null makes the
 * stage call back at once.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Which script shows what. Null where there is none.</content>
public sealed partial class Info
{
    /// <summary>
    /// A direct request shows the usual script, never the one marked new.
    /// </summary>
    public static void Play(EntityType entityType, Callback? closeCallback) => Play(CreateInfo(entityType, isNew: false), closeCallback);

    public static void Play(TargetType targetType, Callback? closeCallback) => Play(CreateInfo(targetType), closeCallback);

    public static void Play(InfoRainbowBusType type, Callback? closeCallback) => Play(CreateInfo(type), closeCallback);

    public static void Play(InfoTowTruckType type, Callback? closeCallback) => Play(CreateInfo(type), closeCallback);

    public static void Play(InfoPoliceCarType type, Callback? closeCallback) => Play(CreateInfo(type), closeCallback);

    /// <summary>
    /// With isNew, a marked script wins and the usual one is the fallback. TrafficCone gives
    /// RemoveTrafficConeForAmbulance with isNew and RemoveTrafficCone without it; Barrier gives
    /// OpenBarrier both times.
    /// </summary>
    public static InfoController? CreateInfo(EntityType entityType, bool isNew)
        => (isNew ? Find(entityType, isNew: true) : null) ?? Find(entityType);

    public static InfoController? CreateInfo(TargetType targetType) => Find(targetType.GetEntityType());

    public static InfoController? CreateInfo(InfoRainbowBusType type) => Find(type);

    public static InfoController? CreateInfo(InfoTowTruckType type) => Find(type);

    public static InfoController? CreateInfo(InfoPoliceCarType type) => Find(type);

    /// <summary>The booster at work on that goal, where it does something special to it.</summary>
    public static InfoController? CreateInfo(BoosterType booster, TargetType goal) => booster switch
    {
        BoosterType.Joker => CreateRainbowBusTarget1Hit(goal)
            ?? CreateInfo(goal == TargetType.CollectSculpture ? InfoRainbowBusType.Sculpture : InfoRainbowBusType.Default),
        BoosterType.Clown => CreateTowTruckTarget1Hit(goal) ?? CreateInfo(goal switch
        {
            TargetType.ClearSnow => InfoTowTruckType.Snow,
            TargetType.CollectTire => InfoTowTruckType.TireTray,
            TargetType.CollectSculpture => InfoTowTruckType.Sculpture,
            _ => InfoTowTruckType.Default,
        }),
        BoosterType.PoliceCar => CreatePoliceCarTarget1Hit(goal) ?? CreateInfo(goal switch
        {
            TargetType.ClearSnow => InfoPoliceCarType.Snow,
            TargetType.PlantGrass => InfoPoliceCarType.Grass,
            TargetType.CollectTire => InfoPoliceCarType.TireTray,
            TargetType.CollectSculpture => InfoPoliceCarType.Sculpture,
            _ => InfoPoliceCarType.Default,
        }),
        _ => null,
    };

    /// <summary>
    /// The goal's colour decides the script. Null means that it is not playable, and CreateInfo
    /// then falls back to a general script for the booster.
    /// </summary>
    public static InfoController? CreateRainbowBusTarget1Hit(TargetType targetType)
        => IfPlayable(targetType.GetEntityColor() == EntityColor.None
            ? new RainbowBusTarget1Hit(targetType)
            : new RainbowBusColoredTarget1Hit(targetType));

    public static InfoController? CreateTowTruckTarget1Hit(TargetType targetType) => IfPlayable(new TowTruckTarget1Hit(targetType));

    public static InfoController? CreatePoliceCarTarget1Hit(TargetType targetType) => IfPlayable(new PoliceCarTarget1Hit(targetType));

    /// <summary>One of every script. Those that take a goal get one that suits them.</summary>
    internal static IEnumerable<InfoController> CreateAll() => Game.Current.Types.Implementing<InfoController>()
        .Where(static type => type.DeclaringType == typeof(Info))
        .Select(static type => (InfoController)(type.IsSubclassOf(typeof(Target1HitController))
            ? Activator.CreateInstance(type, type == typeof(RainbowBusColoredTarget1Hit) ? TargetType.CollectTree : TargetType.CollectBox)
            : Activator.CreateInstance(type))!);

    /// <summary>
    /// Playable is asked of a finished script, so one is constructed even for a goal that turns out
    /// not to suit it.
    /// </summary>
    private static Target1HitController? IfPlayable(Target1HitController script) => script.Playable ? script : null;

    /// <summary>
    /// Equals compares boxed values, so members of two different enums do not match even if their
    /// numbers are equal. Each call creates a new script, and the type needs a constructor without
    /// parameters. Without a match the result is null; with several, the first one found is taken.
    /// </summary>
    private static InfoController? Find(object subject, bool isNew = false) => Game.Current.Types.With<DemonstratesAttribute>()
        .Where(found => found.Attribute.Subject.Equals(subject) && found.Attribute.IsNew == isNew)
        .Select(static found => (InfoController)Activator.CreateInstance(found.Type)!)
        .FirstOrDefault();
}
