using Engine;
using Nimbril;
using Pellwright;

/// <summary>A few big words over the board, with the warden; it goes by itself or at a tap.</summary>
public abstract class LevelBanner : BasePopupHasTitle
{
    protected void BuildBanner(GameObject popup, TextID words, CharacterAnimation mood)
    {
        popup.With<DelayClosePopup>(static delay => (delay.DelayTime, delay.IsCutByTap) = (0.9f, true));
        var body = popup.Shade().Moving(PopupClips.Pop).Growing().Sized(690, 40);
        body.Warden<SetChacterDragonBone>(mood);
        if (mood == CharacterAnimation.Win)
            body.Rays().Anchored(Anchor.Center, 0, 170);
        body.Ribbon(words, margin: 6).Sized(678, 122).Anchored(Anchor.Center);
    }

    public virtual void OnShow(Callback? onClose) => OpenPopup(onClose, canClose: false);
}
