using Engine;
using Nimbril;
using Pellwright;

public interface IRushAddMove : IPopup
{
    /// <inheritdoc cref="IAddMove.OnShow"/>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel);
}

[Popup(typeof(IRushAddMove))]
public sealed class RushAddMove : BaseAddMove, IRushAddMove
{
    protected override void Build(GameObject popup) => BuildPack(BuildSheet(popup, TextID.Message_Rush_Add_Moves));

    public override void Exhibit() => OnShow(0, null, null, hardLevel: false);
}
