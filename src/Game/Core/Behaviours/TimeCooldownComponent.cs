using Engine;

namespace Nimbril;

/// <summary>An object with a countdown on another one.</summary>
public class TimeCooldownComponent : Pellwright.SetActivableObject
{
    private TimeCountdown2? _timeCooldown;

    public GameObject? Cooldown { get; set; }

    public TimeCountdown2? _TimeCooldown => GetComponent(ref _timeCooldown, Cooldown);
}
