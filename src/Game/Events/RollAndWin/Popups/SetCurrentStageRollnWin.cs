using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The strip of the stages, which count from 1.</summary>
public interface ISetRollnWinStage
{
    void OnSetStageRewards(List<ItemData> rewards);

    void OnSetStage(int currentStage, int totalLap, Sprite? icon);

    /// <summary>The same, after the marker has slid there.</summary>
    void OnNextStage(int nextStage, int totalLap, Sprite? icon, Callback? onComplete);

    void OnSetWonRollnWin();
}

/// <summary>A place for each stage and a large marker on the current one; beside them, what finishing that brings.</summary>
public sealed class SetCurrentStageRollnWin : Component, ISetRollnWinStage
{
    private const float MoveSpeed = 0.3f;
    private const float Pitch = 90;

    private readonly GameObject[] _stages = new GameObject[RollAndWinConfig.MaxStage];
    private RectTransform _marker = null!;
    private Image _icon = null!;
    private RewardList _rewards = null!;
    private GameObject _textLap = null!;
    private GameObject _tick = null!;

    internal void Build(GameObject strip)
    {
        var track = strip.Image("ui/panel-blue").RectChild("Track").Image("ui/bar-track").Sized(3 * Pitch, 24).Anchored(Anchor.Left, 72, 4);
        var icons = track.AddComponent<SetTurkeyRollnWin>();
        for (var i = 0; i < _stages.Length; i++)
        {
            var place = track.RectChild("Place").Sized(76, 76).Anchored(Anchor.Center, GetX(i + 1));
            place.RectChild("Done").Image("ui/badge-tick").Sized(48, 48);
            _stages[i] = place.RectChild("Stage").Image("ui/panel-inset").Stretched();
            icons.StageIcons.Add(_stages[i].RectChild("Icon").Image(Color.White).Sized(62, 62).GetComponent<Image>()!);
        }
        var marker = track.RectChild("Marker").Image("ui/button-yellow").Sized(98, 104).Anchored(Anchor.Center, GetX(1));
        _marker = marker.Rect!;
        _icon = marker.RectChild("Icon").Image(Color.White).Sized(80, 80).Anchored(Anchor.Center, 0, 8).GetComponent<Image>()!;

        var prize = strip.RectChild("Prize").Image("ui/panel-inset").Sized(268, 118).Anchored(Anchor.Right, -16, 3);
        _textLap = prize.RectChild("Laps").Sized(250, 34).Anchored(Anchor.Top, 0, -6).Text("", 26, PopupBuilding.Ink);
        _rewards = prize.RectChild("Rewards").Sized(250, 76).Anchored(Anchor.Bottom, 0, 8).FittingGrid(76, 76, 4)
            .AddComponent<RewardList>();
        _tick = prize.RectChild("Tick").Image("ui/badge-tick").Sized(56, 56).Anchored(Anchor.BottomRight, 14, -14).Hidden();
    }

    public void OnSetStageRewards(List<ItemData> rewards)
    {
        _rewards.PoolItem ??= UIFactory.ItemRewardRollnWinUI;
        _rewards.SetDatas(rewards);
    }

    public void OnSetStage(int currentStage, int totalLap, Sprite? icon)
    {
        for (var i = 0; i < _stages.Length; i++)
            _stages[i].SetActive(i >= currentStage);
        _marker.AnchoredPosition = _marker.AnchoredPosition with { X = GetX(currentStage) };
        Pellwright.Helper.SetText(_textLap, TextID.Title_Rewards, totalLap);
        SetIcon(icon);
        OnSetWonRollnWin();
    }

    public void OnNextStage(int nextStage, int totalLap, Sprite? icon, Callback? onComplete)
    {
        SoundManager.PlaySound(SoundFactory.UnlockZone_);
        var slide = LerpFloatController.Create(_marker.AnchoredPosition.X, GetX(nextStage), MoveSpeed, Easers.BackOut);
        this.PlayAction(Sequence.Create(AnchoredMove1D.CreateMoveX(_marker, slide), () =>
        {
            OnSetStage(nextStage, totalLap, icon);
            onComplete?.Invoke();
        }));
    }

    public void OnSetWonRollnWin() => _tick.SetActive(GamePrefs.WonRollAndWin);

    public void SetIcon(Sprite? icon) => _icon.Sprite = icon;

    private static float GetX(int stage) => (int.Clamp(stage, 1, RollAndWinConfig.MaxStage) - (RollAndWinConfig.MaxStage + 1) / 2f) * Pitch;
}

/// <summary>Puts the bundle's picture of each stage on its place in the strip.</summary>
public sealed class SetTurkeyRollnWin : Component
{
    public List<Image> StageIcons { get; } = [];

    protected override void OnEnabled()
    {
        for (var i = 0; i < StageIcons.Count; i++)
            StageIcons[i].Sprite = RollAndWinAssetBundle.StageIcon(i + 1);
    }
}

[Template(Path)]
internal sealed class StageRewardTemplate : Template
{
    public const string Path = "Events/StageReward";

    public override bool IsInterface => true;

    public override void Build(GameObject root) => root.RewardItem(76);
}

public sealed partial class UIFactory
{
    public static GameObject? ItemRewardRollnWinUI => Resources.Load<GameObject>(StageRewardTemplate.Path);
}
