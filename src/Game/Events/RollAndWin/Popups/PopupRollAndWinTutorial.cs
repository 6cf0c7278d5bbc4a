using Engine;
using Pellwright;

namespace Nimbril;

public interface IPopupRollnWinTutorial : IPopup
{
    /// <summary>Opens it; one of the actions is called when it has closed.</summary>
    void SetRollable(Callback onRoll, Callback onLeave);
}

/// <summary>Dims all but the die, and asks for the first roll. Escape leaves the player alone with the board.</summary>
[Popup(typeof(IPopupRollnWinTutorial))]
public sealed class PopupRollAndWinTutorial : global::BasePopup, IPopupRollnWinTutorial
{
    private const string Hand = "Hand";

    private static readonly Clip _pointing = new("Pointing", loops: true)
    {
        { Hand, ClipProperty.Y, "0:-24 0.4:0 0.55:0 1:-24" },
        { Hand, ClipProperty.Scale, "0:1.1 0.4:0.9 0.55:0.9 1:1.1" },
    };

    private RollButton _buttonRoll = null!;

    protected override void Build(GameObject popup)
    {
        var body = popup.With<Pellwright.KeyListener>().Shade().Moving(PopupClips.Pop).Sized(720, 440)
            .Anchored(Anchor.Bottom).Pivoted(Anchor.Bottom);
        popup.RectChild("Back").With<CommonButton>(button => button.AddListener(() => GetComponent<IPopupBehaviour>()!.CloseViaButton()))
            .OnEscape();
        body.RectChild("Tip").Image("ui/panel").Sized(520, 150).Anchored(Anchor.Bottom, 0, 280)
            .RectChild("Text").Stretched(36, 20, 36, 28).Text(TextID.Text_Tap_to_roll, 38, PopupBuilding.Ink);
        _buttonRoll = RollButton.Create(body, "FirstRoll");
        body.RectChild("Pointer").Sized(130, 130).Anchored(Anchor.Bottom, 60, 30)
            .With<Animator>(static animator => animator.Clips.Add(_pointing))
            .RectChild(Hand).Image("ui/hand").Sized(130, 130).GetComponent<Image>()!.RaycastTarget = false;
    }

    public void SetRollable(Callback onRoll, Callback onLeave)
    {
        _buttonRoll.SetRollable(() => ClosePopup());
        OpenPopup(() => Invitation.Answer(this, onRoll, onLeave));
    }

    public override void Exhibit() => RollAndWinEvent.LoadBundles(_ => SetRollable(static () => { }, static () => { }));
}
