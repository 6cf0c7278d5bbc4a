using System;
using Engine;

namespace Pellwright;

/// <summary>A button whose label and icon change.</summary>
public interface ISetButtonIconText
{
    GameObject? TextButton { get; }

    GameObject? IconButton { get; }

    void SetIconAndTextButton(Sprite? icon, TextID text);

    void SetIconButton(Sprite? icon);

    void SetTextButton(TextID text);

    void SetTextButton(string text);

    void SetTextColor(ColorType colorType);

    void AddListener(Action onClick);
}
