using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The art of the decoration game.</summary>
[AssetBundleName(AssetBundleNames.DecoSimulation)]
public sealed class DecoSimulationAssetBundle : EventArtAssetBundle<DecoSimulationAssetBundle>, IBundledTemplates
{
    private readonly GameObject? _popupDecoSimulation = null;
    private readonly GameObject? _sagaDecoSimulation = null;
    private readonly GameObject? _popupHowToPlay = null;
    private readonly GameObject? _clearGroundAnimation = null;
    private readonly GameObject[]? _giftBoxes = null;
    private readonly Sprite? _iconOffer = null;
    private readonly Sprite? _backgroundDuringEvent = null;
    private readonly Sprite? _backgroundTitleDuringEvent = null;
    private readonly AudioClip? _backgroundMusic = null;

    public static GameObject? PopupDecoSimulation => Instance?._popupDecoSimulation;

    public static GameObject? SagaDecoSimulation => Instance?._sagaDecoSimulation;

    public static GameObject? PopupHowToPlay => Instance?._popupHowToPlay;

    /// <summary>Covers the ground until the player has cleared it.</summary>
    public static GameObject? ClearGroundAnimation => Instance?._clearGroundAnimation;

    /// <summary>One for each stage; the last serves for the rest.</summary>
    public static GameObject[]? GiftBoxes => Instance?._giftBoxes;

    public static Sprite? IconOffer => Instance?._iconOffer;

    public static Sprite? BackgroundDuringEvent => Instance?._backgroundDuringEvent;

    public static Sprite? BackgroundTitleDuringEvent => Instance?._backgroundTitleDuringEvent;

    public static AudioClip? BackgroundMusic => Instance?._backgroundMusic;

    public IEnumerable<GameObject?> Templates => [SagaDecoSimulation];

    internal static bool IsRunning => RemoteConfig.DecoSimulationEnabled && GamePrefs.DuringDecoSimulation;

    /// <summary>Also before the player has joined, so that the first visit need not wait.</summary>
    internal static bool IsLoadedAtStart
        => RemoteConfig.DecoSimulationEnabled && GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockDecoSimulation;

    protected override BundleSource Source
        => new(RemoteConfig.DecoSimulationAssetPath, RemoteConfig.DecoSimulationBundleVersion, IsLoadedAtStart);

    protected override void OnLoaded()
    {
        GameObject?[] needed = [_popupDecoSimulation, _sagaDecoSimulation, _clearGroundAnimation, .. _giftBoxes ?? []];
        if (_giftBoxes is not { Length: > 0 } || Array.Exists(needed, static template => template is null))
            throw new FormatException("It needs its popup, its map, the cover of the ground and gift boxes.");
    }
}

public sealed class LoadTextureDecoSimulation : LoadTextureFromAssetBundle
{
    protected override Sprite? GetSpriteByName(string spriteName) => DecoSimulationAssetBundle.GetSpriteByName(spriteName);
}
