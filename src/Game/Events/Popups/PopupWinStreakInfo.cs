using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>Shared by all events that count wins in a row.</summary>
[Popup(typeof(IPopupWinStreakInfo))]
public sealed class PopupWinStreakInfo : BasePopupHasTitle, IPopupWinStreakInfo
{
    /// <summary>More than these get smaller.</summary>
    private const int UsualSteps = 3;

    private readonly List<ItemWinStreakInfo> _items = [];
    private GameObject _steps = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 640);
        panel.Ribbon(TextID.Win_streak);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Normal);
        _steps = panel.RectChild("Steps").Sized(530, 220).Anchored(Anchor.Center, 0, 110).Row(16);
        panel.RectChild("Description").Sized(520, 130).Anchored(Anchor.Bottom, 0, 170)
            .Text(TextID.Beat_levels_first_try, 30, PopupBuilding.Ink);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup()).Sized(340, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public void OnShow(int[]? bonus, Sprite?[]? icons, int indexSelected, Callback? onClose)
    {
        var count = int.Max(UsualSteps, Manager.MaxWinStreak);
        while (_items.Count < count)
            AddStep();
        for (var step = 0; step < _items.Count; step++)
        {
            _items[step].gameObject.SetActive(step < count);
            _items[step].SetData(string.Format(Configs.FORMAT_ADD_ITEM, bonus.ForceGet(step)), icons.ForceGet(step), step == indexSelected);
        }
        _steps.Scaled((float)UsualSteps / count);
        OpenPopup(onClose);
    }

    private void AddStep()
    {
        var item = _steps.RectChild($"Step{_items.Count + 1}").Sized(166, 220).AddComponent<ItemWinStreakInfo>();
        item.Build(wins: _items.Count + 1);
        _items.Add(item);
    }

    public override void Exhibit() => OnShow([2, 3, 5], null, 1, null);
}
