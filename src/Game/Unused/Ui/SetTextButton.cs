using Engine;

namespace Pellwright;

public interface ITextButton
{
    void SetText(TextID textButton);

    void SetText(string textButton);
}

/// <summary>The text of a button that stands on another object.</summary>
public sealed class SetTextButton : Component, ITextButton
{
    public GameObject? TextButton { get; set; }

    public void SetText(TextID textButton) => Helper.SetText(TextButton, textButton);

    public void SetText(string textButton) => Helper.SetText(TextButton, textButton);
}
