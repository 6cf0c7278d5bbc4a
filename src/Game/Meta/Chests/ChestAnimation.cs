using Engine;
using Nimbril;
using Nimbril.Actions;

public enum PanelID
{
    Non = 0,
    OpenChest = 14,
}

/// <summary>The big chest. It drops, rattles until it is touched, and then shows what is in it.</summary>
public sealed class ChestAnimation : Component
{
    /// <summary>Into the touch clip: when the lid is up.</summary>
    private const float OpenTime = 0.45f;

    private static readonly Clip _drop = new(nameof(AnimationState.drop))
    {
        { "Box", ClipProperty.Y, "0:900 0.14:620 0.3:0 0.42:46 0.54:0 0.7:0" },
        { "Box", ClipProperty.ScaleX, "0:0.9 0.28:0.9 0.34:1.18 0.44:0.97 0.56:1.06 0.7:1" },
        { "Box", ClipProperty.ScaleY, "0:1.1 0.28:1.1 0.34:0.8 0.44:1.04 0.56:0.94 0.7:1" },
    };

    private static readonly Clip _wait = new(nameof(AnimationState.wait))
    {
        { "Box", ClipProperty.Angle, "0:0 0.6:0 0.68:-4 0.76:4 0.84:-3 0.92:3 1:0 1.4:0" },
    };

    private static readonly Clip _touch = new(nameof(AnimationState.touch))
    {
        { "Box", ClipProperty.ScaleX, "0:1 0.3:1.16 0.45:0.92 0.6:1.04 0.75:1 2.2:1" },
        { "Box", ClipProperty.ScaleY, "0:1 0.3:0.8 0.45:1.16 0.6:0.97 0.75:1 2.2:1" },
    };

    private Image _box = null!;
    private GameObject _light = null!;

    private AnimationDB Figure => GetComponent<AnimationDB>()!;

    public void Build()
    {
        gameObject.Sized(440, 440).With<Figure>(static figure => figure.Clips.AddRange([_drop, _wait, _touch])).With<AnimationDB>();
        _light = gameObject.RectChild("Light").Image("ui/glow").Sized(820, 820).With<Spinner>(static spinner => spinner.Speed = 20);
        _box = gameObject.RectChild("Box").Sized(440, 440).Pivoted(Anchor.Bottom).Anchored(Anchor.Bottom)
            .Image("prizes/chest").GetComponent<Image>()!;
    }

    public void SetOpen(bool isOpen)
    {
        _box.Sprite = Resources.Load<Sprite>(isOpen ? "prizes/chest-open" : "prizes/chest");
        _light.SetActive(isOpen);
    }

    public void Drop(Callback? onLanded)
    {
        SetOpen(false);
        gameObject.SetActive(true);
        SoundManager.PlaySound(SoundFactory.DropChest);
        Figure.OnPlay(AnimationState.drop, onLanded);
    }

    /// <param name="onOpen">When the lid is up.</param>
    /// <param name="onShown">When there was time to look at the things.</param>
    public void Open(Callback onOpen, Callback onShown)
    {
        SoundManager.PlaySound(SoundFactory.OpenChest);
        Figure.OnPlay(AnimationState.touch, onShown);
        this.DelayCallFunc(OpenTime, () =>
        {
            SetOpen(true);
            onOpen();
        });
    }

    /// <summary>Tells the chest's popup to close.</summary>
    public static void ShowReward() => Messenger.Broadcast(EventID.ClosePanel, PanelID.OpenChest);
}
