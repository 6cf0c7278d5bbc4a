using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Where the level's effects live and its actions run.</content>
public sealed partial class MainGame
{
    private Transform? _effectParent;

    /// <summary>Scaled together with the board.</summary>
    public Transform EffectParent => _effectParent ??= new GameObject("Effects").transform;

    public ActionBehaviour PlayAction(ActionX action) => gameObject.PlayAction(action);

    public void DelayDestroy(float delay, GameObject go) => DelayCall(delay, () => go.OrNull()?.Destroy());
}
