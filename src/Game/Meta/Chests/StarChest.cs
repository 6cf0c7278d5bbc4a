using System;
using Engine;
using Nimbril;

/// <summary>The icon that fills with the player's new stars. Twenty of them open a chest, one a day.</summary>
[HomeIcon(HomeSide.Left, 40)]
public sealed partial class StarChest : BaseIconSagaHasCountdown
{
    private static readonly PerGame<int> _preStarNumber = new(static () => GamePrefs.ChestStars);

    private GameObject _numberStarObject = null!;
    private GameObject _numberStarText = null!;
    private GameObject _textClaim = null!;
    private FillBar _sliderStarChest = null!;
    private StarChestAnimation _iconPackAnimation = null!;

    /// <summary>The count that the icon shows; stars beyond it have yet to fly in.</summary>
    public static int PreStarNumber
    {
        get => _preStarNumber.Value;
        set => _preStarNumber.Value = value;
    }

    public override Type PopupType => typeof(IOpenChest);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.StarChest;

    protected override DateTime? _EndTime => null;

    private static bool IsFull => GamePrefs.ChestStars >= Configs.CHEST_STAR_REQUIRES;

    protected override void Build(GameObject plate)
    {
        base.Build(plate);
        plate.With<MarkingStepTutorial>(static mark => mark.StepID = TutorialStepID.ButtonStarChest);
        var face = plate.transform.GetChild(0);
        var picture = face.GetChild(0);
        var glow = face.gameObject.RectChild("Glow").Image("ui/glow").Sized(150, 150).With<Spinner>(static spinner => spinner.Speed = 40);
        glow.transform.SetAsFirstSibling();
        plate.With<StarChestAnimation>(part => (part.Target, part.EffectChest, part.JumpDeltaY) = (picture, glow, 6));
        _iconPackAnimation = plate.GetComponent<StarChestAnimation>()!;
        _numberStarObject = AddPill(plate, "Stars", "ui/bar-track");
        _sliderStarChest = _numberStarObject.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _numberStarText = _numberStarObject.RectChild("Number").Stretched(6, 0, 6, 2).Number(26, ColorType.Non);
        _textClaim = _numberStarObject.RectChild("Claim").Stretched(6, 0, 6, 2).Text(TextID.Text_Button_Claim, 26, ColorType.Non);
        BuildFlights();
    }

    public override void Unlock()
    {
        GamePrefs.StarChestUnlocked = true;
        PreStarNumber = 0;
        base.Unlock();
    }

    protected override void SetActiveIcon()
    {
        base.SetActiveIcon();
        SetUpStarChest();
    }

    private void SetUpStarChest()
    {
        var isActive = GamePrefs.IsStarChestActive;
        _numberStarObject.SetActive(isActive);
        // The chest goes by the device's clock, the countdown by the game's.
        var startTime = GamePrefs.StarChestStartTime + (TimeHelper.Now - TimeHelper.CurrentDateTime);
        SetTimeCooldown(isActive ? null : startTime?.AddSeconds(1), SetUpStarChest);
        ShowStars();
    }

    private void ShowStars()
    {
        var canOpen = GamePrefs.IsStarChestActive && IsFull && PreStarNumber >= Configs.CHEST_STAR_REQUIRES;
        PanelHelper.SetText(_numberStarText,
            string.Format(Configs.FORMAT_COUNT_CHEST_STAR, Math.Max(0, PreStarNumber), Configs.CHEST_STAR_REQUIRES));
        _sliderStarChest.Amount = (float)PreStarNumber / Configs.CHEST_STAR_REQUIRES;
        _numberStarText.SetActive(!canOpen);
        _textClaim.SetActive(canOpen);
        _iconPackAnimation.PlayAnimation(canOpen);
    }

    public override void OnClickButton() => ButtonOpenStarChest();

    public void ButtonOpenStarChest()
    {
        if (!GamePrefs.StarChestUnlocked)
            PanelHelper.ShowUnlockAtLevel(LevelUnlockFunctionScriptableObject.Instance!.LevelStarChest);
        else if (!GamePrefs.IsStarChestActive)
            PanelHelper.ShowNoticeMessage(TextID.Text_Message_Star_Chest_Not_Ready);
        else if (!IsFull)
            PanelHelper.OnShowNoticeFormat(TextID.Need_Stars_To_Open, Configs.CHEST_STAR_REQUIRES - GamePrefs.ChestStars);
        else
            Open(onClose: null);
    }

    private void Open(Callback? onClose)
    {
        var index = GamePrefs.CountStarChest++ % ReferenceStorage.StarChestCount;
        PreStarNumber = GamePrefs.ChestStars -= Configs.CHEST_STAR_REQUIRES;
        var days = Math.Max(1, GamePrefs.NumberActiveStarChest);
        GamePrefs.StarChestStartTime = GamePrefs.StarChestStartTime?.AddSeconds((double)days * Configs.NextStarChestSeconds);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.TutorialStarChest);
        PanelHelper.OpenChest(index, onClose);
        PanelReward.SaveWithOlderGame();
        SetUpStarChest();
        AnalyticsServiceManager.LogEvent(Configs.LOG_EVENT_OPEN_STARCHEST);
    }
}
