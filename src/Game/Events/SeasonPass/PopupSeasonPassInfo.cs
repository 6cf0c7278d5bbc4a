using Engine;
using Nimbril;
using Pellwright;

public interface ISeasonPassInfo : IPopup;

/// <summary>Explains the season in three pictures.</summary>
[Popup(typeof(ISeasonPassInfo))]
public sealed class PopupSeasonPassInfo : BasePopupHasTitle, ISeasonPassInfo
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 790);
        panel.Ribbon(TextID.text_season_how_to_get_pass);
        panel.CloseButton();
        AddStep(0, "point", TextID.text_season_beat_level);
        AddStep(1, "marker-open", TextID.text_season_complete_stage);
        AddStep(2, "gift-golden", TextID.text_season_get_Rewards);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup()).Sized(340, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();

        void AddStep(int index, string picture, TextID text) => panel.StepRow(index, text, out _).SeasonImage(picture);
    }

    public override void Exhibit() => SeasonAssetBundle.LoadWithConfigs(_ => OpenPopup());
}
