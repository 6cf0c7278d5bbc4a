using Engine;
using Pellwright;

namespace Nimbril;

public interface IPopupStartRollnWin : IPopup;

/// <summary>A new edition of roll and win begins.</summary>
[Popup(typeof(IPopupStartRollnWin))]
public sealed class PopupStartRollnWin : BasePopupHasTitle, IPopupStartRollnWin
{
    private GameObject _textButton = null!;
    private GameObject _textDescription = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 690);
        panel.RectChild("Picture").Sized(536, 300).Anchored(Anchor.Top, 0, -74).BundleImage<LoadTextureRollnWin>("banner");
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        panel.Rays();
        _textDescription = panel.RectChild("Message").Sized(520, 130).Anchored(Anchor.Top, 0, -384).Text("", 31, PopupBuilding.Ink);
        _textButton = panel.Button("JoinButton", ColorType.Green, TextID.text_button_join_now, () => ClosePopup(), 48).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 48).OnEnter().GetComponent<ISetButtonIconText>()!.TextButton!;
    }

    public override void OnOpenPopup()
    {
        SetTitle(RollAndWinConfig.TitleId);
        SetText(_textButton, RollAndWinConfig.TextButtonId);
        SetText(_textDescription, TextID.Text_start_rollandwin, TextManager.GetText(RollAndWinConfig.TokenNameId));
    }

    public override void Exhibit() => RollAndWinEvent.LoadBundles(_ => OpenPopup());
}

public sealed class LoadTextureRollnWin : LoadTextureFromAssetBundle
{
    protected override Sprite? GetSpriteByName(string spriteName) => RollAndWinAssetBundle.GetSpriteByName(spriteName);
}
