/*
 * Shows one message about the decoration game, with a picture, a title and a single button. Build
 * lays out the panel once and keeps the two text objects; OnShow then fills them for each use and
 * opens the popup.
 */
using Engine;
using Pellwright;

namespace Nimbril;

public interface IPopupStartDecoSimulation : IPopup
{
    void OnShow(string? text, Callback? onClose, TextID button = TextID.Text_Button_Ok);
}

/// <summary>The warden says a word about the decoration game, below a picture of what it may become.</summary>
[Popup(typeof(IPopupStartDecoSimulation))]
public sealed class PopupStartDecoSimulation : BasePopupHasTitle, IPopupStartDecoSimulation
{
    private GameObject _text = null!;
    /// <summary>
    /// The caption inside the button, not the button itself, so that OnShow can reword it.
    /// </summary>
    private GameObject _textButton = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 670);
        panel.RectChild("Picture").Sized(500, 280).Anchored(Anchor.Top, 0, -80).BundleImage<LoadTextureDecoSimulation>("banner");
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        _text = panel.RectChild("Message").Sized(510, 126).Anchored(Anchor.Top, 0, -372).Text("", 31, PopupBuilding.Ink);
        // The button does nothing but close; what follows is up to the onClose given to OnShow.
        _textButton = panel.Button("ContinueButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup(), 48).Sized(380, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter().GetComponent<ISetButtonIconText>()!.TextButton!;
    }

    /// <summary>
    /// The texts are set before opening, so that those of the last use don't show.
    /// </summary>
    public void OnShow(string? text, Callback? onClose, TextID button = TextID.Text_Button_Ok)
    {
        SetText(_textButton, button);
        SetTitle(DecoSimulationConfigsAssetBundle.TextEventTitle);
        SetText(_text, text);
        OpenPopup(onClose);
    }

    public override void Exhibit()
        => PanelHome.LoadDecoSimulationAssetBundle(_ => OnShow(DecoSimulationConfigsAssetBundle.TextStartMessage, null));
}
