using Engine;
using Nimbril;
using Pellwright;

/// <summary>Shared by all events that count wins in a row.</summary>
[Popup(typeof(IPopupWinStreakInfo))]
public sealed class PopupWinStreakInfo : BasePopupHasTitle, IPopupWinStreakInfo
{
    private IItemsCreator _steps = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 640);
        panel.Ribbon(TextID.Win_streak);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Normal);
        _steps = panel.RectChild("Steps").Sized(530, 220).Anchored(Anchor.Center, 0, 110).FittingGrid(166, 220, 16)
            .Items(static step => step.With<ItemWinStreakInfo>(static item => item.Build()));
        panel.RectChild("Description").Sized(520, 130).Anchored(Anchor.Bottom, 0, 170)
            .Text(TextID.Beat_levels_first_try, 30, PopupBuilding.Ink);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup()).Sized(340, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public void OnShow(int[]? bonus, Sprite?[]? icons, int indexSelected, Callback? onClose)
    {
        // The gallery has no event.
        var count = Manager.MaxWinStreak > 0 ? Manager.MaxWinStreak : 3;
        _steps.InitItems<ItemWinStreakInfo>(count, (item, step) =>
        {
            item.SetWins(step + 1);
            item.SetData(string.Format(Configs.FORMAT_ADD_ITEM, bonus.ForceGet(step)), icons.ForceGet(step), step == indexSelected);
        });
        OpenPopup(onClose);
    }

    public override void Exhibit() => OnShow([2, 3, 5], null, 1, null);
}
