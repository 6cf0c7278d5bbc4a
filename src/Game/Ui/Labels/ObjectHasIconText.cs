using Engine;

namespace Pellwright;

public class ObjectHasIconText : SetActivableObject, ISetIconText
{
    public virtual GameObject? Icon { get; set; }

    public virtual GameObject? Text { get; set; }

    public virtual void SetIcon(Sprite? sprite) => Helper.SetSprite(Icon, sprite);

    /// <summary>Whether the text is shown stays as it was.</summary>
    public virtual void SetText(TextID text) => Helper.SetText(Text, text);

    /// <summary>Shows the text if it was hidden.</summary>
    public virtual void SetText(string text)
    {
        Helper.SetText(Text, text);
        Helper.SetActive(Text, isActive: true);
    }

    public virtual void SetIconText(Sprite? icon, TextID text)
    {
        SetIcon(icon);
        SetText(text);
    }

    public virtual void SetIconText(Sprite? icon, string text)
    {
        SetIcon(icon);
        SetText(text);
    }

    public virtual void SetIconText(Sprite? icon, string format, object[] values) => SetIconText(icon, string.Format(format, values));
}
