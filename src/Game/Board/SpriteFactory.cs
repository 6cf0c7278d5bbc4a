using Engine;

namespace Nimbril;

/// <summary>Pictures that several parts of a level share.</summary>
[Resource("Classic/SpriteFactory")]
public sealed partial class SpriteFactory : SingletonScriptableObject<SpriteFactory>
{
    /// <summary>The slabs, the darker one first.</summary>
    public DoubleSprite GetBoardBackground(int level)
        => EventAssetBundle.BoardCells ?? new(Load("board/ground-dark"), Load("board/ground-light"));

    /// <summary>Two sprites of the kerb, around cells and around a hole, plain and shaded.</summary>
    public QuadSprite GetBoardBorder(int level)
    {
        var district = District.OfLevel(level);
        var (inner, outer) = EventAssetBundle.Halloween && EventAssetBundle.BoardCells is not null
            ? (Load("board/kerb-autumn-inner"), Load("board/kerb-autumn-outer"))
            : (district.LoadKerb(isInner: true), district.LoadKerb(isInner: false));
        return new QuadSprite(inner, outer, inner, outer);
    }

    private static Sprite? Load(string path) => Resources.Load<Sprite>(path);

    /// <summary>What a match of four or more turns into.</summary>
    public Sprite? GetSpawnSpecialCar(SpecialCarType type) => EntityFactory.Instance!.GetCars(type.ToCarType())?.Right;
}
