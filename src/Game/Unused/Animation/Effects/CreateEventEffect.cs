using Engine;

namespace Nimbril;

/// <summary>Brings its effect into the scene while the winter event runs.</summary>
public sealed class CreateEventEffect : Component
{
    public GameObject? XmasEffect { get; set; }

    protected override void OnStarted()
    {
        if (SpecialEventManager.Xmas)
            XmasEffect.Create(parent: null);
    }
}
