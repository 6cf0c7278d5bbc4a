using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// A part of the town: two zones of the map, and the backdrop and kerb of their levels. It is a folder below
/// assets/art/districts; the README there tells what it holds.
/// </summary>
public sealed class District
{
    public const int ZoneCount = 2;

    private static readonly PerGame<District[]> _all = new(DistrictFile.ReadAll);

    /// <summary>The large pictures that are loaded.</summary>
    private readonly List<string> _pictures = [];

    internal District(string name, int number, Color ground, ZoneLook[] zones)
        => (Folder, Number, Ground, Zones, Road) = ($"districts/{name}/", number, ground, zones, $"districts/{name}/road");

    /// <summary>By their numbers.</summary>
    public static IReadOnlyList<District> All => _all.Value;

    public string Folder { get; }

    /// <summary>1 has the levels 1 to 30.</summary>
    public int Number { get; }

    public Color Ground { get; }

    /// <summary>The drawing of one straight piece.</summary>
    public string Road { get; }

    public IReadOnlyList<ZoneLook> Zones { get; }

    /// <summary>The first district stands in for one that isn't there.</summary>
    public static District OfZone(int indexZone)
    {
        foreach (var district in _all.Value)
        {
            if (district.Number == indexZone / ZoneCount + 1)
                return district;
        }
        return _all.Value[0];
    }

    public static District OfLevel(int level) => OfZone(Configs.GetZoneIndex(level));

    public ZoneLook GetLook(int indexZone) => Zones[Math.Abs(indexZone) % Zones.Count];

    /// <summary>Loads one of its large pictures, until the district is freed.</summary>
    public Sprite? LoadPicture(string path) => Resources.Load<Sprite>(Use(path));

    /// <summary>The drawing for a <see cref="Backdrop"/>; it is freed with the district.</summary>
    public string UseBackdrop()
    {
        Use(Folder + "level-wide");
        return Use(Folder + "level");
    }

    public Sprite? LoadKerb(bool isInner) => Resources.Load<Sprite>(Folder + (isInner ? "kerb-inner" : "kerb-outer"));

    /// <summary>Frees the large pictures of every district that has none of these zones, and has those of the others made ready.</summary>
    public static void FreeAllBut(int firstZone, int lastZone)
    {
        foreach (var district in _all.Value)
        {
            var isKept = false;
            for (var zone = firstZone; zone <= lastZone; zone++)
                isKept |= OfZone(zone) == district;
            if (isKept)
            {
                Game.Current.Host.Sprites.Expect(district.Folder);
                continue;
            }
            foreach (var path in district._pictures)
                Resources.UnloadSprite(path);
            district._pictures.Clear();
        }
    }

    private string Use(string path)
    {
        if (!_pictures.Contains(path))
            _pictures.Add(path);
        return path;
    }
}

/// <summary>One zone of a district, with the paths of its drawings.</summary>
/// <param name="Layout">The road around which the picture is drawn.</param>
/// <param name="Left">Repeated to the left of the picture, for wide windows.</param>
public sealed record ZoneLook(MapLayout Layout, string Picture, string Left, string Right, MapThing[] Things);

/// <summary>Loads every drawing that a district names.</summary>
internal sealed class DistrictCheck : ICheck
{
    public void Run()
    {
        foreach (var district in District.All)
        {
            var backdrop = district.UseBackdrop();
            var drawings = district.Zones.SelectMany(static zone => zone.Things.Select(static thing => thing.Drawing));
            foreach (var path in drawings.Concat([district.Road, backdrop, backdrop + "-wide"]))
                Resources.Load<Sprite>(path);
            district.LoadKerb(isInner: true);
            district.LoadKerb(isInner: false);
            foreach (var path in district.Zones.SelectMany(static zone => (string[])[zone.Picture, zone.Left, zone.Right]))
            {
                if (district.LoadPicture(path) is { } picture && picture.PixelSize != new System.Numerics.Vector2(480, 960))
                    Log.Error($"The picture \"{path}\" is not 960 x 1920.");
            }
        }
        foreach (var twins in District.All.GroupBy(static district => district.Number).Where(static group => group.Count() > 1))
            Log.Error($"Several districts have the number {twins.Key}.");
        if (MapLayouts.Instance!.All.Any(static layout => layout.Positions.Count != Configs.AMOUNTLEVEL_PERMAP))
            Log.Error($"A layout of the map doesn't have {Configs.AMOUNTLEVEL_PERMAP} buttons.");
    }
}
