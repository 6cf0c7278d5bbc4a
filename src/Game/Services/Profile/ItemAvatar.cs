using Engine;
using Nimbril;
using Pellwright;

/// <summary>A picture or a border that the player can choose.</summary>
public sealed class ItemAvatar : SetActivableObject
{
    private Image _imageIcon = null!;
    private GameObject _newObject = null!;
    private GameObject _selectedObject = null!;
    private Callback<int>? _onSelect;
    private int _index;

    public void Build(float size)
    {
        gameObject.Sized(size, size).With<TouchArea>().Pressable(OnPress);
        _imageIcon = gameObject.RectChild("Icon").Image(Color.White).Stretched(4, 4, 4, 4).GetComponent<Image>()!;
        _selectedObject = gameObject.RectChild("Selected").Image("ui/badge-tick").Sized(42, 42).Anchored(Anchor.BottomRight, 2, -2);
        _newObject = gameObject.RectChild("New").Image("ui/badge").Sized(30, 30).Anchored(Anchor.TopRight);
    }

    public void SetData(Sprite? icon, int index, bool isNew, Callback<int> onSelect)
    {
        (_imageIcon.Sprite, _index, _onSelect) = (icon, index, onSelect);
        _newObject.SetActive(isNew);
    }

    public void UpdateSelected(int selectedIndex) => _selectedObject.SetActive(_index == selectedIndex);

    private void OnPress()
    {
        if (_selectedObject.ActiveSelf)
            return;
        _newObject.SetActive(false);
        _onSelect?.Invoke(_index);
    }
}
