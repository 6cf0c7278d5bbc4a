using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The templates and drawings of the parking jam. They come with the game; nothing is downloaded.</summary>
public static class ParkingJamAssetBundle
{
    internal const string Folder = "ParkingJam/";

    public static GameObject BoardPrefab => Load("Board");
    public static GameObject ParkingPrefab => Load("Parking");
    public static GameObject ParkingIconPrefab => Load("Slot");
    public static GameObject CarPrefab => Load("Car");
    public static GameObject PathPrefab => Load("Path");
    public static GameObject InfoPrefab => Load("Info");
    public static GameObject MatchingEffectPrefab => Resources.Load<GameObject>("Effects/Matching")!;

    public static string Background => District.OfLevel(1).UseBackdrop();

    /// <summary>The pictures of the event's map, and where things stand on them.</summary>
    public static EventScenery SagaBackgrounds => EventScenery.Read("parking");

    public static Sprite? GetUpCar(EntityColor color) => Paint("vehicles/car-up", color);

    public static Sprite? GetRightCar(EntityColor color) => Paint("vehicles/car-right", color);

    /// <summary>By colour.</summary>
    public static Sprite?[] ParkingIcons
        => [.. Enumerable.Range(0, Entity.ColorCount).Select(static color => Paint("parking-jam/slot", (EntityColor)color))];

    private static Sprite? Paint(string drawing, EntityColor color)
        => Resources.Load<Sprite>($"{drawing}:{color.ToString().ToLowerInvariant()}");

    private static GameObject Load(string name) => Resources.Load<GameObject>(Folder + name)!;
}
