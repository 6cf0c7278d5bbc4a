namespace Nimbril;

/// <summary>Breathes: gets narrower while it gets higher.</summary>
public class PingPongHip : PingPongZoom
{
    public PingPongHip() => Construct(1, 0.9f, 1, 1.1f, 0.5f);
}
