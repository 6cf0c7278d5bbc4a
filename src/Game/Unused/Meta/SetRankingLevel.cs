/*
 * Writes a level number into one text object, and the caption into another once the component is
 * created.
 */
using Engine;

namespace Nimbril;

public sealed class SetRankingLevel : Component
{
    public GameObject? Label { get; set; }

    public GameObject? Text { get; set; }

    public void SetLevel(int level) => PanelHelper.SetText(Text, level);

    protected override void OnCreated() => PanelHelper.SetText(Label, TextID.Text_Level);
}
