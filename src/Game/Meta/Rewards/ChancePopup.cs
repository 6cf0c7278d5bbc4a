using System;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>How a turn of the wheel or a pick of a card was paid.</summary>
public enum LuckyCardSpinType
{
    Free,
    Video,
    Coin,
}

/// <summary>A game of chance that can teach its first, free turn.</summary>
public interface IChancePopup : IPopup
{
    void OnShowTutorial(Callback? onClose);
}

/// <summary>What the wheel and the cards share: a turn costs a video, for which one may have to wait, or coins.</summary>
public abstract class ChancePopup : PrizePopup, IChancePopup
{
    private const float DelayTutorial = 1.5f;

    protected GameObject Buttons { get; private set; } = null!;

    protected GameObject ButtonFree { get; private set; } = null!;

    protected GameObject ButtonCoin { get; private set; } = null!;

    /// <summary>Stands in the place of the free button.</summary>
    protected GameObject Cooldown { get; private set; } = null!;

    protected GameObject TextCooldown { get; private set; } = null!;

    protected abstract void PlayForFree();

    protected void BuildButtons(GameObject panel, TextID cooldownLabel, TextID coinLabel, int price, Action onCoin)
    {
        Buttons = panel.RectChild("Buttons").Sized(570, 108).Anchored(Anchor.Bottom, 0, 44).Row(14);
        ButtonFree = Buttons.Button("FreeButton", ColorType.Blue, TextID.Text_Button_Free_Coin, PlayForFree, 40, "icons/icon-video")
            .Sized(240, 108).With<MarkingStepTutorial>(static mark => mark.StepID = TutorialStepID.ButtonSpin);
        Cooldown = Buttons.RectChild("Cooldown").Image("ui/panel-inset").Sized(240, 104);
        Cooldown.RectChild("Label").Sized(216, 36).Anchored(Anchor.Top, 0, -12).Text(cooldownLabel, 22, PopupBuilding.Ink);
        TextCooldown = Cooldown.RectChild("Time").Sized(216, 46).Anchored(Anchor.Bottom, 0, 10).Number(34, ColorType.Non);
        ButtonCoin = Buttons.Button("CoinButton", ColorType.Green, coinLabel, onCoin, 40).WithPrice().Sized(310, 108);
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), price, Configs.FORMAT_AMOUNT_COINS);
    }

    protected void ShowFreeButton(bool isAvailable, bool isFirstTime)
    {
        ButtonFree.SetActive(isAvailable);
        Cooldown.SetActive(!isAvailable);
        ShowVideoIcon(ButtonFree, !isFirstTime);
        ButtonFree.GetComponent<IButtonProperties>()!.SetColor(isFirstTime ? ColorType.Green : ColorType.Blue);
    }

    public void OnShowTutorial(Callback? onClose)
    {
        OpenPopup(onClose);
        IsBusy = true;
        this.DelayCallFunc(DelayTutorial, () => PanelHelper.ShowTutorial(TutorialStepID.ButtonSpin, TextID.Blank_Text, () =>
        {
            IsBusy = false;
            PlayForFree();
        }, isLeft: true, (int)CharacterAnimation.Happy, onLeave: () => IsBusy = false));
    }
}
