/*
 * Hands the clip to SoundManager and finishes in the same call, so a sequence goes on without
 * waiting for the sound to end.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Starts a sound and is done.</summary>
public sealed class PlaySound(AudioClip? audioClip, bool isLoop) : ActionX
{
    public static PlaySound Create(AudioClip? audioClip, bool loop = false) => new(audioClip, loop);

    protected override bool OnPlay()
    {
        SoundManager.PlaySound(audioClip, isLoop);
        return true;
    }
}
