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

    /// <summary>The germs move to where the template has them.</summary>
    public void UpdatePositions(GameObject template)
    {
        var model = template.GetComponent<VirusRenderer>()!;
        for (var i = 0; i < Parts.Length; i++)
            Parts[i].LocalPosition = model.Parts[i].LocalPosition;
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
