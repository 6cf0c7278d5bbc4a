/*
 * Loads a clip for each recipe and score among the sound assets, voices too, by path without
 * extension.
 */
using System.IO;

namespace Engine;

internal sealed class SoundCheck : ICheck
{
    public void Run()
    {
        foreach (var file in Game.Current.Host.Assets.List("sounds"))
        {
            if (Path.GetExtension(file) is ".sound" or ".score")
                Resources.Load<AudioClip>(Path.ChangeExtension(file["sounds/".Length..], null));
        }
    }
}
