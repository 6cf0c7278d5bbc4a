using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Makes something pulse while the button of this object can be pressed.</summary>
public sealed class PingPongZoom2 : PingPongZoom
{
    private Vector3 _defaultScale;

    /// <summary>The object itself if not given.</summary>
    public Transform? Pulsing { get; set; }

    protected override Transform Target => Pulsing.OrNull() ?? transform;

    protected override void OnCreated()
    {
        _defaultScale = Target.LocalScale;
        if (GetComponent<IButton>() is { } button)
            button.OnInteractableChanged += OnInteract;
        enabled = GetComponent<IInteractable>()?.Interactable ?? true;
    }

    public void OnInteract(bool interactable) => enabled = interactable;

    protected override void OnDisabled() => Target.LocalScale = _defaultScale;
}
