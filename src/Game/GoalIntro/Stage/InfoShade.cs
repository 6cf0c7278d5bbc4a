using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Darkens the whole view behind a demonstration, also when the window changes. It begins transparent.</summary>
public sealed class InfoShade : Component
{
    private SpriteRenderer _renderer = null!;
    private SortingGroup? _hidden;
    private int? _ownOrder;

    public static SpriteRenderer Add(GameObject parent)
    {
        var shade = parent.Child("Shade").AddComponent<InfoShade>();
        var renderer = shade._renderer = shade.gameObject.AddComponent<SpriteRenderer>();
        renderer.Sprite = CreateSquare();
        renderer.Color = HoleOverlay.Dark.WithAlpha(0);
        renderer.SortingOrder = -SortingOrders.InfoStart;
        return renderer;
    }

    /// <summary>White, one world unit wide.</summary>
    public static Sprite CreateSquare() => new("Square", new Texture(1, 1, [uint.MaxValue], "Square"),
        new Rect(Vector2.Zero, Vector2.One), Vector2.One, new Vector2(0.5f), pixelsPerUnit: 1);

    /// <summary>
    /// Puts the board that is being played behind the scenery, or its edges would seem to belong to the small board. It comes
    /// back when the shade goes.
    /// </summary>
    public void Hide(GameObject board)
    {
        var own = board.GetComponent<SortingGroup>();
        (_hidden, _ownOrder) = (own ?? board.AddComponent<SortingGroup>(), own?.SortingOrder);
        _hidden.SortingOrder = -SortingOrders.InfoStart;
    }

    protected override void OnDisabled()
    {
        if (_ownOrder is { } order)
            _hidden.OrNull()?.SortingOrder = order;
        else
            _hidden.OrNull()?.Destroy();
        _hidden = null;
    }

    protected override void OnFrame()
    {
        if (Context.MainCamera is not { } camera)
            return;
        _renderer.FitInCamera(camera);
        transform.Position = camera.transform.Position with { Z = transform.Position.Z };
    }
}
