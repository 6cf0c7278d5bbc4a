namespace Engine.Desktop;

/// <summary>Builds all templates and configuration objects, which names the drawings and texts that they miss.</summary>
internal sealed class ResourceCheck : ICheck
{
    public void Run()
    {
        var types = Game.Current.Types;
        foreach (var path in types.Templates)
            Resources.Load<GameObject>(path);
        foreach (var (_, attribute) in types.With<ResourceAttribute>())
            Resources.Load<object>(attribute.Path);
    }
}
