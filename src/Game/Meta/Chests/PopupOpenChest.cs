using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>A chest of the table drops and waits for a tap. What is in it is the player's before it has landed.</summary>
[Popup(typeof(IOpenChest))]
public sealed class PopupOpenChest : BasePopup, IOpenChest
{
    private ChestAnimation _chest = null!;
    private RewardChests _slots = null!;
    private GameObject _textTap = null!;
    private List<ItemData> _items = [];

    protected override bool IsPlayOpenSound => false;

    protected override void Build(GameObject popup)
    {
        var body = popup.With<Pellwright.KeyListener>().Shade().Moving(PopupClips.Pop).Growing().Sized(680, 900);
        body.Rays();
        body.Ribbon(TextID.Star_Chest_Name, margin: 90);
        _chest = body.RectChild("Chest").Hidden().AddComponent<ChestAnimation>();
        _chest.Build();
        _chest.gameObject.Anchored(Anchor.Center, 0, -100)
            .With<MarkingStepTutorial>(static mark => mark.StepID = TutorialStepID.ButtonOpenChest);
        _slots = body.RectChild("Slots").AddComponent<RewardChests>();
        _slots.Build();
        _slots.gameObject.Anchored(Anchor.Center, 0, 230);
        _textTap = body.RectChild("Tap").Sized(600, 60).Anchored(Anchor.Bottom, 0, 30).Text(TextID.Text_Tap_To_Open, 40, ColorType.Non);
        body.RectChild("OpenButton").Sized(520, 560).Anchored(Anchor.Center, 0, -170).With<TouchArea>().Pressable(Open)
            .OnEnter().OnEscape();
    }

    public void OnOpenChest(int index, Callback? onClose)
    {
        PanelReward.ClaimRewards(ReferenceStorage.GetDataStarChest(index));
        Show(index, onClose);
    }

    public override void Exhibit() => Show(0, null);

    private void Show(int index, Callback? onClose)
    {
        _items = ReferenceStorage.GetDataStarChest(index);
        _slots.SetData([]);
        _chest.gameObject.SetActive(false);
        _textTap.SetActive(false);
        OpenPopup(() =>
        {
            _slots.CollectItems();
            CollectItemRewards.WhenLanded(onClose);
        }, canClose: false);
    }

    public override void OnOpenComplete() => _chest.Drop(() =>
    {
        _textTap.SetActive(true);
        Log.Info("Chest dropped");
    });

    protected override void OnEnabled() => Messenger.AddListener<PanelID>(EventID.ClosePanel, OnClosePanel);

    protected override void OnDisabled() => Messenger.RemoveListener<PanelID>(EventID.ClosePanel, OnClosePanel);

    public void Open()
    {
        if (!_textTap.ActiveSelf)
            return;
        _textTap.SetActive(false);
        _chest.Open(() => _slots.SetData(_items), ChestAnimation.ShowReward);
    }

    private void OnClosePanel(PanelID panel)
    {
        if (panel != PanelID.OpenChest)
            return;
        _slots.KeepPositions();
        ClosePopup();
    }
}
