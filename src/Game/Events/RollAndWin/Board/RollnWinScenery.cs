using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>What the dice board draws, from back to front.</summary>
internal enum BoardOrder
{
    Sea,
    Waves,
    Island,
    Thing,
    Cell,
    Item,
    ItemText,
    Shadow,
    Rainbow,
    Castle,
    Sign,
    SignText,
    Token,
}

/// <summary>The sea around the dice board, and what moves on it.</summary>
internal sealed class RollnWinScenery : Component
{
    /// <summary>More than any window shows.</summary>
    public const float Size = 54;

    private const string Bobbing = "0:0 1.3:6 2.6:0";
    private const string Rocking = "0:-4 1.7:4 3.4:-4";

    private static readonly MapThing[] _things =
    [
        new("palm-islet", new(-7.6f, 1.7f)),
        new("lighthouse", new(7.8f, -1.8f)),
        new("palm-islet", new(14.5f, 3.6f)) { ScaleX = "0:-1" },
        new("lighthouse", new(-14.5f, -2.4f)) { ScaleX = "0:-1" },
        new("boat", new(6.4f, 4.4f)) { X = "0:0 14:280 28:0", Y = Bobbing, Angle = Rocking },
        new("boat", new(-5.4f, -1.6f)) { Start = 1, Y = Bobbing, Angle = Rocking, ScaleX = "0:-0.8", ScaleY = "0:0.8" },
        new("whale", new(-8.4f, -3.6f)) { X = "0:0 9:-90 18:0", Y = Bobbing },
        new("buoy", new(5.2f, 1.8f)) { Start = 0.6f, Angle = Rocking },
        new("buoy", new(-10.2f, -1.2f)) { Angle = Rocking },
        new("gull", new(-12, 1.2f)) { Start = 8, X = "0:0 14:700 28:0", Y = Bobbing, ScaleY = "0:1 0.4:0.5 0.8:1" },
        new("duck", new(-1.72f, 1.5f)) { X = "0:0 4:30 8:0", Y = "0:0 1:4 2:0", Angle = Rocking },
        new("crab", new(1.35f, -3.45f)) { X = "0:0 2:0 3.5:40 6:40 7.5:0", Angle = "0:-3 0.3:3 0.6:-3" },
    ];

    private SpriteRenderer[] _pictures = [];
    private Transform _waves = null!;

    public void Build()
    {
        gameObject.Child("Water").Filled(Color.Parse("#2fb8e6"), Size, Size, (int)BoardOrder.Sea);
        var waves = gameObject.Child("Waves").Painted("waves", BoardOrder.Waves).GetComponent<SpriteRenderer>()!;
        (waves.DrawMode, waves.Size, _waves) = (SpriteDrawMode.Tiled, new Vector2(Size), waves.transform);
        gameObject.Child("Island").At(0, -0.1f).Painted("island", BoardOrder.Island);
        _pictures = System.Array.ConvertAll(_things,
            thing => gameObject.Child("Thing").Painted(thing.Drawing, BoardOrder.Thing).GetComponent<SpriteRenderer>()!);
        OnFrame();
    }

    protected override void OnFrame()
    {
        _waves.LocalPosition = new Vector3(0.2f * float.Sin(Clock.Time * 0.7f), 0, 0);
        for (var i = 0; i < _pictures.Length; i++)
            _things[i].Pose(_pictures[i], Clock.Time);
    }
}

internal static class RollnWinBuilding
{
    /// <summary>Shows a drawing of the event's bundle in the world.</summary>
    public static GameObject Painted(this GameObject item, string drawing, BoardOrder order) => item.With<SpriteRenderer>(picture
        => (picture.Sprite, picture.SortingOrder) = (RollAndWinAssetBundle.GetSpriteByName(drawing), (int)order));
}
