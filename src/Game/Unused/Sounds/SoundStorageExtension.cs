using Engine;

namespace Nimbril;

public static class SoundStorageExtension
{
    public static void PlaySound(this SoundID soundID) => SoundManager.PlaySound(soundID.GetAudioClip());

    public static AudioClip? GetAudioClip(this SoundID soundID) => SoundFactory.GetSoundByID(soundID);
}
