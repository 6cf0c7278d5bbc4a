using System;
using Xunit;

namespace Engine.Tests.Ui;

public sealed class AllocationTests : UiTest
{
    [Fact]
    public void AnIdleScreenAllocatesNothing()
    {
        var list = Screen.RectChild("list").Sized(300, 300).With<VerticalLayout>().With<RectMask>().With<CanvasGroup>();
        for (var i = 0; i < 10; i++)
        {
            var row = list.RectChild("row").Image(Square("row", new Border(20, 20, 20, 20)));
            row.RectChild("text").With<UiText>(text => text.Text = "Level <b>3</b>");
        }
        for (var i = 0; i < 10; i++)
            Step();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
            Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
