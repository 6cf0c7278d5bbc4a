using Engine;

namespace Nimbril;

/// <summary>The colour of a renderer's own material. A line has its colours elsewhere, so it stays as it is.</summary>
public sealed class RendererColorAdapter : ColorAdapter
{
    private readonly Renderer? _renderer;
    private Color _getSetColor;

    public RendererColorAdapter(Renderer renderer)
        : base(renderer.gameObject)
    {
        _renderer = renderer is LineRenderer ? null : renderer;
        _startAlpha = _renderer?.Material.Color.A ?? 1;
    }

    public override Color Color
    {
        get => _renderer?.Material.Color ?? _getSetColor;
        set
        {
            if (_renderer is null)
                _getSetColor = value;
            else
                _renderer.Material.Color = value;
        }
    }
}
