using Engine;

namespace Nimbril;

/// <summary>The skin of a seasonal event. It is found by its type. What it doesn't dress is null.</summary>
public interface IEventAssetBundle
{
    SpecialEventType EventType { get; }

    AudioClip? MainGameBGM { get; }

    /// <summary>Square: an upright window shows its middle columns.</summary>
    Sprite? MainGameBackground { get; }

    /// <summary>Behind the levels of the rush and the adventure, and under the road of their maps.</summary>
    Sprite? ChallengeBackground { get; }

    /// <summary>The darker slab first.</summary>
    DoubleSprite? BoardCells { get; }

    GameObject? BoardBackgroundDecorPrefab { get; }

    /// <summary>Ornaments that lie on the slabs.</summary>
    Sprite[]? BoardBackgroundDecors { get; }

    Sprite? AmbulanceTarget { get; }

    TripleSprite? Ambulances { get; }

    Sprite? UnblockCarAmbulance { get; }

    GameObject? FlowerBedPrefab { get; }

    /// <summary>Stands on the upper edge of a bed.</summary>
    Sprite? FlowerTop { get; }

    /// <summary>A block in a demonstration.</summary>
    Sprite? Curbstone { get; }

    /// <summary>A block that stands by itself; a board with these has no beds.</summary>
    GameObject? CurbstonePrefab { get; }

    Sprite? HelicopterTarget { get; }

    Sprite? Helicopter { get; }

    Sprite[]? HelicopterWings { get; }

    Sprite? Helipad { get; }

    /// <summary>For cones without a colour, by their level.</summary>
    TripleSprite? TrafficCones { get; }

    /// <summary>What cones of any colour wear, by their level.</summary>
    GameObject?[]? TrafficConeDecorPrefabs { get; }

    Sprite? GarbageTarget { get; }

    Sprite? Garbage { get; }

    Sprite? TreeTarget { get; }

    Sprite? Tree { get; }

    /// <summary>The form that a background has for levels in wide windows, or the background itself when there is none.</summary>
    Sprite GetWide(Sprite background);

    /// <summary>Asked of an empty holder; calls back with the loaded one, or with null.</summary>
    void LoadSkin(Callback<IEventAssetBundle?> callback);

    void ClearAllCachedVersions();
}
