using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The art of roll and win.</summary>
[AssetBundleName(AssetBundleNames.RollAndWin)]
public sealed class RollAndWinAssetBundle : EventArtAssetBundle<RollAndWinAssetBundle>, IBundledTemplates
{
    private readonly GameObject? _sagaRollnWin = null;
    private readonly GameObject? _popupHowToPlay = null;
    private readonly Sprite? _diceIcon = null;
    private readonly Sprite? _boardButtonRoll = null;
    private readonly Sprite? _iconOffer = null;
    private readonly Material? _castleMaterial = null;
    private readonly AudioClip? _backgroundMusic = null;
    private Sprite?[]? _dicePoints;
    private Sprite?[]? _stageIcons;

    public static GameObject? SagaRollnWin => Instance?._sagaRollnWin;
    public static GameObject? PopupHowToPlay => Instance?._popupHowToPlay;
    public static Sprite? DiceIcon => Instance?._diceIcon;
    public static Sprite? BoardButtonRoll => Instance?._boardButtonRoll;
    public static Sprite? IconOffer => Instance?._iconOffer;
    public static Material? CastleMaterial => Instance?._castleMaterial;
    public static AudioClip? BackgroundMusic => Instance?._backgroundMusic;
    public static Sprite?[]? DicePoints { get => Instance?._dicePoints; set => Instance?._dicePoints = value; }
    public static Sprite?[]? StageIcons { get => Instance?._stageIcons; set => Instance?._stageIcons = value; }

    IEnumerable<GameObject?> IBundledTemplates.Templates => [SagaRollnWin, PopupHowToPlay];

    internal static bool IsRunning => RemoteConfig.RollAndWinEnabled && GamePrefs.DuringRollAndWin;

    protected override BundleSource Source => new(RemoteConfig.RollAndWinAssetPath, RemoteConfig.RollAndWinBundleVersion, IsRunning);

    /// <param name="level">Counts from 1.</param>
    public static Sprite? StageIcon(int level) => StageIcons.ForceGet(level - 1);
}
