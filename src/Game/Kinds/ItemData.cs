using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Serialization;

namespace Nimbril;

/// <summary>
/// A reward: a number of one kind. Written as a cell of a table "Coin|500", as a record "[a:0,b:500]", or, several together,
/// as "0_500_2_1".
/// </summary>
public struct ItemData : IEquatable<ItemData>
{
    // Marked for the table of gift codes, which every remote service reads in its own way.
    [JsonInclude, JsonConverter(typeof(JsonStringEnumConverter<ItemType>))]
    public ItemType itemType;
    [JsonInclude]
    public int number;
    public int immutableNumber;

    public ItemData(ItemType itemType, int number)
    {
        this.itemType = itemType;
        this.number = immutableNumber = number;
    }

    /// <summary>From a cell; coins when the kind can't be read.</summary>
    public ItemData(string? rawData)
    {
        var parts = (rawData ?? "").Trim().Split(Configs.PIPE);
        itemType = Pellwright.Helper.ToEnum(parts[0], ItemType.Coin);
        number = immutableNumber = parts.Length > 1 ? parts[1].ToInt() : 0;
    }

    /// <summary>The count at the beginning, whatever has become of <see cref="number"/> since.</summary>
    public int ImmutableNumber
    {
        get => immutableNumber < 1 ? immutableNumber = number : immutableNumber;
        set => immutableNumber = value;
    }

    /// <summary>Whether the two can be added up, whatever their counts.</summary>
    public readonly bool Equals(ItemData other) => itemType == other.itemType && !itemType.ExceptionItemType();

    public override readonly bool Equals(object? obj) => obj is ItemData other && Equals(other);

    public override readonly int GetHashCode() => (int)itemType;

    public readonly string ToCSV() => ToCSV(number);

    public readonly string ToCSV(int count) => $"{itemType}{Configs.PIPE}{count}";

    public readonly string Serialize() => $"[a:{(int)itemType},b:{number}]";

    public void Deserialize(string? text)
    {
        var values = KeyValueList.Deserialize(text);
        itemType = (ItemType)values.GetInt("a");
        number = values.GetInt("b");
        immutableNumber = 0;
    }

    public static string Serialize(List<ItemData>? items)
        => items is null ? "" : string.Join('_', items.Select(item => $"{(int)item.itemType}_{item.number}"));

    public static List<ItemData> DeserializeList(string? text)
    {
        var numbers = JsonHelper.SplitArray(text) ?? [];
        return [.. numbers.Chunk(2).Where(pair => pair.Length == 2).Select(pair => new ItemData((ItemType)pair[0], pair[1]))];
    }

    /// <summary>From cells with commas between them.</summary>
    public static List<ItemData> GetConfigs(string? text)
        => string.IsNullOrEmpty(text) ? [] : [.. text.Split(',').Select(cell => new ItemData(cell))];
}
