using System.Collections.Generic;
using System.Text.Json;
using Nimbril;
using Xunit;

namespace Game.Tests.Config;

public sealed class ConfigReaderTests
{
    [Fact]
    public void An_object_is_made_by_its_constructor_and_then_gets_its_other_members()
    {
        var read = Read("""{ "Item": "Coin", "Rates": { "easy": [0.5, 1] }, "Note": null, "Unknown": 1 }""");

        Assert.Equal((ItemType.Coin, 7, null), (read.Item, read.Count, read.Note));
        Assert.Equal([0.5f, 1], read.Rates["easy"]);
    }

    [Theory]
    [InlineData("""{ "Item": "NoSuchItem" }""")]
    [InlineData("""{ "Count": "3" }""")]
    [InlineData("""{ "Count": 1.5 }""")]
    [InlineData("""{ "Count": null }""")]
    [InlineData("""{ "Rates": [] }""")]
    [InlineData("[]")]
    public void A_value_of_the_wrong_kind_is_refused(string json) => Assert.Throws<JsonException>(() => Read(json));

    [Theory]
    [InlineData("QuadIn", 0.25f)]
    [InlineData("linear 0:0 0.5:0.1 1:1", 0.1f)]
    public void An_easer_is_a_name_or_a_curve(string easer, float halfWay)
    {
        var json = JsonElement.Parse($$"""{ "Easer": "{{easer}}", "Height": "0:0 1:1" }""");
        Assert.Equal(halfWay, ((MoveData)new ConfigReader().Read(json, typeof(MoveData))!).Easer!.Evaluate(0.5f), 0.001f);
    }

    private static Sample Read(string json) => (Sample)new ConfigReader().Read(JsonElement.Parse(json), typeof(Sample))!;

    public sealed record Sample(ItemType Item, int Count = 7)
    {
        public Dictionary<string, List<float>> Rates { get; init; } = [];

        public string? Note { get; set; } = "unset";
    }
}
