using System;
using System.Linq;
using System.Numerics;
using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>The look of an event's map: a folder below assets/art/event-maps. The README there tells what it holds.</summary>
/// <param name="Chests">Where the present of each zone stands.</param>
public sealed record EventScenery(string Folder, Color Ground, ZoneLook Look, Vector2[] Chests)
{
    public string Road => Folder + "road";

    /// <summary>Behind the board of its levels.</summary>
    public string Backdrop => Folder + "level";

    public static EventScenery Of(ChallengeType type) => Read(type == ChallengeType.Adventure ? "adventure" : "rush");

    public static EventScenery Read(string name)
    {
        var folder = $"event-maps/{name}/";
        using var file = JsonDocument.Parse(Game.Current.Host.Assets.ReadText($"art/{folder}map.json")
            ?? throw new FormatException($"The event map \"{name}\" is missing."));
        var root = file.RootElement;
        var look = DistrictFile.ReadLook(root, folder, new MapLayout(ReadPlaces("buttons")));
        return new EventScenery(folder, Color.Parse(root.GetProperty("ground").GetString()!), look, ReadPlaces("chests"));

        Vector2[] ReadPlaces(string key) => [.. root.GetProperty(key).EnumerateArray().Select(DistrictFile.ReadPlace)];
    }
}

/// <summary>Each map must have a button for every level and a chest for every stage, and all the drawings that it names.</summary>
internal sealed class EventSceneryCheck : ICheck
{
    public void Run()
    {
        Check("rush", RushConfig.MaxLevel, RushConfig.LevelsPerStage);
        Check("adventure", AdventureConfig.MaxLevel, AdventureConfig.LevelsPerStage);
        Check("parking", ParkingJamConfig.TotalLevel, ParkingJamConfig.LevelsPerStage);
    }

    private static void Check(string name, int levels, int levelsPerStage)
    {
        var scenery = EventScenery.Read(name);
        var look = scenery.Look;
        if (look.Layout.Positions.Count != levels || scenery.Chests.Length != levels / levelsPerStage)
            Log.Error($"The event map \"{name}\" must have {levels} buttons and {levels / levelsPerStage} chests.");
        foreach (var path in look.Things.Select(static thing => thing.Drawing).Concat([look.Picture, look.Left, look.Right, scenery.Road]))
            Resources.Load<Sprite>(path);
    }
}
