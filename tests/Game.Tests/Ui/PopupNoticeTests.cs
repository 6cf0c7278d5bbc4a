using Xunit;

namespace Game.Tests;

public sealed class PopupNoticeTests : Level.LevelFlowTest
{
    [Fact]
    public void A_tip_keeps_clear_of_the_figure_of_a_popup()
    {
        float ShowTip()
        {
            PanelHelper.OnShowNotice("Tip");
            Host.Run(Game, 0.5);
            return Find(PanelHelper.GetInstance<IPopupNotice>()!.gameObject, "Notice").transform.Position.Y;
        }

        Assert.InRange(ShowTip(), 3, 5);
        PanelHelper.ShowAddMove(0, null, null, hardLevel: false);
        Assert.InRange(ShowTip(), -6, -4);
    }
}
