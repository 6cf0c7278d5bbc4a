using Engine;

/// <summary>Lets an event of an animation change something that is found below another object.</summary>
public sealed class Changer : Component
{
    private IChange? _change;

    public GameObject? Target { get; set; }

    public void OnChange()
    {
        _change ??= Target.OrNull()?.GetComponentInChildren<IChange>();
        _change?.OnChange();
    }
}
