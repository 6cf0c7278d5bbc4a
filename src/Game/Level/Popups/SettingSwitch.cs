using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>A row of the settings that is on or off: its sign and its button both switch it.</summary>
public sealed class SettingSwitch : Component
{
    private string name = "";
    private Func<bool> isOn = null!;
    private Callback<bool> set = null!;
    private GameObject sign = null!;
    private GameObject button = null!;

    /// <param name="name">Also tells the drawing: icon-NAME-on and icon-NAME-off.</param>
    public void Build(string name, Func<bool> isOn, Callback<bool> set)
    {
        (this.name, this.isOn, this.set) = (name, isOn, set);
        sign = gameObject.IconButton($"{name}Sign", ColorType.Blue, GetSign(isOn: true), Switch).Sized(86, 84).Anchored(Anchor.Left, 16, 0);
        button = gameObject.Button($"{name}Button", ColorType.Green, TextID.Text_On, Switch, 36).Sized(132, 82).Anchored(Anchor.Right, -16, 0);
    }

    private string GetSign(bool isOn) => $"icons/icon-{name.ToLowerInvariant()}-{(isOn ? "on" : "off")}";

    protected override void OnEnabled() => Show();

    private void Switch()
    {
        set(!isOn());
        Show();
    }

    private void Show()
    {
        var on = isOn();
        sign.GetComponent<ISetButtonIconText>()!.SetIconButton(Resources.Load<Sprite>(GetSign(on)));
        button.GetComponent<IButtonProperties>()!.SetColor(on ? ColorType.Green : ColorType.Red);
        button.GetComponent<ISetButtonIconText>()!.SetTextButton(on ? TextID.Text_On : TextID.Text_Off);
    }
}
