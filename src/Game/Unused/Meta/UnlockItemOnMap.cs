using Engine;
using Pellwright;

/// <summary>Shows the picture of a feature somewhere on a map.</summary>
public sealed class UnlockItemOnMap : SetActivableObject
{
    public Image? ImageIcon { get; set; }

    public void SetData(Sprite? sprite) => ImageIcon?.Sprite = sprite;
}
