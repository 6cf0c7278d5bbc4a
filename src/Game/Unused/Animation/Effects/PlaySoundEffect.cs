using Engine;

namespace Nimbril;

/// <summary>Sounds each time its object shows.</summary>
public sealed class PlaySoundEffect : Component
{
    public SoundID SoundID { get; set; }

    protected override void OnEnabled() => SoundID.PlaySound();
}
