namespace Nimbril.Actions;

/// <summary>What becomes of a runner whose action has finished.</summary>
public enum FinishType
{
    /// <summary>It stays, ready for a replay.</summary>
    None = 0,
    DestroyAction,
    DestroyGameObject,
}
