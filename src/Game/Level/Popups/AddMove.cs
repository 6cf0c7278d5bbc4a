using Engine;
using Nimbril;
using Pellwright;

public interface IAddMove : IPopup
{
    /// <param name="boughtCount">How often the player bought moves in this level; each time is dearer.</param>
    /// <param name="onKeepPlaying">Called with the new moves.</param>
    /// <param name="onClose">Called when he gives up.</param>
    /// <param name="hardLevel">For the look.</param>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel);
}

[Popup(typeof(IAddMove))]
public sealed class AddMove : BaseAddMove, IAddMove
{
    protected override void Build(GameObject popup) => BuildPack(BuildSheet(popup, TextID.Message_Add_Moves));

    public override void Exhibit() => OnShow(0, null, null, hardLevel: false);
}
