using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The die on its board, with a green button across its foot. It answers once for each action that it is given.</summary>
internal sealed class RollButton : Component
{
    private Callback? _onRoll;
    private GameObject _button = null!;

    public Image IconDice { get; private set; } = null!;

    /// <summary>At the foot of the screen.</summary>
    public static RollButton Create(GameObject parent, string name)
    {
        var roll = parent.RectChild(name).Sized(200, 200).Anchored(Anchor.Bottom, 0, 52).AddComponent<RollButton>();
        roll.gameObject.Image(Color.White).Pressable(roll.ClickButtonRoll);
        roll._button = roll.gameObject.Button("RollButton", ColorType.Green, TextID.Text_Button_Roll, roll.ClickButtonRoll, 46)
            .Sized(236, 92).Anchored(Anchor.Bottom, 0, -40).OnEnter();
        roll.IconDice = roll.AddDie("Die");
        return roll;
    }

    public Image AddDie(string name)
    {
        var die = gameObject.RectChild(name).Image(Color.White).Sized(104, 104).Anchored(Anchor.Center, 0, 8).GetComponent<Image>()!;
        die.RaycastTarget = false;
        return die;
    }

    protected override void OnEnabled()
    {
        GetComponent<Image>()?.Sprite = RollAndWinAssetBundle.BoardButtonRoll;
        IconDice?.Sprite = RollAndWinAssetBundle.DiceIcon;
    }

    /// <summary>Null turns it off.</summary>
    public void SetRollable(Callback? onRoll)
    {
        _onRoll = onRoll;
        var look = _button.GetComponent<ISetButtonInteractable>()!;
        if (onRoll is null)
            look.OnDisableInteractive(ColorType.Gray);
        else
            look.OnSetInteractive(ColorType.Green);
    }

    public void ClickButtonRoll()
    {
        var onRoll = _onRoll;
        SetRollable(null);
        onRoll?.Invoke();
    }
}
