using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IStartLevel : IPopup
{
    void OnShow(string targetDescription, Sprite? iconTarget, Sprite? character, Callback? onClose);

    /// <summary>Its title tells which level it is.</summary>
    /// <param name="title">For a level that has another name.</param>
    void SetLevel(int level, bool isHard, TextID? title = null);
}

/// <summary>Tells the goal of the level, and goes by itself or at a tap. Words that were there before show only for a glance.</summary>
[Popup(typeof(IStartLevel))]
public sealed class StartLevel : BasePopupHasTitle, IStartLevel
{
    private const float GlanceTime = 1.2f;

    private static readonly PerGame<HashSet<string>> _shown = new(static () => []);

    private GameObject _description = null!;
    private Image _icon = null!;
    private SetCharacter _character = null!;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelTarget);

    protected override void Build(GameObject popup)
    {
        popup.With<DelayClosePopup>(static delay => delay.IsCutByTap = true);
        var panel = popup.Panel(590, 262);
        panel.Ribbon(margin: 60);
        _character = panel.Warden(CharacterAnimation.Happy).GetComponentInChildren<SetCharacter>(includeInactive: true)!;
        var goal = panel.RectChild("Goal").Image("ui/panel-inset").Sized(146, 146).Anchored(Anchor.BottomLeft, 42, 40);
        _icon = goal.RectChild("Icon").Image(Color.White).Sized(112, 112).GetComponent<Image>()!;
        _icon.PreservesAspect = true;
        _description = panel.RectChild("Description").Sized(340, 146).Anchored(Anchor.BottomRight, -38, 40)
            .Text("", 32, PopupBuilding.Ink, Anchor.Left);
    }

    public void OnShow(string targetDescription, Sprite? iconTarget, Sprite? character, Callback? onClose)
    {
        SetTitle(TextID.Title_Goal);
        SetHard(false);
        SetText(_description, targetDescription);
        GetComponent<DelayClosePopup>()!.DelayTime = _shown.Value.Add(targetDescription) ? ReadingTime.Of(targetDescription) : GlanceTime;
        _icon.Sprite = iconTarget;
        _character.Picture = character;
        OpenPopup(onClose, canClose: false);
    }

    public void SetLevel(int level, bool isHard, TextID? title = null)
    {
        SetTitle(title ?? (isHard ? TextID.Title_Hard_Level : TextID.Title_Level), level);
        SetHard(isHard);
        // The level's card on the map has just said the same.
        if (Loading.HasMap)
            GetComponent<DelayClosePopup>()!.DelayTime = GlanceTime;
    }

    public override void Exhibit() => OnShow(TextManager.GetText(TargetType.CollectTree), Resources.Load<Sprite>("objects/tree"),
        UIFactory.GetCharacter(TargetType.CollectTree), null);
}
