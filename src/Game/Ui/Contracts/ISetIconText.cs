using Engine;

namespace Pellwright;

public interface ISetIconText
{
    GameObject? Icon { get; }

    GameObject? Text { get; }

    void SetIcon(Sprite? sprite);

    void SetText(TextID text);

    void SetText(string text);

    void SetIconText(Sprite? icon, TextID text);

    void SetIconText(Sprite? icon, string text);

    void SetIconText(Sprite? icon, string format, object[] values);
}
