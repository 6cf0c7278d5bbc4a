using Engine;

namespace Pellwright;

/// <summary>For pictures of the interface.</summary>
public sealed class SetImageProperties : BaseSpriteProperties
{
    private Image? _image;

    /// <summary>Grey presets make it grey instead of giving it another drawing.</summary>
    public bool UseMaterial { get; set; }

    /// <summary>It takes the size of each new drawing.</summary>
    public bool NativeSize { get; set; }

    public override Sprite? Sprite
    {
        get => Image.Sprite;
        set
        {
            Image.Sprite = value;
            if (NativeSize)
                Image.SetNativeSize();
        }
    }

    protected override Color Color { set => Image.Color = value; }

    private Image Image => Helper.GetComponent(ref _image, gameObject)!;

    public override ISetColor SetColor(ColorType colorType)
    {
        if (!UseMaterial)
            return base.SetColor(colorType);
        Image.Material = colorType is ColorType.Gray or ColorType.Gray2 ? PanelHelper.DisabledMaterial : null;
        return this;
    }
}
