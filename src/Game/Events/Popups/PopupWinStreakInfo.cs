using Engine;
using Nimbril;
using Pellwright;

/// <summary>Shared by all events that count wins in a row.</summary>
[Popup(typeof(IPopupWinStreakInfo))]
public sealed class PopupWinStreakInfo : BasePopupHasTitle, IPopupWinStreakInfo
{
    private readonly IItemWinStreak[] _items = new IItemWinStreak[3];

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 640);
        panel.Ribbon(TextID.Win_streak);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Normal);
        for (var step = 0; step < _items.Length; step++)
        {
            var item = panel.RectChild($"Step{step + 1}").Sized(166, 220).Anchored(Anchor.Top, (step - 1) * 182, -100)
                .AddComponent<ItemWinStreakInfo>();
            item.Build(wins: step + 1);
            _items[step] = item;
        }
        panel.RectChild("Description").Sized(520, 130).Anchored(Anchor.Bottom, 0, 170)
            .Text(TextID.Beat_levels_first_try, 30, PopupBuilding.Ink);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup()).Sized(340, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public void OnShow(int[]? bonus, Sprite?[]? icons, int indexSelected, Callback? onClose)
    {
        for (var step = 0; step < _items.Length; step++)
            _items[step].SetData(string.Format(Configs.FORMAT_ADD_ITEM, bonus.ForceGet(step)), icons.ForceGet(step), step == indexSelected);
        OpenPopup(onClose);
    }

    public override void Exhibit() => OnShow([2, 3, 5], null, 1, null);
}
