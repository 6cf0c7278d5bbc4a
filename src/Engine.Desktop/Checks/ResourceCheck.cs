namespace Engine.Desktop;

/// <summary>
/// Builds all templates and configuration objects, which names the drawings and texts that they miss, and lets each
/// template stand in an empty scene for a moment.
/// </summary>
internal sealed class ResourceCheck : ICheck
{
    public void Run()
    {
        var types = Game.Current.Types;
        var host = (HeadlessHost)Game.Current.Host;
        foreach (var path in types.Templates)
        {
            var copy = Resources.Load<GameObject>(path)?.Copy();
            host.Run(Game.Current, seconds: 0.1);
            copy?.Destroy();
        }
        foreach (var (_, attribute) in types.With<ResourceAttribute>())
            Resources.Load<object>(attribute.Path);
    }
}
