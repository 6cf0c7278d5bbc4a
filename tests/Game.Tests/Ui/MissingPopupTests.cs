using System.Linq;
using Xunit;

namespace Game.Tests;

public sealed class MissingPopupTests : GameTest
{
    private interface INotBuilt;

    [Fact]
    public void A_popup_that_does_not_exist_is_logged_and_calls_back()
    {
        var calls = 0;
        PanelHelper.OpenPopup<INotBuilt>(() => calls++);
        PanelHelper.OpenPopupInScene<INotBuilt>(() => calls++);
        Assert.Null(PanelHelper.GetInstanceOr<INotBuilt>(() => calls++));
        Assert.False(PanelHelper.IsOpen<INotBuilt>());

        Assert.Equal((3, 3), (calls, Game.LogLines.Count(static line => line.Text.Contains(nameof(INotBuilt)))));
    }
}
