using Engine;

namespace Pellwright;

/// <summary>Knows which of the popup's objects are its title.</summary>
public sealed class SetPopupTitle : Component, ISetPopupTitle
{
    public GameObject? TextTitle { get; set; }

    public GameObject? BoardTitle { get; set; }

    public void SetTitle(TextID title, params object[] values) => PanelHelper.SetText(TextTitle, title, values);
}
