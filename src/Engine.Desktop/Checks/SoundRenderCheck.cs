namespace Engine.Desktop;

internal sealed class SoundRenderCheck : ICheck
{
    public void Run()
    {
        foreach (var name in AudioClip.Names)
            Resources.Load<AudioClip>(name)?.Render();
    }
}
