using Engine;

namespace Pellwright;

/// <summary>The look of a button.</summary>
public interface IButtonProperties
{
    void SetSprite(Sprite? sprite);

    IButtonProperties SetColor(ColorType colorType);

    IButtonProperties SetColor(Color color);
}

/// <summary>Turns a button on or off together with its colour.</summary>
public interface ISetButtonInteractable
{
    void OnSetInteractive(ColorType colorType);

    void OnDisableInteractive(ColorType colorType);
}
