using System.Linq;
using System.Text.Json.Nodes;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public sealed class EmblemTests() : BoardTest(withShippedAssets: true)
{
    [Fact]
    public void What_counts_by_its_colour_wears_its_emblem()
    {
        Load("""
            PhoneBox Tree AtomicBarrel Mailbox WateringCan TrafficCone_1_1 DoubleTrafficCone_1_2
            TrashCan_1 ColoredSnowman_2 ColorBomb_3 Container_4_1 PickupTruck_1_5 . .
            BallTray_1_1_1_1 . TrafficLight1x3_1 . . . .
            . . . . . . .
            """);
        var things = Board.GetComponentsInChildren<Entity>().Where(static thing => thing.Color != EntityColor.None).ToArray();
        Assert.Equal(19, things.Length);
        Assert.All(things, thing => Assert.Contains(thing.GetComponentsInChildren<SpriteRenderer>(includeInactive: true),
            part => HasEmblem(part.Sprite!.Name, thing.Color)));
    }

    private bool HasEmblem(string drawing, EntityColor color)
    {
        var (file, isPainted) = (drawing.Split(':')[0], drawing.Contains(':'));
        var emblem = JsonNode.Parse(Host.Assets.ReadText("art/paints.json")!)![color.ToString().ToLowerInvariant()]!["emblem"]!;
        return Host.Assets.ReadText($"art/{file}.svg")!.Contains(isPainted ? "\"&emblem;\"" : $"\"{emblem}\"");
    }
}
