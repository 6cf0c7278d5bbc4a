using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>The road into it, its roof, and lights that tell which ends belong together.</content>
public sealed partial class Tunnel
{
    /// <summary>From the middle to where the roof is, on the far side of the mouth.</summary>
    private const float RoofOffset = 0.2f;
    private const float LightHeight = 0.24f;

    private static readonly PerGame<int> _linkCount = new();

    private SpriteRenderer _ground = null!;
    private SpriteRenderer _top = null!;
    private SpriteRenderer _led = null!;

    protected override void OnCreate()
    {
        _ground = gameObject.GetChild("Ground")!.GetComponent<SpriteRenderer>()!;
        _top = gameObject.GetChild("Top")!.GetComponent<SpriteRenderer>()!;
        _led = gameObject.GetChild("Lights")!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(Direction direction)
    {
        _direction = direction;
        (_ground.Sprite, _ground.FlipX) = (EntityFactory.Instance!.GetTunnel(direction), direction == Direction.Left);
        _top.SetSprite(EntityFactory.Instance.TopTunnels, direction);
        _led.transform.LocalPosition = direction.GetDeltaPosition(RoofOffset) + new Vector3(0, LightHeight, 0);
        if (Cell is not null && !HasStatic(Type))
            AddStatic(Type, static () => _linkCount.Value = 0);
    }

    public void Link(Tunnel other)
    {
        (_other, other._other) = (other, this);
        _led.Sprite = other._led.Sprite = EntityFactory.Instance!.LedTunnels(_linkCount.Value++);
    }

    /// <summary>The roof hides the vehicle inside.</summary>
    public override void SetSortingOrder(int sortingOrder)
    {
        _top.SortingOrder = sortingOrder + 4;
        _led.SortingOrder = sortingOrder + 5;
        _ground.SortingOrder = SortingOrders.GetObjectBelow(Row);
    }
}
