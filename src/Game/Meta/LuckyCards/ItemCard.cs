using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>A place on the table and the card that lies there. The card leaves its place only while it is shuffled.</summary>
public sealed class ItemCard : SetActivableObject
{
    public const float Width = 170;
    public const float Height = 200;

    /// <summary>Seconds in which a card that is turned over gets narrow, and then wide again.</summary>
    private const float TimeScale1 = 0.3f;
    private const float TimeScale2 = 0.2f;
    private const float ShadowAlpha = 0.7f;
    private const float ShadowDuration = 0.35f;

    private GameObject _root = null!;
    private GameObject _backCard = null!;
    private GameObject _picked = null!;
    private GameObject _effectPick = null!;
    private Image _shadow = null!;
    private ItemReward _itemReward = null!;
    private ActionBehaviour? _wobble;
    private Callback<int>? _onClaim;
    private int _idCard;
    private bool _canPick;

    /// <summary>What moves in a shuffle.</summary>
    public GameObject GroupCard { get; private set; } = null!;

    /// <summary>Where the card lies just now, in the world.</summary>
    public Vector3 RootPosition => _root.transform.Position;

    public void Build()
    {
        GroupCard = gameObject.Sized(Width, Height).With<TouchArea>().Button(Claim).RectChild("Group").Sized(Width, Height);
        _effectPick = GroupCard.RectChild("Glow").Image("ui/glow").Sized(380, 380).With<Spinner>(static spinner => spinner.Speed = 40);
        _root = GroupCard.RectChild("Root").Image("prizes/card-front").Sized(Width, Height);
        _itemReward = _root.RectChild("Reward").RewardItem(130);
        _shadow = _root.RectChild("Shadow").Image("prizes/card-shade").Stretched().GetComponent<Image>()!;
        _backCard = _root.RectChild("Back").Image("prizes/card-back").Stretched();
        _picked = _root.RectChild("Picked").Image("ui/badge-tick").Sized(56, 56).Anchored(Anchor.TopRight, 8, 8);
    }

    public void SetData(CardData data, int idCard, Callback<int> onClaim)
    {
        (_idCard, _onClaim) = (idCard, onClaim);
        SetDataSelect(data);
        SetCanPick(false);
        _shadow.Color = Color.White.WithAlpha(0);
    }

    public void SetDataSelect(CardData data) => _itemReward.SetData(data.ItemData);

    /// <summary>Hides the marks of the last pick, too.</summary>
    public void SetCanPick(bool canPick)
    {
        _canPick = canPick;
        DisableEffect();
    }

    public void DisableEffect()
    {
        _picked.SetActive(false);
        _effectPick.SetActive(false);
    }

    /// <summary>Among the others again, as large as they.</summary>
    public void PutBack()
    {
        DisableEffect();
        _root.Scaled(1).StopAllActions();
    }

    public void ShowShadow(bool isShown) => _shadow.FadeTo(isShown ? ShadowAlpha : 0, ShadowDuration, RendererType.Image);

    /// <param name="isOpen">Face up.</param>
    public void PlayAnimCard(bool isOpen)
    {
        _wobble = _wobble.OrNull() ?? GroupCard.PlayAction(
            Sequence.Create(Chance.Effects.Range(0, 2f), ActionX.Create(GroupCard, AnimationConfig.CardIdleCurves, isLoop: true)));
        if (!isOpen && _backCard.ActiveSelf)
            return;
        _backCard.SetActive(isOpen);
        DisableEffect();
        Play(ScaleWidth(1, 0, TimeScale1 / 2), CallFunc.Create(() =>
        {
            _backCard.SetActive(!isOpen);
            SoundManager.PlaySound(SoundFactory.DropItemMap);
        }), ScaleWidth(0, 1, TimeScale2 / 2), ActionX.Create(_root, AnimationConfig.ResetCardCurves));
    }

    public void Claim()
    {
        if (!_canPick)
            return;
        _onClaim?.Invoke(_idCard);
        SoundManager.PlaySound(SoundFactory.ClickButtonLevel);
        SetCanPick(false);
        transform.SetAsLastSibling();
        Play(Parallel.Create(ScaleWidth(1, 0, TimeScale1), ActionX.Create(_root, AnimationConfig.RotationZ1Curves)),
            CallFunc.Create(() => _backCard.SetActive(false)),
            Parallel.Create(ScaleWidth(0, 1, TimeScale2), ActionX.Create(_root, AnimationConfig.RotationZ2Curves)),
            CallFunc.Create(() =>
            {
                _picked.SetActive(true);
                _effectPick.SetActive(true);
            }),
            ActionX.Create(_root, AnimationConfig.SelectCardCurves));
    }

    private void Play(params ActionX[] steps)
    {
        _root.StopAllActions();
        _root.PlayAction(Sequence.Create(steps));
    }

    private Scale1D ScaleWidth(float start, float end, float duration)
        => Scale1D.CreateScaleX(_root, FloatController.CreateLerp(start, end, duration));
}
