using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// While a scene or a template builds its objects, their callbacks wait, so that each component finds its settings,
/// its siblings and its children in place when it is created.
/// </summary>
internal readonly struct Construction : IDisposable
{
    private readonly Stack<Scene?> _scenes;

    private Construction(Stack<Scene?> scenes) => _scenes = scenes;

    public static bool IsUnderWay => Game.Current.ConstructionScenes.Count > 0;

    /// <summary>Where a new object belongs; null while a prototype is built.</summary>
    public static Scene? CurrentScene
        => Game.Current.ConstructionScenes.TryPeek(out var scene) ? scene : Game.Current.Scenes.Active;

    public static Construction Begin(Scene? scene)
    {
        var scenes = Game.Current.ConstructionScenes;
        scenes.Push(scene);
        return new Construction(scenes);
    }

    /// <summary>Ends the outermost construction of a living tree: everything in it is created and enabled now.</summary>
    public void Complete(GameObject root)
    {
        var scene = _scenes.Pop();
        try
        {
            if (_scenes.Count == 0 && scene is not null)
                LifeCycle.ActivityChanged(root);
        }
        finally
        {
            _scenes.Push(scene);
        }
    }

    public void Dispose() => _scenes.Pop();
}
