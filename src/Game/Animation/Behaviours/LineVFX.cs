using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A trembling line from its object to another, for as long as both are there.</summary>
public sealed class LineVFX : Component
{
    private const int PointsCount = 5;
    private const float TimerTimeOut = 0.05f;
    private const float Jag = 0.1f;

    private float _randomness;
    private float _timer;

    public Transform? TransformPointB { get; set; }

    public LineRenderer LineRenderer => field ??= gameObject.GetOrAddComponent<LineRenderer>();

    public static Vector3 GetCenter(Vector3 a, Vector3 b) => (a + b) / 2;

    /// <summary>The line is gone until it is drawn the next time.</summary>
    public void ResetPoint() => LineRenderer.Clear();

    protected override void OnFrame()
    {
        _timer += Clock.DeltaTime;
        if (_timer <= TimerTimeOut || !TransformPointB.Exists())
            return;
        _timer = 0;
        var piece = Vector3.Distance(transform.LocalPosition, TransformPointB.LocalPosition) / PointsCount;
        var material = LineRenderer.Material;
        material.TextureScale = material.TextureScale with { X = piece };
        material.TextureOffset = material.TextureOffset with { X = Chance.Effects.Range(-_randomness, _randomness) };
        _randomness = piece / (PointsCount * 2);
        DrawJagged(LineRenderer, transform.Position, TransformPointB.Position, Jag);
    }

    /// <summary>Evenly spaced points, of which all but the ends stray by up to so much.</summary>
    internal static void DrawJagged(LineRenderer line, Vector3 start, Vector3 end, float jag)
    {
        line.Clear();
        for (var i = 0; i < PointsCount; i++)
        {
            var point = Vector3.Lerp(start, end, i / (PointsCount - 1f));
            if (i is > 0 and < PointsCount - 1)
                point += new Vector3(Chance.Effects.Range(-jag, jag), Chance.Effects.Range(-jag, jag), 0);
            line.AddPosition(point);
        }
    }
}
