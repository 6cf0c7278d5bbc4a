/*
 * Draws a jagged line that jumps about between two transforms. A caller gives the ends to
 * SetTwinsPoint and then calls SetActive(true); from there OnFrame redraws through Draw at short
 * intervals and switches the effect off when its time is up. The line renderer stays hidden until
 * Draw has found both ends.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Lightning between two things, for a moment.</summary>
public sealed class EffectTwinsCar : Component
{
    private const int PointsCount = 5;
    private const int DefaultSortingOrder = 101;
    private const float ActiveTime = 1;
    private const float CounterTime = 0.05f;

    private LineRenderer? _lRend;
    private Transform? _transformPointA;
    private Transform? _transformPointB;
    private float _counter;
    private float _timer;
    private bool _isActive;

    /// <summary>
    /// Found, or else added, at the first use, and kept from then on.
    /// </summary>
    public LineRenderer LineRenderer => _lRend ??= GetComponent<LineRenderer>() ?? gameObject.AddComponent<LineRenderer>();

    public int SortingOrder
    {
        get => LineRenderer.SortingOrder;
        set => LineRenderer.SortingOrder = value;
    }

    public void SetTwinsPoint(Transform? pointA, Transform? pointB) => (_transformPointA, _transformPointB) = (pointA, pointB);

    public void SetActive(bool isActive)
    {
        // Activating it again while it runs neither restarts nor prolongs it.
        if (_isActive == isActive)
            return;
        _isActive = isActive;
        (_timer, _counter) = (0, 0);
        // Hidden on activation too, so that no old line shows before the first Draw.
        LineRenderer.enabled = false;
    }

    protected override void OnCreated()
        => (LineRenderer.enabled, LineRenderer.SharedMaterial, SortingOrder) = (false, UIFactory.twinsCarMaterial, DefaultSortingOrder);

    protected override void OnFrame()
    {
        if (!_isActive)
            return;
        _timer += Clock.DeltaTime;
        _counter += Clock.DeltaTime;
        // The end is checked first, so nothing is drawn in the last frame. With frames of 0.02
        // seconds the counter passes 0.05 on every third one, which then draws.
        if (_timer > ActiveTime)
            SetActive(false);
        else if (_counter > CounterTime)
            Draw();
    }

    private void Draw()
    {
        _counter = 0;
        if (!_transformPointA.Exists() || !_transformPointB.Exists())
            return;
        var (start, end) = (_transformPointA.Position, _transformPointB.Position);
        // A twentieth of the distance: ends 10 apart let the points stray by up to 0.5.
        var jag = Vector3.Distance(start, end) / PointsCount / 4;
        LineRenderer.Material.TextureOffset = new Vector2(Chance.Effects.Range(-jag, jag), 0);
        LineVFX.DrawJagged(LineRenderer, start, end, jag);
        LineRenderer.enabled = true;
    }
}
