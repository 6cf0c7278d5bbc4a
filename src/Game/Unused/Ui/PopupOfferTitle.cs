using Engine;

namespace Pellwright;

/// <summary>The title of an offer, which is a fixed part of its picture.</summary>
public sealed class PopupOfferTitle : Component, ISetPopupTitle
{
    public GameObject? TextTitle { get; set; }

    public GameObject? BoardTitle { get; set; }

    public void GetTitleObject() { }

    public void SetTitle(TextID title, params object[] values) => PanelHelper.SetText(TextTitle, title, values);
}
