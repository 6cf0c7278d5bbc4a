using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Makes a tab of the button on its object. It only asks to be selected: its group decides.</summary>
public class TabButton : ButtonComponents, IClickButton, ITabButton
{
    private GameObject? _content;
    private Sprite? _selectedSprite;
    private Sprite? _deselectedSprite;
    private bool _isClick;

    public GameObject? TextButton => _ISetButton?.TextButton;

    public bool Selected { get; private set; }

    public Callback? OnSelectButton { get; set; }

    public void OnClickButton() => SetSelected();

    public void EmitSelected() => SetSelected();

    public void SetButtonSprites(Sprite? selected, Sprite? deselected) => (_selectedSprite, _deselectedSprite) = (selected, deselected);

    public void SetTabContent(GameObject? tabContent) => _content = tabContent;

    public virtual void SetSelected()
    {
        if (Selected)
            return;
        _isClick = true;
        OnSelectButton?.Invoke();
    }

    public virtual void UpdateState(bool hasAnySelected)
    {
        (Selected, _isClick) = (_isClick, false);
        Helper.SetButtonInteract(_ButtonObject, !Selected);
        if ((Selected ? _selectedSprite : _deselectedSprite) is { } sprite)
            _IButtonProperties?.SetSprite(sprite);
        Helper.SetActive(_content, Selected);
    }
}
