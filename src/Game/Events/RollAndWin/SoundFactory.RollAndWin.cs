using Engine;

namespace Nimbril;

public static partial class SoundFactory
{
    public static AudioClip? RollDice => Find("reward/die");
}
