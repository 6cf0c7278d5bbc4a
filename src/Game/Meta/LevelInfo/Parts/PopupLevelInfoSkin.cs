using Engine;
using Nimbril;

/// <summary>The goal's board and sentence turn hard with the sheet.</summary>
public sealed class PopupLevelInfoSkin : BasePopupSkin
{
    private static readonly Color _hardInk = Color.Parse("#7a1f56");

    public GameObject? BoardTarget { get; set; }

    public UiText Description { get; set; } = null!;

    public override void ChangeSkin(bool isHardLevel)
    {
        base.ChangeSkin(isHardLevel);
        Pellwright.Helper.SetSprite(BoardTarget, UIFactory.GetBoardTarget(isHardLevel));
        Description.Color = isHardLevel ? _hardInk : PopupBuilding.Ink;
    }
}
