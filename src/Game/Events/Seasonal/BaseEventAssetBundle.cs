/*
 * Gives an event's skin its shared behaviour: a subclass names its event and download source and
 * overrides the art it carries, and the rest stays null. LoadSkin is called on an empty holder,
 * which lends its Source to the load. The loaded skin becomes Instance and is handed to the
 * callback.
 */
using Engine;

namespace Nimbril;

public abstract class BaseEventAssetBundle<T> : BaseAssetBundle<T>, IEventAssetBundle where T : BaseEventAssetBundle<T>
{
    public abstract SpecialEventType EventType { get; }

    public virtual AudioClip? MainGameBGM => null;
    public virtual Sprite? MainGameBackground => null;
    public virtual Sprite? ChallengeBackground => null;
    public virtual DoubleSprite? BoardCells => null;
    public virtual GameObject? BoardBackgroundDecorPrefab => null;
    public virtual Sprite[]? BoardBackgroundDecors => null;
    public virtual Sprite? AmbulanceTarget => null;
    public virtual TripleSprite? Ambulances => null;
    public virtual Sprite? UnblockCarAmbulance => null;
    public virtual GameObject? FlowerBedPrefab => null;
    public virtual Sprite? FlowerTop => null;
    public virtual Sprite? Curbstone => null;
    public virtual GameObject? CurbstonePrefab => null;
    public virtual Sprite? HelicopterTarget => null;
    public virtual Sprite? Helicopter => null;
    public virtual Sprite[]? HelicopterWings => null;
    public virtual Sprite? Helipad => null;
    public virtual TripleSprite? TrafficCones => null;
    public virtual GameObject?[]? TrafficConeDecorPrefabs => null;
    public virtual Sprite? GarbageTarget => null;
    public virtual Sprite? Garbage => null;
    public virtual Sprite? TreeTarget => null;
    public virtual Sprite? Tree => null;

    protected abstract (string? Url, int Version) Source { get; }

    /// <summary>
    /// Looks in the bundle for a sprite with the background's name plus the wide ending. Without a
    /// bundle or such a sprite the upright one comes back, so the result is never null.
    /// </summary>
    public Sprite GetWide(Sprite background) => Bundle?.GetSprite(background.Name + Backdrop.WideEnding) ?? background;

    public void LoadSkin(Callback<IEventAssetBundle?> callback) => Load(Source.Url, Source.Version, skin =>
    {
        // Set before the callback, which can then rely on it. A failed load gives null and leaves
        // the earlier instance in place.
        Instance = skin ?? Instance;
        // Asked for now, it is drawn beside the game, before a level shows it.
        if (skin?.MainGameBackground is { } background)
            skin.GetWide(background);
        // Called after a failure too, with null: EventAssetBundle clears its loading flag there
        // and would otherwise refuse later updates.
        callback(skin);
    });

    public void ClearAllCachedVersions() => AssetBundleHelper.ClearAllCachedVersions<T>();

    /// <summary>A bundle holds drawings only, so its templates are made here. Null without the drawing.</summary>
    protected static GameObject? MakeTemplate(Sprite? sprite, int order = 0) => sprite is null ? null
        : Prototype.Create(sprite.Name, root
            => root.With<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingOrder) = (sprite, order)));
}
