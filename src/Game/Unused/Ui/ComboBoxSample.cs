using Engine;
using Nimbril;
using Pellwright;

/// <summary>For the gallery: one box that lists across, and one that lists down.</summary>
[Template("Samples/ComboBox")]
public sealed class ComboBoxSample : BasePopup, IPopup
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 560);
        panel.CloseButton();
        ComboBox.Create(panel, nameof(EntityColor), ComboBox.ItemsOf<EntityColor>(), columns: 3).gameObject.Anchored(Anchor.Top, 0, -80);
        ComboBox.Create(panel, "Level", ComboBox.ItemsOf("{0}", 8), columns: 3, isDown: true).gameObject.Anchored(Anchor.Top, 0, -170);
    }
}
