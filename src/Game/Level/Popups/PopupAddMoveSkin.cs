using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>The boards on an offer of moves turn hard with its sheet.</summary>
public sealed class PopupAddMoveSkin : BasePopupSkin
{
    public List<GameObject> Boards { get; } = [];

    public override void ChangeSkin(bool isHardLevel)
    {
        base.ChangeSkin(isHardLevel);
        foreach (var board in Boards)
            Pellwright.Helper.SetSprite(board, UIFactory.GetBoardTarget(isHardLevel));
    }
}
