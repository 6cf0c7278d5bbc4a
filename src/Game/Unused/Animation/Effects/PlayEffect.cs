using Engine;

namespace Nimbril;

/// <summary>Plays effects when a clip or a button says so.</summary>
public sealed class PlayEffect : Component
{
    public GameObject? Prefab { get; set; }

    /// <summary>Where it plays; at this object without one.</summary>
    public Transform? PositionTransform { get; set; }

    public GameObject? Prefab2 { get; set; }

    public Transform? PositionTransform2 { get; set; }

    public void Play() => Prefab.Create(Context.EffectParent, (PositionTransform.OrNull() ?? transform).Position);

    public void Play2() => Prefab2.Create(Context.EffectParent, (PositionTransform2.OrNull() ?? transform).Position);
}
