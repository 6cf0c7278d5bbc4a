using Nimbril;
using Nimbril.Tutorials;
using Xunit;

namespace Game.Tests.Tutorials;

public sealed class TutorialTextTests : GameTest
{
    [Theory]
    [InlineData("1_3_8_2_0_0_1", true, 0)]
    [InlineData("1_3_8_2_4_1_5_2_5_3", false, 2)]
    [InlineData("1_3_8_2_0_0_1_5_2", true, 1)]
    [InlineData("1_3_8_2_0_0_1_1_1_2_2_3_3_4_4_5_5_6_6_7_7_8_8", true, 8)]
    public void An_odd_field_is_the_flag_however_many_cells_follow(string text, bool hidesOverlay, int cells)
    {
        var deploy = Assert.IsType<DeployCar>(TutorialAction.Deserialize(text));
        Assert.Equal((8, 2, hidesOverlay, cells), (deploy.Row, deploy.Column, deploy.HideOverlay, deploy.HighlightCells.Count));
        Assert.Equal(text, deploy.Serialize());
    }

    [Theory]
    [InlineData(2, 2, "_5_1_5_2_6_1_6_2")]
    [InlineData(2, -1, "")]
    public void A_rectangle_of_cells_lights_up_row_by_row_after_those_before(int width, int height, string cells)
    {
        var deploy = Assert.IsType<DeployCar>(TutorialAction.Deserialize("1_3_8_2_0_0"));
        Assert.Equal("1_3_8_2_0_0_4_7" + cells, deploy.AddHighlightCell(4, 7).AddHighlightCells(5, 1, width, height).Serialize());
    }

    [Fact]
    public void Broken_actions_are_named_and_left_out()
    {
        TutorialAction[] expected = [new PushCar(Nimbril.CarType.YellowCar), new HintCar(Nimbril.CarType.GreenCar, 0, 4, true)];
        Assert.Equal(expected, TutorialAction.CreateActions("0_3||7_1|0_99|2_1_0_4_1|"));
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("\"7_1\""));
    }

    [Fact]
    public void A_record_is_read_and_written()
    {
        var script = TutorialParams.Deserialize("[a:14,b:0_0|1_0_8_3_0_0,c:6.5_2,e:1]");
        Assert.Equal(new TutorialParams(TutorialType.ClearBoard, "0_0|1_0_8_3_0_0", new(6.5f, Pivot.Top), null, HideHUD: true), script);
        Assert.Equal(script, TutorialParams.Deserialize(script.Serialize()));
    }
}
