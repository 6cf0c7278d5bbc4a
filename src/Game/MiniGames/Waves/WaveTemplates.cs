using System.Numerics;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>A signpost. Beside the board a narrow window has no room for it, so it stands up on the verge.</summary>
[Template("Waves/WaveText")]
internal sealed class WaveTextTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        var sign = AddSprite(root, "Sign", "waves/sign", SortingOrders.MaxObjectAbove).gameObject.Scaled(1.3f);
        root.With<WaveSign>();
        var text = sign.Child("Text").At(0, 0.26f).AddComponent<WorldText>();
        (text.FontSize, text.Color, text.SortingOrder) = (26, Color.Parse("#3a2a5c"), SortingOrders.MaxObjectAbove + 1);
    }
}

/// <summary>Stands on the verge above the board; in a wide window below the goal.</summary>
internal sealed class WaveSign : Component
{
    /// <summary>From the middle of the goal, in pixels of the design.</summary>
    private static readonly Vector3 _wideGap = new(80, -165, 0);

    protected override void OnLateFrame() => Place();

    public void Place()
    {
        if (Board.Instance is not { } board)
            return;
        gameObject.Scaled(Screen.IsWide ? 0.8f : 1);
        transform.Position = Screen.IsWide && TargetController.Instance is { } goal
            ? goal.transform.Position + _wideGap * goal.transform.Parent!.Scale.X
            : new Vector3(board.Left - 0.9f, board.Top - 2, 0) + transform.Scale.X * new Vector3(2.6f, 3.95f, 0);
    }
}

/// <summary>A strip on the road, stretched to the length that it needs.</summary>
internal abstract class StripTemplate(string drawing, int order) : EntityTemplate(null)
{
    public override void Build(GameObject root) => AddSprite(root, "Body", drawing, order).DrawMode = SpriteDrawMode.Tiled;
}

[Template("Waves/LeftBar")]
internal sealed class LeftBarTemplate() : StripTemplate("waves/bunting", SortingOrders.MaxObjectAbove);

[Template("Waves/RightBar")]
internal sealed class RightBarTemplate() : StripTemplate("waves/stop-line", SortingOrders.ObjectBelow);

[Template("Waves/Line")]
internal sealed class LineTemplate() : StripTemplate("waves/lane", SortingOrders.Ground);
