/*
 * Hands out curves by animation name from the one shared instance. Each static property goes
 * through Get, which looks its key up in the dictionary at every read. Some properties write the
 * key out, and the others let the compiler pass their own name. A missing instance or an unknown
 * key gives an empty array, so a misspelt name raises no error and shows only as an animation
 * without curves.
 */
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The short animations that need no code; their curves stand in assets/config/AnimationConfig.json.</summary>
[Resource("Classic/AnimationConfig")]
public sealed class AnimationConfig : SingletonScriptableObject<AnimationConfig>
{
    /// <summary>
    /// Keys are compared with case, so "carStop" would not find "CarStop".
    /// </summary>
    private readonly Dictionary<string, PropertyCurve[]> _animations = [];

    // The parts of a popup that opens or closes.
    public static PropertyCurve[] ShowShadowCurves => Get("ShowShadow");
    /// <summary>
    /// The key lacks the "Curves" at the end of the property's name, so it has to be written out.
    /// </summary>
    public static PropertyCurve[] ShowPopupCurves => Get("ShowPopup");
    public static PropertyCurve[] ShowTopCurves => Get("ShowTop");
    public static PropertyCurve[] ShowMiddleCurves => Get("ShowMiddle");
    public static PropertyCurve[] ShowBottomCurves => Get("ShowBottom");
    public static PropertyCurve[] ShowTitleCurves => Get("ShowTitle");
    public static PropertyCurve[] ShowButtonCurves => Get("ShowButton");
    public static PropertyCurve[] ShowCloseCurves => Get("ShowClose");
    public static PropertyCurve[] HideShadowCurves => Get("HideShadow");
    public static PropertyCurve[] HidePopupCurves => Get("HidePopup");

    // A reward card: claimed, put back, waiting.
    public static PropertyCurve[] SelectCardCurves => Get("SelectCard");
    public static PropertyCurve[] RotationZ1Curves => Get("RotationZ1");
    public static PropertyCurve[] RotationZ2Curves => Get("RotationZ2");
    public static PropertyCurve[] ResetCardCurves => Get("ResetCard");
    public static PropertyCurve[] CardIdleCurves => Get("CardIdle");

    /// <summary>
    /// Without an argument the key is the property's own name, here "VehicleIdle". Renaming such a
    /// property therefore changes the key it looks for.
    /// </summary>
    public static PropertyCurve[] VehicleIdle => Get();
    public static PropertyCurve[] VehicleDamaged => Get();
    public static PropertyCurve[] TrainIdle => Get();
    public static PropertyCurve[] FireTruckRepair => Get();
    public static PropertyCurve[] BatteryCarIcon => Get();
    public static PropertyCurve[] PickupTruckIcon => Get();

    // Cars of tutorials and hints.
    public static PropertyCurve[] CarStuck => Get();
    public static PropertyCurve[] CarStop => Get();
    public static PropertyCurve[] RootCarStop => Get();
    public static PropertyCurve[] CarMatching => Get();
    public static PropertyCurve[] CarHint => Get();

    /// <summary>Most small obstacles are hit like a cone.</summary>
    public static PropertyCurve[] TrafficConeDamaged => Get();
    public static PropertyCurve[] BarrierDamaged => Get();
    public static PropertyCurve[] FountainDamaged => Get();
    public static PropertyCurve[] LockerDamaged => Get();

    /// <summary>It is gone afterwards.</summary>
    public static PropertyCurve[] ContainerDamaged => Get();

    /// <summary>
    /// The caller gets the stored array and not a copy, so a change to its elements would reach all
    /// later readers.
    /// </summary>
    private static PropertyCurve[] Get([CallerMemberName] string name = "")
        => Instance?._animations.GetValueOrDefault(name) ?? [];
}
