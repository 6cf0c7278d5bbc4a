/*
 * Passes colour reads and writes straight to one component, and takes that component's alpha at
 * construction as the start alpha for later fades and resets.
 */
using Engine;

namespace Nimbril;

/// <summary>For what has a colour of its own.</summary>
public abstract class ComponentColorAdapter<T> : ColorAdapter where T : Component, IHasColor
{
    private readonly T _component;

    protected ComponentColorAdapter(T component)
        : base(component.gameObject)
        => (_component, _startAlpha) = (component, component.Color.A);

    public override Color Color
    {
        get => _component.Color;
        set => _component.Color = value;
    }
}
