namespace Nimbril;

public sealed class IntArrayController2(string key, int defaultValue = 0) : GenericArrayController2<int>(key, defaultValue)
{
    protected override string GetJson(int[]? values) => JsonHelper.Serialize(values);

    protected override bool TryParseValue(string text, out int value) => int.TryParse(text, out value) || text.Length == 0;
}
