using Engine;

namespace Nimbril.Actions;

/// <summary>
/// Gives everything of a colour adapter the colour of a controller. Without a time it shows its start and stays there.
/// </summary>
public sealed class Tint : ValueAction<Color>
{
    private readonly ColorAdapter _colorAdapter;

    private Tint(ColorAdapter colorAdapter, BaseController<Color> controller)
        : base(controller)
        => _colorAdapter = colorAdapter;

    public static Tint Create(ColorAdapter colorAdapter, BaseController<Color> controller) => new(colorAdapter, controller);

    /// <summary>From the colour that the adapter has when the action is made.</summary>
    public static Tint Create(ColorAdapter colorAdapter, Color endColor, float duration, Evaluator? easer = null)
        => Create(colorAdapter, colorAdapter.Color, endColor, duration, easer);

    public static Tint Create(ColorAdapter colorAdapter, Color startColor, Color endColor, float duration, Evaluator? easer = null)
        => new(colorAdapter, LerpControllerColor.Create(startColor, endColor, duration, easer));

    protected override void Apply(Color value) => _colorAdapter.Color = value;
}
