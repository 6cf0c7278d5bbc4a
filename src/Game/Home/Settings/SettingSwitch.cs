using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>A row of the settings that is on or off: its sign and its button both switch it.</summary>
public sealed class SettingSwitch : Component
{
    private string _name = "";
    private Func<bool> _isOn = null!;
    private Callback<bool> _set = null!;
    private GameObject _sign = null!;
    private GameObject _button = null!;

    /// <param name="name">Also tells the drawing: icon-NAME-on and icon-NAME-off.</param>
    public void Build(string name, Func<bool> isOn, Callback<bool> set)
    {
        (_name, _isOn, _set) = (name, isOn, set);
        _sign = gameObject.IconButton($"{name}Sign", ColorType.Blue, GetSign(isOn: true), Switch).Sized(86, 84)
            .Anchored(Anchor.Left, 16, 0);
        _button = gameObject.Button($"{name}Button", ColorType.Green, TextID.Text_On, Switch, 36).Sized(132, 82)
            .Anchored(Anchor.Right, -16, 0);
    }

    private string GetSign(bool isOn) => $"icons/icon-{_name.ToLowerInvariant()}-{(isOn ? "on" : "off")}";

    protected override void OnEnabled() => Show();

    private void Switch()
    {
        _set(!_isOn());
        Show();
    }

    private void Show()
    {
        var on = _isOn();
        _sign.GetComponent<ISetButtonIconText>()!.SetIconButton(Resources.Load<Sprite>(GetSign(on)));
        _button.GetComponent<IButtonProperties>()!.SetColor(on ? ColorType.Green : ColorType.Red);
        _button.GetComponent<ISetButtonIconText>()!.SetTextButton(on ? TextID.Text_On : TextID.Text_Off);
    }
}
