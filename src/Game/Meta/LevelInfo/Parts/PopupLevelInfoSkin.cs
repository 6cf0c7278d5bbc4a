using Engine;
using Nimbril;

/// <summary>The goal's board turns hard with the sheet.</summary>
public sealed class PopupLevelInfoSkin : BasePopupSkin
{
    public GameObject? BoardTarget { get; set; }

    public override void ChangeSkin(bool isHardLevel)
    {
        base.ChangeSkin(isHardLevel);
        Pellwright.Helper.SetSprite(BoardTarget, UIFactory.GetBoardTarget(isHardLevel));
    }
}
