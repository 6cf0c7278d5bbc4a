using Engine;

namespace Nimbril.Actions;

/// <summary>Shows an object while the value is above 0 and hides it otherwise.</summary>
public sealed class ChangeActive : ValueAction<float>
{
    private readonly GameObject _gameObject;

    private ChangeActive(GameObject gameObject, FloatController controller)
        : base(controller)
        => _gameObject = gameObject;

    public override float Duration => 0;

    public static ChangeActive Create(GameObject gameObject, FloatController controller) => new(gameObject, controller);

    protected override void Apply(float value) => _gameObject.SetActive(value > 0);
}
