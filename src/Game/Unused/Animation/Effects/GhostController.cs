using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Pictures that something leaves behind on its way, and that fade.</summary>
/// <param name="fadeSpeed">How much alpha they lose in a second.</param>
public sealed class GhostController(Transform? parentTransform, GameObject template, float fadeSpeed)
{
    private readonly List<SpriteRenderer> _activeGhosts = [];
    private readonly Stack<SpriteRenderer> _deactiveGhosts = new();

    public SpriteRenderer? GetGhost() => GetGhost(out _);

    /// <summary>Place and colour it, then hand it to <see cref="AddGhost"/>.</summary>
    public SpriteRenderer? GetGhost(out bool isNew)
    {
        isNew = !_deactiveGhosts.TryPop(out var ghost);
        if (isNew)
            return template.Create<SpriteRenderer>(parentTransform);
        ghost.SetShow(true);
        return ghost;
    }

    public void AddGhost(SpriteRenderer ghost) => _activeGhosts.Add(ghost);

    /// <summary>True when none is left.</summary>
    public bool Update(float deltaTime)
    {
        for (var i = _activeGhosts.Count - 1; i >= 0; i--)
        {
            var ghost = _activeGhosts[i];
            var alpha = ghost.Color.A - fadeSpeed * deltaTime;
            if (alpha > 0)
                ghost.SetAlpha(alpha);
            else
                Park(i);
        }
        return _activeGhosts.Count == 0;
    }

    public void Clear()
    {
        for (var i = _activeGhosts.Count - 1; i >= 0; i--)
            Park(i);
    }

    private void Park(int index)
    {
        _activeGhosts[index].SetShow(false);
        _deactiveGhosts.Push(_activeGhosts[index]);
        _activeGhosts.RemoveAt(index);
    }
}
