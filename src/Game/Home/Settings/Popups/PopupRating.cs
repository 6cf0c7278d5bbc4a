using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

public interface IRating : IPopup;

/// <summary>Asks the player to rate the game in the store.</summary>
[Popup(typeof(IRating))]
public sealed class PopupRating : BasePopupHasButton, IRating
{
    private const float StarDelay = 0.09f;

    private readonly GameObject[] _stars = new GameObject[5];

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 520);
        panel.Ribbon(TextID.Title_Rating);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        for (var i = 0; i < _stars.Length; i++)
        {
            var fromMiddle = i - 2;
            _stars[i] = panel.RectChild($"Star{i + 1}").Image("icons/icon-star-full").Sized(96, 96)
                .Anchored(Anchor.Top, fromMiddle * 98, -104 - 6 * fromMiddle * fromMiddle).Turned(-8 * fromMiddle);
        }
        panel.RectChild("Message").Sized(490, 100).Anchored(Anchor.Top, 0, -240).Text(TextID.Message_Rating, 30, PopupBuilding.Ink);
        panel.Button("RateButton", ColorType.Green, TextID.Text_Button_Rate, OnClickButton, 46).Sized(360, 108)
            .Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public override void OnOpenPopup()
    {
        for (var i = 0; i < _stars.Length; i++)
        {
            var star = _stars[i].Scaled(0);
            star.StopAllActions();
            star.DelayCallFunc(0.2f + i * StarDelay, () => star.ScaleTo(1, 0.25f, EaseType.BackOut));
        }
    }

    public override void OnClickButton()
    {
        GamePrefs.RatedUs = true;
        AnalyticsManager.LogRateUs(MainGame.Active ? SceneID.GamePlay : SceneID.MainMenu);
        if (Configs.IsRealAddress(Configs.WEB_STORE_ID_URL))
            Configs.OpenAppStore();
        ClosePopup();
        PanelHelper.ShowNoticeMessage(TextID.Message_Thanks_For_Rating);
    }
}
