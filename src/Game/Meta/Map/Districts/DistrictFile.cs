using System;
using System.Linq;
using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>Reads the district.json of each folder below assets/art/districts.</summary>
internal static class DistrictFile
{
    private const string Folder = "art/districts";

    /// <summary>Never empty. A broken file is named in the log and left out.</summary>
    public static District[] ReadAll()
    {
        var districts = Game.Current.Host.Assets.List(Folder)
            .Where(static path => path.EndsWith("/district.json", StringComparison.Ordinal))
            .Select(Read).OfType<District>().OrderBy(static district => district.Number).ToArray();
        return districts.Length > 0 ? districts : [new District("park", 1, Color.White, [new(new MapLayout([]), "", "", "", [])])];
    }

    private static District? Read(string path)
    {
        var name = path.Split('/')[^2];
        try
        {
            var options = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip };
            using var file = JsonDocument.Parse(Game.Current.Host.Assets.ReadText(path)!, options);
            var root = file.RootElement;
            ZoneLook[] zones = [.. root.GetProperty("zones").EnumerateArray().Select(zone => ReadZone(zone, $"districts/{name}/"))];
            if (zones.Length != District.ZoneCount)
                throw new FormatException($"it must have {District.ZoneCount} zones");
            return new District(name, root.GetProperty("number").GetInt32(), Color.Parse(root.GetProperty("ground").GetString()!), zones);
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidOperationException
            or System.Collections.Generic.KeyNotFoundException)
        {
            Log.Error($"The district \"{name}\" is broken: {fault.Message}");
            return null;
        }
    }

    private static ZoneLook ReadZone(JsonElement zone, string folder)
    {
        var number = zone.GetProperty("layout").GetInt32();
        var layout = MapLayouts.Instance!.All.Get(number - 1) ?? throw new FormatException($"there is no layout {number}");
        return ReadLook(zone, folder, layout);
    }

    public static ZoneLook ReadLook(JsonElement zone, string folder, MapLayout layout)
    {
        MapThing[] things = [.. zone.GetProperty("things").EnumerateArray().Select(thing => ReadThing(thing, folder))];
        return new ZoneLook(layout, Drawing("picture"), Drawing("left"), Drawing("right"), things);

        string Drawing(string key) => folder + zone.GetProperty(key).GetString();
    }

    public static System.Numerics.Vector2 ReadPlace(JsonElement place)
    {
        float[] pixels = [.. place.EnumerateArray().Select(static number => number.GetSingle())];
        return pixels.Length == 2 ? MapLayout.FromPicture(pixels) : throw new FormatException("a place takes x and y");
    }

    private static MapThing ReadThing(JsonElement thing, string folder)
    {
        var drawing = thing.GetProperty("drawing").GetString() ?? "";
        return new MapThing(drawing.Contains('/') ? drawing : folder + drawing, ReadPlace(thing.GetProperty("at")))
        {
            Start = thing.TryGetProperty("start", out var start) ? start.GetSingle() : 0,
            X = Motion("x"),
            Y = Motion("y"),
            Angle = Motion("angle"),
            ScaleX = Motion("scaleX") ?? Motion("scale"),
            ScaleY = Motion("scaleY") ?? Motion("scale"),
            Alpha = Motion("alpha"),
        };

        Curve? Motion(string key) => thing.TryGetProperty(key, out var curve) ? curve.GetString() : null;
    }
}
