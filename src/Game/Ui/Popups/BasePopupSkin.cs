using Engine;
using Nimbril;

public interface IChangeSkin
{
    void ChangeSkin(bool isHardLevel);
}

/// <summary>Gives a popup the sheet and the ribbon of a hard level, or the plain ones.</summary>
public class BasePopupSkin : Component, IChangeSkin
{
    /// <summary>The sheet.</summary>
    public GameObject? Board { get; set; }

    public virtual void ChangeSkin(bool isHardLevel)
    {
        Pellwright.Helper.SetSprite(Board, UIFactory.GetBoardPopup(isHardLevel));
        GetComponent<BasePopupHasTitle>()?.SetHard(isHardLevel);
    }
}
