using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Sprites that are used again and again.</summary>
public sealed class SpriteRendererPool
{
    private readonly Stack<SpriteRenderer> _poolRenderers = new();
    private readonly List<SpriteRenderer> _activeRenderers = [];

    public IReadOnlyList<SpriteRenderer> ActiveRenderers => _activeRenderers;

    /// <summary>Gets every used one that is handed out again.</summary>
    public Callback<SpriteRenderer>? PopCallback { get; init; }

    /// <summary>Gets every new one.</summary>
    public Callback<SpriteRenderer>? NewCallback { get; init; }

    public SpriteRenderer Pop()
    {
        if (_poolRenderers.TryPop(out var renderer))
        {
            renderer.gameObject.SetActive(true);
            PopCallback?.Invoke(renderer);
        }
        else
        {
            renderer = new GameObject("Sprite").AddComponent<SpriteRenderer>();
            NewCallback?.Invoke(renderer);
        }
        _activeRenderers.Add(renderer);
        return renderer;
    }

    public void Push(SpriteRenderer renderer)
    {
        _activeRenderers.Remove(renderer);
        renderer.gameObject.SetActive(false);
        _poolRenderers.Push(renderer);
    }

    public void Clear()
    {
        foreach (var renderer in _poolRenderers)
            renderer.gameObject.Destroy();
        foreach (var renderer in _activeRenderers)
            renderer.gameObject.Destroy();
        _poolRenderers.Clear();
        _activeRenderers.Clear();
    }
}
