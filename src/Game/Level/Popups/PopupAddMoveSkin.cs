using System.Collections.Generic;
using Engine;

/// <summary>The boards on an offer of moves turn hard with its sheet.</summary>
public sealed class PopupAddMoveSkin : BasePopupSkin
{
    public List<GameObject> Boards { get; } = [];

    public override void ChangeSkin(bool isHardLevel)
    {
        base.ChangeSkin(isHardLevel);
        foreach (var board in Boards)
            SetInset(board, isHardLevel);
    }
}
