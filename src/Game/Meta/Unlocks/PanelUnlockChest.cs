using System;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>A chest loses its lock. It can't be sent away before that is over.</summary>
[PoolTemplate(typeof(PanelUnlockChest), "Popups/UnlockChest")]
public sealed class PanelUnlockChest : BasePopup, IPopup
{
    private const float TitleFadeDuration = 2;

    private static readonly Clip _unlocking = new(nameof(AnimationState.unlock))
    {
        { "Box", ClipProperty.Angle, "0:0 0.1:-5 0.2:5 0.3:-5 0.4:5 0.5:0" },
        { "Box", ClipProperty.Scale, "0:1 0.5:1 0.62:1.14 0.8:1" },
        { "Lock", ClipProperty.Y, "0:0 0.5:0 0.65:50 1:-260" },
        { "Lock", ClipProperty.Angle, "0:0 0.5:0 1:50" },
        { "Lock", ClipProperty.Alpha, "0:1 0.8:1 1:0" },
    };

    private GameObject _chestObject = null!;
    private GameObject _textTitle = null!;

    public override Type PopupType => typeof(PanelUnlockChest);

    protected override void Build(GameObject popup)
    {
        var body = popup.With<Pellwright.KeyListener>().Shade().Moving(PopupClips.Pop).Growing().Sized(600, 700);
        body.Rays();
        body.CloseButton();
        _textTitle = body.RectChild("Title").Sized(460, 80).Anchored(Anchor.Top, 0, -60)
            .Text(TextID.Title_Chest_Unlocked, 54, ColorType.Non);
        _chestObject = body.RectChild("Chest").With<Figure>(static figure => figure.Clips.Add(_unlocking)).With<AnimationDB>();
        _chestObject.RectChild("Box").Image("icons/icon-chest").Sized(300, 300);
        _chestObject.RectChild("Lock").Image("icons/icon-lock").Sized(130, 130).Anchored(Anchor.Center, 0, -40);
    }

    public override void OnOpenPopup() => _textTitle.GetComponent<UiText>()!.Color = Color.White.WithAlpha(0);

    public override void OnOpenComplete()
    {
        BlockClosePopup = true;
        Messenger.AddListener<AnimationState>(EventID.EndAnimationDB, OnEndAnimation);
        _chestObject.GetComponent<AnimationDB>()!.OnPlay(AnimationState.unlock);
    }

    private void OnEndAnimation(AnimationState state)
    {
        if (state != AnimationState.unlock)
            return;
        Messenger.RemoveListener<AnimationState>(EventID.EndAnimationDB, OnEndAnimation);
        var title = _textTitle.GetComponent<UiText>()!;
        var fade = CallFuncFloat.Create(LerpFloatController.Create(0, 1, TitleFadeDuration),
            alpha => title.Color = Color.White.WithAlpha(alpha));
        this.PlayAction(Sequence.Create(fade, () => BlockClosePopup = false));
    }
}
