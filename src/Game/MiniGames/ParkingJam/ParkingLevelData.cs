using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A level of the parking jam, such as <c>[a:0|3|1,b:5,c:10,d:3,e:1]</c>. Its cars are drawn by lot at each play.</summary>
public sealed class ParkingLevelData
{
    public const int DefaultCarsPerLine = 5;
    public const int DefaultLineCount = 10;
    public const int DefaultStartLineCount = 3;
    public const float DefaultMoveSpeedFactor = 1;

    private const char ColorSeparator = '|';

    public ParkingLevelData(string text = "") => Construct(text);

    /// <summary>From left to right; a colour may come twice.</summary>
    public List<EntityColor> ParkingColors { get; set; } = [];

    /// <summary>Also the number of lanes.</summary>
    public int CarsPerLine { get; set; }

    public int LineCount { get; set; }

    /// <summary>This many lines are out of the tunnels when play begins.</summary>
    public int StartLineCount { get; set; }

    public float MoveSpeedFactor { get; set; }

    /// <summary>The one that it was last handed out for.</summary>
    public int Level { get; set; }

    public bool IsPlayable
        => CarsPerLine > 0 && LineCount > 0 && ParkingColors.TrueForAll(static color => (int)color is >= 0 and < Entity.ColorCount);

    public void Construct(string text)
    {
        var values = KeyValueList.Deserialize(text);
        // Unlike the levels of the saga, these store a colour as its own number.
        var colors = values.GetString(Keys.ParkingColors) is { Length: > 0 } list
            ? list.Split(ColorSeparator).Select(static entry => entry.ToInt())
            : Enumerable.Range(0, Entity.ColorCount);
        ParkingColors = [.. colors.Select(static number => (EntityColor)number)];
        CarsPerLine = values.GetInt(Keys.CarsPerLine, DefaultCarsPerLine);
        LineCount = values.GetInt(Keys.LineCount, DefaultLineCount);
        StartLineCount = values.GetInt(Keys.StartLineCount, DefaultStartLineCount);
        MoveSpeedFactor = values.GetFloat(Keys.MoveSpeedFactor, DefaultMoveSpeedFactor);
    }

    public void Construct(ParkingLevelData other)
        => (ParkingColors, CarsPerLine, LineCount, StartLineCount, MoveSpeedFactor)
            = ([.. other.ParkingColors], other.CarsPerLine, other.LineCount, other.StartLineCount, other.MoveSpeedFactor);

    public string Serialize()
    {
        var values = new KeyValueList();
        values.Add(Keys.ParkingColors, string.Join(ColorSeparator, ParkingColors.Select(static color => (int)color)));
        values.Add(Keys.CarsPerLine, CarsPerLine);
        values.Add(Keys.LineCount, LineCount);
        values.Add(Keys.StartLineCount, StartLineCount);
        values.Add(Keys.MoveSpeedFactor, MoveSpeedFactor);
        return values.Serialize();
    }

    /// <summary>The front line first. The colours come in threes and evenly, so there may be two cars more than the lanes hold.</summary>
    public List<EntityColor> CreateRandomCarColors()
    {
        const int three = ParkingJamConfig.MatchCount;
        var colors = ParkingColors.Distinct().ToArray();
        var capacity = CarsPerLine * LineCount;
        List<EntityColor> cars = [.. Enumerable.Repeat(colors, capacity / (three * colors.Length) * three).SelectMany(static all => all)];
        var order = Helper.CreateRandomIndices(colors.Length);
        for (var next = 0; cars.Count < capacity; next++)
        {
            for (var i = 0; i < three; i++)
                cars.InsertRandom(colors[order[next]]);
        }
        cars.Swap();
        return cars;
    }

    private static class Keys
    {
        public const string ParkingColors = "a";
        public const string CarsPerLine = "b";
        public const string LineCount = "c";
        public const string StartLineCount = "d";
        public const string MoveSpeedFactor = "e";
    }
}
