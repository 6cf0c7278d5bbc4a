using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A component on a tab that is called when its page opens and closes.</summary>
public interface IButtonMainMenu
{
    void ChangeToSelect();

    void ChangeToNormal();
}

/// <summary>A tab of the home screen. The selected one is lit, and its picture rises to make room for its name.</summary>
internal sealed class ButtonMainMenu : Component
{
    private const float Duration = 0.18f;
    private const float Rise = 34;

    private GameObject _light = null!;
    private GameObject _icon = null!;

    public void Build(MenuPage page, Action onClick)
    {
        _light = gameObject.RectChild("Light").Image("ui/button-yellow").Stretched(2, -4, 2, 4).Hidden();
        _light.RectChild("Label").Sized(gameObject.Rect!.Size.X - 18, 34).Anchored(Anchor.Bottom, 0, 19)
            .Text(page.Title, 26, ColorType.Yellow);
        _icon = gameObject.RectChild("Icon").Image(page.Icon).Sized(76, 76);
        gameObject.With<TouchArea>().Pressable(onClick);
        page.BuildTab(gameObject);
    }

    public void SetSelected(bool isSelected)
    {
        _light.SetActive(isSelected);
        _icon.StopAllActions();
        _icon.LocalMoveTo(new Vector3(0, isSelected ? Rise : 0, 0), Duration, EaseType.BackOut);
        _icon.ScaleTo(isSelected ? 1.1f : 1, Duration, EaseType.BackOut);
        foreach (var part in GetComponents<IButtonMainMenu>())
        {
            if (isSelected)
                part.ChangeToSelect();
            else
                part.ChangeToNormal();
        }
    }
}
