using Xunit;

namespace Engine.Tests.Ui;

public sealed class AllocationTests : UiTest
{
    private readonly ScrollRect _scroll;

    public AllocationTests()
    {
        var list = Screen.RectChild("list").Sized(300, 300).With<CanvasGroup>().Scroll(content =>
        {
            content.Column();
            for (var i = 0; i < 10; i++)
            {
                var row = content.RectChild("row").Image(Square("row", new Border(20, 20, 20, 20))).Button(() => { });
                row.RectChild("label").OnPlate().Text("Level <b>3</b>", 28, new TextMaterial { Outline = Color.Black });
            }
        });
        _scroll = list.GetComponent<ScrollRect>()!;
        new GameObject("score").AddComponent<WorldText>().Text = "100";
    }

    [Fact]
    public void An_idle_screen_allocates_nothing() => Assert.Equal(0, CountAllocated());

    [Fact]
    public void A_dragged_list_allocates_nothing()
    {
        Down(0);
        Assert.Equal(0, CountAllocated(frame => Host.Input.Move(new(360, 640 + frame * 5))));
        Assert.InRange(_scroll.Content!.AnchoredPosition.Y, 50, 200);
    }
}
