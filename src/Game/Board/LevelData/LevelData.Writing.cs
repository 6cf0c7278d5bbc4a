using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Nimbril;

/// <content>Back to the level's text.</content>
public sealed partial class LevelData
{
    public string Serialize()
    {
        if (KeepColors.Length == 0)
            SetKeepColors();
        var text = new StringBuilder("[").Append($"a:{(int)TargetType},b:{TargetCount},c:{MoveCount}");
        if (LevelType.HasScore())
            Add("d", $"{Score1}{ParamSeparator}{Score2}{ParamSeparator}{Score3}");
        Add("e", string.Join(ParamSeparator, CarRates));
        Add("f", string.Join(ParamSeparator, SpecialCarRates));
        text.Append($",g:{Cells.GetLength(0)},h:{Cells.GetLength(1)},i:[{JoinCells(Cells)}]");
        Add("j", TrainPath?.Serialize());
        Add("k", HardLevel ? "1" : "");
        AddList("l", Serialize(TramPaths));
        AddList("m", Serialize(RaceCarPaths));
        AddList("n", Serialize(BusPaths));
        text.Append($",o:{GarageMana}");
        var variants = JoinLists(VariantDatas.Select(static variant => variant.Serialize()).Where(static variant => variant.Length > 0));
        AddList("p", variants);
        AddNumber("p2", variants.Length > 0 ? VariantLoseCount : 0);
        AddNumber("q", RequiredMinLevel);
        AddNumber("q2", RequiredMaxLevel);
        Add("r", JsonHelper.GetValueJson(Tutorial));
        Add("r2", KeepColors);
        AddNumber("s", NewEntityType.ToId());
        AddNumber("v", Version);
        AddNumber("ci", IntValue);
        return text.Append(']').ToString();

        void Add(string key, string? value)
        {
            if (!string.IsNullOrEmpty(value))
                text.Append($",{key}:{value}");
        }

        void AddList(string key, string list) => Add(key, list.Length > 0 ? $"[{list}]" : "");

        void AddNumber(string key, int value) => Add(key, value == 0 ? "" : JsonHelper.Serialize(value));
    }

    public static string Serialize(List<Path> paths) => string.Join(ListSeparator, paths.Select(static path => path.Serialize()));

    /// <summary>All numbers in one row, "1_0_1_3" for two points. False when there is no point.</summary>
    public static bool Serialize(List<Point>? points, out string? json)
    {
        json = points is { Count: > 0 }
            ? string.Join(ParamSeparator, points.Select(static point => $"{point.row}{ParamSeparator}{point.column}"))
            : null;
        return json is not null;
    }
}
