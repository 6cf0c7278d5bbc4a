using Engine;
using Nimbril;
using Pellwright;

public interface IRushAddMoveOption : IPopup
{
    /// <inheritdoc cref="IAddMove.OnShow"/>
    /// <param name="onWatchAds">Called with the new moves after a video.</param>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback<int>? onWatchAds, Callback? onClose, bool hardLevel);
}

/// <summary>Moves for coins or for a video.</summary>
[Popup(typeof(IRushAddMoveOption))]
public sealed class RushAddMoveOption : BaseAddMove, IRushAddMoveOption
{
    protected override string VideoPlacement => "ChallengeAddMoves";

    protected override void Build(GameObject popup) => BuildPack(BuildSheet(popup, TextID.Message_Rush_Add_Moves));

    public void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback<int>? onWatchAds, Callback? onClose, bool hardLevel)
    {
        OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);
        OfferVideo(onWatchAds);
    }

    public override void Exhibit() => OnShow(0, null, null, null, hardLevel: false);
}
