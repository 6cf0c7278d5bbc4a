using Engine;

namespace Nimbril;

/// <summary>Shows a sprite up to a line that moves over it, as when a car takes another colour.</summary>
public sealed class FilledSprite : MeshBehaviour
{
    private Sprite? _sprite;
    private UV4 _uv4;
    private float _outerSize;
    private float _fillAmount;

    protected override bool FreeQuads => false;

    public FillOriginType FillOriginType { get; private set; }

    /// <summary>From 0 to 1 of the outer size, in whose middle the sprite lies.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            _fillAmount = value;
            UpdateFill();
        }
    }

    public void Construct(Sprite sprite, float outerSize, FillOriginType fillOriginType, float fillAmount, bool isHorizontalFlip = false)
    {
        (_sprite, _outerSize, FillOriginType) = (sprite, outerSize, fillOriginType);
        var uv = sprite.Uv;
        _uv4 = isHorizontalFlip ? new UV4(uv.XMax, uv.YMax, uv.XMin, uv.YMin) : new UV4(sprite);
        SetTexture(sprite);
        Construct(1);
        FillAmount = fillAmount;
    }

    private void UpdateFill()
    {
        if (_sprite is null)
            return;
        var (x, y) = (_sprite.GetWidth() / 2, _sprite.GetHeight() / 2);
        var size = FillOriginType is FillOriginType.Left or FillOriginType.Right ? x * 2 : y * 2;
        var rest = float.Clamp(size - (_outerSize * _fillAmount - (_outerSize - size) / 2), 0, size);
        ResetIndices();
        switch (FillOriginType)
        {
            case FillOriginType.Left: AddCut(-x, y, x, -y, _uv4, cutRight: rest); break;
            case FillOriginType.Top: AddCut(-x, y, x, -y, _uv4, cutBottom: rest); break;
            case FillOriginType.Right: AddCut(-x, y, x, -y, _uv4, cutLeft: rest); break;
            default: AddCut(-x, y, x, -y, _uv4, cutTop: rest); break;
        }
        UpdateMesh();
    }
}
