using Engine;
using Nimbril;
using Pellwright;

/// <summary>A picture that the player can choose.</summary>
public class ItemAvatar : SetActivableObject
{
    private Image _imageIcon = null!;
    private GameObject _newObject = null!;
    private GameObject _selectedObject = null!;
    private Callback<int>? _onSelect;
    private int _index;

    protected virtual bool TakesPress => !_selectedObject.ActiveSelf;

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
        if (!TakesPress)
            return;
        _newObject.SetActive(false);
        _onSelect?.Invoke(_index);
    }
}

/// <summary>A border. A pass puts its own on unasked, so the one that is worn may be new, and a press takes its badge off too.</summary>
public sealed class ItemAvatarBorder : ItemAvatar
{
    protected override bool TakesPress => true;
}
