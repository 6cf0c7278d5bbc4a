using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>Shows the piggy bank filling.</summary>
public interface ICollectSafeCoin : IPopup
{
    void OnShow(int currentPiggyCoins, int addPiggyCoins, Callback? onComplete);
}

/// <summary>A coin drops into the piggy, the bar grows, and the popup leaves by itself once its words are read.</summary>
[Popup(typeof(ICollectSafeCoin))]
public sealed class PopupCollectPiggyCoin : BasePopup, ICollectSafeCoin
{
    private const float ClinkTime = 0.3f;

    private static readonly Clip _idle = new(nameof(AnimationState.idle))
    {
        { "Coin", ClipProperty.Scale, "0:0 0.12:1.2 0.2:1" },
        { "Coin", ClipProperty.Y, "0:0 0.2:0" },
    };

    private static readonly Clip _earning = new(nameof(AnimationState.earning))
    {
        { "Coin", ClipProperty.Y, "0:0 0.1:14 0.3:-120 0.7:-120" },
        { "Coin", ClipProperty.Scale, "0:1 0.2:1 0.32:0 0.7:0" },
        { "Piggy", ClipProperty.ScaleX, "0:1 0.28:1 0.38:1.12 0.5:0.96 0.6:1.03 0.7:1" },
        { "Piggy", ClipProperty.ScaleY, "0:1 0.28:1 0.38:0.88 0.5:1.06 0.6:0.98 0.7:1" },
    };

    private PiggyPackProgressBar _progressBar = null!;
    private AnimationDB _animationPiggyPack = null!;
    private Image _piggy = null!;
    private GameObject _textEarning = null!;
    private GameObject _textCurrentCoin = null!;
    private UiText _description = null!;
    private int _currenPiggyCoin;
    private int _addPiggyCoin;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 840);
        panel.Ribbon(TextID.piggy_499);
        panel.CloseButton();
        var stage = panel.RectChild("Stage").Sized(300, 300).Anchored(Anchor.Top, 0, -130)
            .With<Figure>(static figure => figure.Clips.AddRange([_idle, _earning]));
        _animationPiggyPack = stage.AddComponent<AnimationDB>();
        stage.RectChild("Coin").Image("icons/icon-coin").Sized(76, 76).Anchored(Anchor.Top, -12, 50).Scaled(0);
        _piggy = stage.RectChild("Piggy").Sized(300, 300).Pivoted(Anchor.Bottom).Anchored(Anchor.Bottom)
            .Image("shop/piggy-0").GetComponent<Image>()!;
        _textEarning = panel.RectChild("Earning").Sized(130, 80).Anchored(Anchor.Top, 170, -96).Number(64, ColorType.Yellow);
        _progressBar = panel.RectChild("Bar").AddComponent<PiggyPackProgressBar>().Build();
        _progressBar.gameObject.Anchored(Anchor.Bottom, -10, 264);
        _textCurrentCoin = PopupPiggyPack.AddCounter(panel);
        _description = panel.RectChild("Description").Sized(520, 124).Anchored(Anchor.Bottom, 0, 56).Text("", 28, PopupBuilding.Ink)
            .GetComponent<UiText>()!;
        _description.Text = TextManager.GetText(TextID.Text_descript_piggy_pack, Configs.HalfFullPiggyPack);
    }

    public void OnShow(int currentPiggyCoins, int addPiggyCoins, Callback? onComplete)
    {
        (_currenPiggyCoin, _addPiggyCoin) = (currentPiggyCoins, addPiggyCoins);
        SetText(_textEarning, PanelHelper.FormatNumberReward(addPiggyCoins));
        SetText(_textCurrentCoin, currentPiggyCoins);
        _piggy.Sprite = SpriteFactory.GetSpriteIconPiggyBank(PiggyBank.GetStage(currentPiggyCoins));
        _progressBar.SetMilestoneCoin(currentPiggyCoins);
        OpenPopup(onComplete);
    }

    public override void OnOpenComplete() => _animationPiggyPack.OnPlay(AnimationState.idle, () =>
    {
        this.DelayCallFunc(ClinkTime, static () => SoundManager.PlaySound(SoundFactory.CollectItemReward));
        _animationPiggyPack.OnPlay(AnimationState.earning, () =>
        {
            SetText(_textCurrentCoin, _currenPiggyCoin + _addPiggyCoin);
            _progressBar.ShowProgress(_currenPiggyCoin, _addPiggyCoin,
                () => this.DelayCallFunc(ReadingTime.Of(_description.Text), () => ClosePopup()));
        });
    });

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        OnShow(60, Configs.AddPiggyCoin, null);
    }
}
