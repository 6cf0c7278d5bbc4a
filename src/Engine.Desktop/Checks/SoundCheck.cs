namespace Engine.Desktop;

internal sealed class SoundCheck : ICheck
{
    public void Run()
    {
        foreach (var name in AudioClip.Names)
            Resources.Load<AudioClip>(name)?.Render();
    }
}
