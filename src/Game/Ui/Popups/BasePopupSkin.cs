using Engine;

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
        Pellwright.Helper.SetSprite(Board, Resources.Load<Sprite>(isHardLevel ? "ui/panel-hard" : "ui/panel"));
        GetComponent<BasePopupHasTitle>()?.SetHard(isHardLevel);
    }

    protected static void SetInset(GameObject? inset, bool isHardLevel)
        => Pellwright.Helper.SetSprite(inset, Resources.Load<Sprite>(isHardLevel ? "ui/panel-inset-hard" : "ui/panel-inset"));
}
