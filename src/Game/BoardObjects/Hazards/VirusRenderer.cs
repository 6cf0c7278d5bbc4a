using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Four germs that cling to a car. They keep clear of its face and of the sign on its roof.</summary>
public sealed class VirusRenderer : Component
{
    public const float MinEndScaleX = 1.1f, MaxEndScaleX = 1.3f;
    public const float MinEndScaleY = 0.7f, MaxEndScaleY = 0.9f;
    public const float MinZoomDuration = 0.8f, MaxZoomDuration = 1.2f;

    /// <summary>Each holds its picture, which pulses on its own.</summary>
    public Transform[] Parts { get; set; } = [];

    public void UpdatePositions(Direction direction)
    {
        Vector2[] places = direction.IsHorizontal()
            ? [new(-0.3f, 0.3f), new(-0.36f, -0.2f), new(0.3f, 0.36f), new(0.02f, -0.3f)]
            : [new(-0.34f, 0.32f), new(-0.42f, -0.26f), new(0.38f, 0.3f), new(0.4f, -0.28f)];
        for (var i = 0; i < Parts.Length; i++)
            Parts[i].LocalPosition = new Vector3(places[i], 0);
        SetHorizontalFlip(direction == Direction.Left);
    }

    /// <summary>The first half of the parts are the left ones.</summary>
    public void SetHorizontalFlip(bool isFlip)
    {
        for (var i = 0; i < Parts.Length; i++)
        {
            var place = Parts[i].LocalPosition;
            Parts[i].LocalPosition = place with { X = float.CopySign(place.X, i < Parts.Length / 2 == isFlip ? 1 : -1) };
        }
    }

    public void Activate()
    {
        var dice = Chance.Effects;
        foreach (var part in Parts)
            part.GetChild(0).gameObject.AddComponent<PingPongZoom>().Construct(1, dice.Range(MinEndScaleX, MaxEndScaleX),
                1, dice.Range(MinEndScaleY, MaxEndScaleY), dice.Range(MinZoomDuration, MaxZoomDuration));
    }

    public void PlayAppear(float duration, Callback? callback) => Zoom(0, 1, duration, callback);

    public void PlayDisappear(float duration, Callback? callback) => Zoom(1, 0, duration, callback);

    private void Zoom(float start, float end, float duration, Callback? callback)
    {
        SetScale(start);
        this.PlayAction(Sequence.Create(CallFuncFloat.Create(FloatController.CreateLerp(start, end, duration), SetScale), callback));
    }

    private void SetScale(float scale)
    {
        foreach (var part in Parts)
            part.LocalScale = new Vector3(scale, scale, 1);
    }
}
