using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>How often a product was bought, and whether that has earned a bonus on the next larger one.</summary>
public sealed class IAPExtra
{
    public TypeIAP typeIAP;
    public bool isExtra;
    public bool isBuy;
    public int buyCount;

    public string Serialize() => $"[a:{(int)typeIAP},b:{isExtra.ToInt()},c:{isBuy.ToInt()},d:{buyCount}]";

    public override string ToString() => $"typeIAP = {typeIAP}, isExtra = {isExtra}, isBuy = {isBuy}, buyCount = {buyCount}";

    public static IAPExtra Deserialize(string text)
    {
        var values = KeyValueList.Deserialize(text);
        return new IAPExtra
        {
            typeIAP = (TypeIAP)values.GetInt("a"),
            isExtra = values.GetBool("b"),
            isBuy = values.GetBool("c"),
            buyCount = values.GetInt("d"),
        };
    }

    /// <summary>None from a list that is damaged.</summary>
    public static List<IAPExtra> DeserializeAll(string text)
    {
        try
        {
            return JsonHelper.Deserialize2(text, Deserialize);
        }
        catch (ArgumentException fault)
        {
            Log.Error($"The counted purchases are damaged: {fault.Message}");
            return [];
        }
    }
}
