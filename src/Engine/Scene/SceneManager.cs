using System;

namespace Engine;

/// <summary>Switches scenes. One switch at a time; the new scene is active from the next frame on.</summary>
public sealed class SceneManager
{
    private readonly Game _game;
    private readonly Scene _kept = new("(kept)");
    private SceneLoad? _load;

    internal SceneManager(Game game)
    {
        _game = game;
        Active = new Scene("");
    }

    public Scene Active { get; private set; }

    /// <summary>This frame ends with another scene.</summary>
    public bool IsSwitchDue => _load is not null;

    /// <summary>The active scene was built at the end of the last frame.</summary>
    internal bool IsActiveNew { get; private set; }

    /// <summary>The objects that outlive every scene.</summary>
    public Scene Kept => _kept;

    /// <summary>After the objects of a scene are gone.</summary>
    public event Action<Scene>? Unloaded;

    /// <summary>After a scene is active and its objects are created, before they are started.</summary>
    public event Action<Scene>? Loaded;

    /// <summary>
    /// Loads a scene in place of the active one at the end of this frame. A scene may load itself again. A request
    /// during another is refused, and so is an unknown name: the answer is done then, and failed.
    /// </summary>
    public SceneLoad Load(string name)
    {
        var builder = _game.Types.FindScene(name);
        if (builder is null || _load is not null)
        {
            Log.Error(builder is null ? $"There is no scene \"{name}\"." : $"Scene \"{name}\": another one is being loaded.");
            return new SceneLoad(name, typeof(SceneBuilder)) { IsDone = true, HasFailed = true };
        }
        return _load = new SceneLoad(name, builder);
    }

    internal void Keep(GameObject gameObject)
    {
        if (gameObject.transform.Parent is not null)
            throw new InvalidOperationException($"{gameObject.FullName}: only a root object can be kept across scenes.");
        if (gameObject.Scene is null || gameObject.Scene == _kept)
            return;
        gameObject.Scene.Remove(gameObject);
        gameObject.transform.SetScene(_kept);
        _kept.Add(gameObject);
    }

    /// <summary>The end of a frame: the switch that is due happens here and nowhere else.</summary>
    internal void SwitchIfDue()
    {
        IsActiveNew = false;
        if (_load is null)
            return;
        var due = _load;
        var old = Active;
        for (var i = old.Roots.Count - 1; i >= 0; i--)
            old.Roots[i].Destroy();
        _game.LifeCycle.RemoveDestroyed();
        old.IsLoaded = false;
        Raise(Unloaded, old);

        Active = new Scene(due.Name);
        try
        {
            using var construction = Construction.Begin(Active);
            ((SceneBuilder)Activator.CreateInstance(due.Builder)!).Build();
        }
        catch (Exception fault)
        {
            due.HasFailed = true;
            Log.Error($"Scene \"{due.Name}\" could not be built: {fault}");
        }
        LifeCycle.SceneBuilt(Active);
        _load = null;
        due.IsDone = IsActiveNew = true;
        Log.Info($"Scene {due.Name}");
        Raise(Loaded, Active);
    }

    private static void Raise(Action<Scene>? listeners, Scene scene)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(scene);
            }
            catch (Exception fault)
            {
                Log.Error($"Scene \"{scene.Name}\": a listener failed: {fault}");
            }
        }
    }
}

public sealed class SceneLoad
{
    internal SceneLoad(string name, Type builder) => (Name, Builder) = (name, builder);

    public string Name { get; }

    public bool IsDone { get; internal set; }

    /// <summary>Refused, unknown, or its builder failed; the game goes on with what there is.</summary>
    public bool HasFailed { get; internal set; }

    internal Type Builder { get; }
}
