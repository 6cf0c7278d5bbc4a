using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>Another placing of a level's cars.</summary>
public sealed class VariantData
{
    public List<VariantItemData> ItemDatas { get; } = [];

    public int ItemCount => ItemDatas.Count;

    public VariantItemData this[int index] => ItemDatas[index];

    public void Add(VariantItemData itemData) => ItemDatas.Add(itemData);

    public void Copy(VariantData? variantData)
    {
        ItemDatas.Clear();
        ItemDatas.AddRange(variantData?.ItemDatas ?? []);
    }

    /// <summary>Empty without items.</summary>
    public string Serialize() => string.Join(LevelData.ItemSeparator, ItemDatas.Select(static item => item.Serialize()));

    public static VariantData Deserialize(string? json)
    {
        var variant = new VariantData();
        variant.ItemDatas.AddRange(LevelData.SplitItems(json).Select(VariantItemData.Deserialize));
        return variant;
    }
}
