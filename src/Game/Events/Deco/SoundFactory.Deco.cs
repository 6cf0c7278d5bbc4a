/*
 * Looks up the decoration game's sounds by path at each read; may give null.
 */
using Engine;

namespace Nimbril;

public static partial class SoundFactory
{
    public static AudioClip? DecoSweep => Find("deco/sweep");
    public static AudioClip? DecoBuild => Find("deco/build");
    public static AudioClip? DecoBuilt => Find("deco/built");
}
