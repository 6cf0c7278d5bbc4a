/*
 * Compares the game's KeyValueReader with Utf8JsonReader on the same pairs. Start builds both
 * texts side by side, and each benchmark walks its own from start to end. Both return a sum of
 * lengths, so that the reading has a result that is used.
 */
using System.Text;
using System.Text.Json;
using BenchmarkDotNet.Attributes;
using Nimbril;

/// <summary>Reads 200 KB of records, and the same as JSON with the platform's reader. Ours may take twice as long.</summary>
[MemoryDiagnoser]
public class StoredText
{
    private string _record = "";
    private byte[] _json = [];

    [GlobalSetup]
    public void Start()
    {
        var pairs = new KeyValueList();
        var text = new StringBuilder("{");
        // The JSON text decides when to stop; the record gets the same number of pairs, whatever
        // its own length.
        for (var i = 0; text.Length < 200_000; i++)
        {
            // Numbers, plain text, lists and nested records take turns: i = 5 gives "Player number
            // 5", quoted only in JSON. From i = 1740 the product wraps around in unchecked
            // arithmetic, alike on both sides.
            var (ours, theirs) = (i % 4) switch
            {
                0 => ($"{i * 1234567}", $"{i * 1234567}"),
                1 => ($"Player number {i}", $"\"Player number {i}\""),
                2 => ($"[{i},{i + 1},{i + 2},{i + 3}]", $"[{i},{i + 1},{i + 2},{i + 3}]"),
                _ => ($"[a:{i},b:[1,2],c:x]", $"{{\"a\":{i},\"b\":[1,2],\"c\":\"x\"}}"),
            };
            pairs.Add($"k{i}", ours);
            text.Append(i == 0 ? "" : ",").Append($"\"k{i}\":{theirs}");
        }
        _record = pairs.Serialize();
        _json = Encoding.UTF8.GetBytes(text.Append('}').ToString());
    }

    [Benchmark, Limit(TimesBaseline = 2)]
    public int ReadRecord()
    {
        var length = 0;
        var reader = new KeyValueReader(_record);
        while (reader.Read())
            length += reader.Key.Length + reader.Value.Length;
        return length;
    }

    [Benchmark(Baseline = true)]
    public int ReadJson()
    {
        var length = 0;
        var reader = new Utf8JsonReader(_json);
        // Steps onto the outer opening brace. Inside the loop, Skip would jump from there to the
        // end of the whole text.
        reader.Read();
        while (reader.Read())
        {
            length += reader.ValueSpan.Length;
            // Nested values stay unread, as in the record.
            if (reader.TokenType is JsonTokenType.StartObject or JsonTokenType.StartArray)
                reader.Skip();
        }
        return length;
    }
}
