/*
 * Holds the drawings and music of the Halloween skin and exposes them through the overrides of its
 * base class. Once the bundle is loaded, OnLoaded checks the groups of sprites and makes two
 * templates from them, for the ornaments and for the flower beds. Curbstone prefabs, cone
 * ornaments and trees are not overridden, so they stay null and keep the built-in art.
 */
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The autumn skin.</summary>
[AssetBundleName(AssetBundleNames.Halloween)]
public sealed class HalloweenAssetBundle : BaseEventAssetBundle<HalloweenAssetBundle>
{
    private readonly AudioClip? _mainGameBGM = null;
    private readonly Sprite? _mainGameBackground = null;
    private readonly Sprite? _challengeBackground = null;
    private readonly Sprite? _ambulanceTarget = null;
    private readonly Sprite? _unblockCarAmbulance = null;
    private readonly Sprite? _flowerTop = null;
    private readonly Sprite? _curbstone = null;
    private readonly Sprite? _helicopterTarget = null;
    private readonly Sprite? _helicopter = null;
    private readonly Sprite? _helipad = null;
    private readonly Sprite? _garbageTarget = null;
    private readonly Sprite? _garbage = null;

    /// <summary>What grows on each cell of a bed, and between two cells.</summary>
    private DoubleSprite? _flowers;

    private DoubleSprite? _boardCells;
    private Sprite?[]? _boardBackgroundDecors;
    private TripleSprite? _ambulances;
    private Sprite?[]? _helicopterWings;
    private TripleSprite? _trafficCones;
    /// <summary>
    /// Both templates are made in OnLoaded and are null until then.
    /// </summary>
    private GameObject? _boardBackgroundDecorPrefab;
    private GameObject? _flowerBedPrefab;

    public override SpecialEventType EventType => SpecialEventType.Halloween;

    public override AudioClip? MainGameBGM => _mainGameBGM;
    public override Sprite? MainGameBackground => _mainGameBackground;
    public override Sprite? ChallengeBackground => _challengeBackground;
    public override DoubleSprite? BoardCells => _boardCells;
    public override GameObject? BoardBackgroundDecorPrefab => _boardBackgroundDecorPrefab;
    /// <summary>
    /// The exclamation mark only quiets the compiler about null elements; nothing is filtered or
    /// copied here.
    /// </summary>
    public override Sprite[]? BoardBackgroundDecors => _boardBackgroundDecors!;
    public override Sprite? AmbulanceTarget => _ambulanceTarget;
    public override TripleSprite? Ambulances => _ambulances;
    public override Sprite? UnblockCarAmbulance => _unblockCarAmbulance;
    public override GameObject? FlowerBedPrefab => _flowerBedPrefab;
    public override Sprite? FlowerTop => _flowerTop;
    public override Sprite? Curbstone => _curbstone;
    public override Sprite? HelicopterTarget => _helicopterTarget;
    public override Sprite? Helicopter => _helicopter;
    public override Sprite[]? HelicopterWings => _helicopterWings!;
    public override Sprite? Helipad => _helipad;
    public override TripleSprite? TrafficCones => _trafficCones;
    public override Sprite? GarbageTarget => _garbageTarget;
    public override Sprite? Garbage => _garbage;

    /// <summary>
    /// Read from the remote configuration at each access, so a load uses the values of that moment.
    /// </summary>
    protected override (string? Url, int Version) Source => (RemoteConfig.HalloweenPath, RemoteConfig.HalloweenBundleVersion);

    protected override void OnLoaded()
    {
        // CheckSprites takes the fields by reference and can replace them, so the templates below,
        // which are made from these fields, have to come after it.
        CheckSprites(ref _flowers);
        CheckSprites(ref _boardCells);
        CheckSprites(ref _boardBackgroundDecors);
        CheckSprites(ref _ambulances);
        CheckSprites(ref _helicopterWings);
        CheckSprites(ref _trafficCones);
        // The first ornament serves as the template's drawing, one step above the ground. A
        // missing or empty array gives null, which MakeTemplate passes on as no template.
        _boardBackgroundDecorPrefab = MakeTemplate(_boardBackgroundDecors?.FirstOrDefault(), SortingOrders.Ground + 1);
        // Without flowers there is no bed template, and the built-in bed is used.
        _flowerBedPrefab = _flowers is null ? null : FlowerBed.CreateTemplate(_flowers);
    }
}
