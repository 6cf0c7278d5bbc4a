using Engine;
using Nimbril;

/// <summary>Tells of a puzzle: its goal, its reward and its price. The player's tickets stand above it.</summary>
public abstract class LevelBrainOut : BasePopupHasButton
{
    private const float InnerWidth = 526;

    private SetLevelTarget _target = null!;
    private RewardList _rewards = null!;
    private LevelData? _levelData;
    private Callback? _onPlay;
    private int _level = -1;

    protected virtual bool HasBeginBoosters => false;

    protected override AudioClip? OpenPopupSound => SoundFactory.NextLevel;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(610, HasBeginBoosters ? 790 : 624);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Normal).Pivoted(Anchor.Bottom).Scaled(HasBeginBoosters ? 0.7f : 0.9f)
            .GetComponentInChildren<SetCharacter>(includeInactive: true)!.Picture = Resources.Load<Sprite>("people/owl");
        panel.Counter<UserBrainOutTicket>("Tickets", width: 150).Anchored(Anchor.TopLeft, 14, 104);

        var goal = panel.RectChild("Goal").Image("ui/panel-inset").Sized(InnerWidth, 164).Anchored(Anchor.Top, 0, -92);
        _target = popup.AddComponent<SetLevelTarget>();
        _target.Build(goal);

        var prize = panel.RectChild("Prize").Image("ui/panel-inset").Sized(InnerWidth, 150).Anchored(Anchor.Top, 0, -286);
        prize.RectChild("Label").Sized(140, 60).Anchored(Anchor.Left, 20).Text(TextID.BrainOut_Prize, 32, PopupBuilding.Ink);
        _rewards = prize.RectChild("Rewards").Sized(170, 116).Anchored(Anchor.Center, -22, 2).RewardRow(112, spacing: 0);
        prize.Button("ViewButton", ColorType.Blue, TextID.Text_Button_View, ButtonViewReward, 32).Sized(168, 80)
            .Anchored(Anchor.Right, -22);
        popup.AddComponent<SetExtraLevelInfo>().Build(goal);

        if (HasBeginBoosters)
            popup.AddComponent<BeginBoosters>().Build(panel.RectChild("Boosters").Sized(InnerWidth, 158).Anchored(Anchor.Bottom, 0, 176));
        panel.Button("StartButton", ColorType.Green, TextID.Play, OnClickButton, 52).WithPrice()
            .Sized(380, 116).Anchored(Anchor.Bottom, 0, 42).OnEnter();
        GetComponent<ISetCostIcon>()!
            .OnSetIcon(UIFactory.GetSpriteItemRewards(ItemType.BrainOutTicket), BrainOutConfig.TicketPerPlay, Configs.FORMAT_USE_ITEM);
    }

    /// <param name="onPlay">Called when the popup has stepped aside; it is still open.</param>
    protected void OnShow(int level, Callback onPlay, Callback? onClose)
    {
        _onPlay = onPlay;
        if (level != _level)
            (_level, _levelData) = (level, LevelData.LoadBrainOut(level));
        // Anew each time: the language may have changed.
        SetTitle(TextID.BrainOut_Title, level);
        var goal = _levelData?.TargetType ?? TargetType.None;
        _target.OnSetTarget(Configs.GetTargetDescription(goal), UIFactory.Instance?.GetTarget(goal));
        _rewards.SetDatas(Configs.GetBrainOutReward(level) ?? []);
        if (_levelData is not null)
            Context.SetLevel(_levelData);
        OpenPopup(() =>
        {
            Context.ClearLevel();
            onClose?.Invoke();
        });
    }

    public override void OnClickButton()
    {
        Messenger.Broadcast(EventID.StartPlayGame);
        PlayCloseAnimationCallback(_onPlay);
    }

    private void ButtonViewReward() => PlayCloseAnimationCallback(() => PanelHelper.ShowBrainOutReward(PlayOpenAnimation));
}
