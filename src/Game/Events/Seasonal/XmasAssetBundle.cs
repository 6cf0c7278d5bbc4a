using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The winter skin. It also covers the map with snow, from any level on and until the game is closed.</summary>
[AssetBundleName(AssetBundleNames.Xmas)]
public sealed class XmasAssetBundle : BaseEventAssetBundle<XmasAssetBundle>
{
    private const int FirstHourOfDay = 5;
    private const int FirstHourOfNight = 18;

    private static readonly PerGame<Dictionary<int, GameObject>> _buildingDeco = new(static () => []);

    private readonly Sprite? _sagaBackground = null;
    private readonly Sprite? _challengeBackground = null;
    private readonly AudioClip? _mainGameBGM = null;
    private readonly Sprite? _mainGameBackground = null;
    private readonly Sprite? _mainGameBackground2 = null;
    private readonly Sprite? _ambulanceTarget = null;
    private readonly Sprite? _unblockCarAmbulance = null;
    private readonly Sprite? _curbstone = null;
    private readonly Sprite? _helipad = null;
    private readonly Sprite? _treeTarget = null;
    private readonly Sprite? _tree = null;
    private readonly Sprite?[]? _buildingDecos = null;
    private readonly Sprite?[]? _trafficConeDecors = null;
    private TripleSprite? _ambulances;
    private GameObject? _curbstonePrefab;
    private GameObject?[]? _trafficConeDecorPrefabs;

    /// <summary>A square one zone high, which repeats in all directions.</summary>
    public static Sprite? SagaBackground => Instance?._sagaBackground;

    public override SpecialEventType EventType => SpecialEventType.Xmas;

    public override Sprite? MainGameBackground
        => _mainGameBackground is null || TimeHelper.CurrentDateTime.Hour is >= FirstHourOfDay and < FirstHourOfNight
            ? _mainGameBackground
            : _mainGameBackground2 ?? _mainGameBackground;

    public override AudioClip? MainGameBGM => _mainGameBGM;
    public override Sprite? ChallengeBackground => _challengeBackground;
    public override Sprite? AmbulanceTarget => _ambulanceTarget;
    public override TripleSprite? Ambulances => _ambulances;
    public override Sprite? UnblockCarAmbulance => _unblockCarAmbulance;
    public override GameObject? CurbstonePrefab => _curbstonePrefab;
    public override Sprite? Helipad => _helipad;
    public override GameObject?[]? TrafficConeDecorPrefabs => _trafficConeDecorPrefabs;
    public override Sprite? TreeTarget => _treeTarget;
    public override Sprite? Tree => _tree;

    protected override (string? Url, int Version) Source => (RemoteConfig.XmasPath, RemoteConfig.XmasBundleVersion);

    /// <summary>The buildings of a zone. They repeat, and zones that have the same ones share one object.</summary>
    public static GameObject? GetBuildingDeco(int index)
    {
        if (Instance?._buildingDecos is not { Length: > 0 } decos)
            return null;
        var key = index < 0 ? decos.Length - 1 : index % decos.Length;
        if (!_buildingDeco.Value.TryGetValue(key, out var deco) || !deco.Exists())
            _buildingDeco.Value[key] = deco = ZoneScenery.CreateDeco(decos[key]);
        return deco;
    }

    /// <summary>Only forgets them: they go with the map's scene.</summary>
    public static void ClearBuildingDecos() => _buildingDeco.Value.Clear();

    protected override void OnLoaded()
    {
        CheckSprites(ref _ambulances);
        _curbstonePrefab = MakeTemplate(_curbstone);
        _trafficConeDecorPrefabs = _trafficConeDecors?.Select(static sprite => MakeTemplate(sprite)).ToArray();
    }
}
