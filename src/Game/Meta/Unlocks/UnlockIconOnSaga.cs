using Engine;
using Pellwright;

/// <summary>Keeps the picture of an icon and of its flying twin the same.</summary>
public sealed class UnlockIconOnSaga : UnlockFunctionBehaviour, ISetSprite
{
    public Image Icon { get; set; } = null!;

    /// <summary>Null keeps the picture that it has.</summary>
    public Sprite? Sprite
    {
        get => Icon.Sprite;
        set => FlyingIcon.Sprite = Icon.Sprite = value ?? Icon.Sprite;
    }
}
