using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>A small badge with a word, on a button.</summary>
public sealed class IndicateObject : SetActivableObject
{
    private GameObject _text = null!;

    public void Build()
    {
        gameObject.Image("ui/button-red").Sized(104, 40).Turned(-6);
        _text = gameObject.RectChild("Text").Stretched(10, 0, 10, 6).Text(TextID.Text_New, 20, ColorType.Red);
    }

    public void SetText(TextID text) => PanelHelper.SetText(_text, text);
}
