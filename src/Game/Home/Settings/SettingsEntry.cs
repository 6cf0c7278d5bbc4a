using System;
using Engine;

namespace Nimbril;

[AttributeUsage(AttributeTargets.Class)]
public sealed class SettingsEntryAttribute(int order) : OrderedAttribute(order);

/// <summary>From the top of the settings page to its foot.</summary>
public enum SettingsSection
{
    /// <summary>As wide as the page.</summary>
    Rows,

    /// <summary>Two side by side.</summary>
    Buttons,

    /// <summary>Small print, as wide as the page.</summary>
    Foot,
}

/// <summary>Something on the settings page. It is found by its <see cref="SettingsEntryAttribute"/>.</summary>
public abstract class SettingsEntry
{
    public abstract SettingsSection Section { get; }

    /// <summary>Asked each time the page opens.</summary>
    public virtual bool IsShown => true;

    /// <summary>Fills the cell, which its section has sized, when the entry is first shown.</summary>
    public abstract void Build(GameObject cell);
}

/// <summary>Something that is on or off.</summary>
public abstract class SettingsSwitchEntry : SettingsEntry
{
    public sealed override SettingsSection Section => SettingsSection.Rows;

    /// <summary>Also tells the drawings: icon-NAME-on and icon-NAME-off.</summary>
    protected abstract string Name { get; }

    protected abstract TextID Label { get; }

    protected abstract bool IsOn { get; set; }

    public sealed override void Build(GameObject cell)
    {
        cell.Image("ui/panel-inset");
        cell.RectChild("Label").Stretched(128, 20, 160, 20).Text(Label, 38, PopupBuilding.Ink, Anchor.Left);
        cell.AddComponent<SettingSwitch>().Build(Name, () => IsOn, isOn => IsOn = isOn);
    }
}

/// <summary>A button with a sign and a short text.</summary>
public abstract class SettingsButtonEntry : SettingsEntry
{
    public sealed override SettingsSection Section => SettingsSection.Buttons;

    protected abstract TextID Label { get; }

    /// <summary>The path of its drawing.</summary>
    protected abstract string Icon { get; }

    protected virtual ColorType Color => ColorType.Blue;

    protected abstract void OnClick();

    public override void Build(GameObject cell)
    {
        var face = cell.Button("Button", Color, Label, OnClick, 30).Stretched().transform.GetChild(0).gameObject;
        face.GetComponent<HorizontalLayout>()!.Padding = new Insets(60, 0, 18, 0);
        face.RectChild("Sign").Image(Icon).Sized(44, 44).Anchored(Anchor.Left, 11, 0)
            .With<LayoutElement>(static sign => sign.IgnoresLayout = true);
    }
}
