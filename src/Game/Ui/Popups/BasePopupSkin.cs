using Engine;
using Nimbril;

public interface IChangeSkin
{
    void ChangeSkin(bool isHardLevel);
}

/// <summary>Gives a popup the sheet and the ribbon of a hard level, or the plain ones.</summary>
public class BasePopupSkin : Component, IChangeSkin
{
    private static readonly Color _hardInk = Color.Parse("#7a1f56");

    /// <summary>The sheet.</summary>
    public GameObject? Board { get; set; }

    /// <summary>The sentence on the sheet.</summary>
    public UiText Description { get; set; } = null!;

    public virtual void ChangeSkin(bool isHardLevel)
    {
        Pellwright.Helper.SetSprite(Board, UIFactory.GetBoardPopup(isHardLevel));
        GetComponent<BasePopupHasTitle>()?.SetHard(isHardLevel);
        if (isHardLevel)
            HardSkin();
        else
            NormalSkin();
    }

    protected virtual void NormalSkin() => Description.Color = PopupBuilding.Ink;

    protected virtual void HardSkin() => Description.Color = _hardInk;
}
