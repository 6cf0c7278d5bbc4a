using System.Linq;

namespace Nimbril;

/// <summary>The luck from a remote text such as "[a:0,b:1@2_10|4_30!100@3_10,i:10_5_3_2_50]". What it leaves out is 0 or empty.</summary>
public sealed class RemoteLuckyRatioConfig : ILuckyRatioConfig
{
    public int IAPBuyCount { get; private set; }

    public RangeLoseLuckyRatio[] RangeLoseLuckyRatios { get; private set; } = [];

    public int IAPLevelCount { get; private set; }

    public int IAPLuckyRatio { get; private set; }

    public int RetryCount { get; private set; }

    public int RetryPlayHour { get; private set; }

    public int RetryLuckyRatio { get; private set; }

    public ConversionLuckyRatio[] ConversionLuckyRatios { get; private set; } = [];

    public LuckyRatioAction[] LuckyRatioActions { get; private set; } = [];

    public void Deserialize(string json)
    {
        var text = KeyValueList.Deserialize(json);
        IAPBuyCount = text.GetInt("a");
        RangeLoseLuckyRatios = [.. JsonHelper.SplitItems(text.GetString("b"), RangeLoseLuckyRatio.Deserialize, '!')];
        (IAPLevelCount, IAPLuckyRatio) = (text.GetInt("c"), text.GetInt("d"));
        (RetryCount, RetryPlayHour, RetryLuckyRatio) = (text.GetInt("e"), text.GetInt("f"), text.GetInt("g"));
        ConversionLuckyRatios = [.. JsonHelper.SplitItems(text.GetString("h"), ConversionLuckyRatio.Deserialize, '|')];
        LuckyRatioActions = [.. JsonHelper.SplitItems(text.GetString("i"), LuckyRatioAction.Deserialize, '|')];
    }

    public static string Serialize(ILuckyRatioConfig config)
    {
        var text = new KeyValueList();
        text.CheckAdd("a", config.IAPBuyCount);
        text.CheckAdd("b", string.Join('!', config.RangeLoseLuckyRatios.Select(static range => range.Serialize())));
        text.CheckAdd("c", config.IAPLevelCount);
        text.CheckAdd("d", config.IAPLuckyRatio);
        text.CheckAdd("e", config.RetryCount);
        text.CheckAdd("f", config.RetryPlayHour);
        text.CheckAdd("g", config.RetryLuckyRatio);
        text.CheckAdd("h", string.Join('|', config.ConversionLuckyRatios.Select(static row => row.Serialize())));
        text.CheckAdd("i", string.Join('|', config.LuckyRatioActions.Select(static row => row.Serialize())));
        return text.Serialize();
    }
}
