using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The stage of a demonstration.</summary>
public sealed partial class Info : Component
{
    private static readonly PerGame<Info?> _instance = new();

    /// <summary>None while no demonstration shows.</summary>
    public static Info? Instance => _instance.Value.OrNull();

    protected override void OnCreated() => _instance.Value = this;

    /// <summary>Its effects lie on its board.</summary>
    public Transform EffectParent => InfoBoard.Instance.transform;

    public void ShowScore(int score, DoubleColor color, Vector3 position, bool isSmall)
        => MainGame.ShowScore(EffectParent, score, color.Color1, color.Color2, position, isSmall);
}
