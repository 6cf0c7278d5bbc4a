using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class ComboBoxTests : PopupTest
{
    [Fact]
    public void A_pick_tells_of_a_change_and_a_tap_elsewhere_only_closes()
    {
        var canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<CanvasScaler>().With<GraphicRaycaster>();
        var box = ComboBox.Create(canvas, "Level", ComboBox.ItemsOf("No. {0}", 5), columns: 2);
        var changes = new List<int>();
        box.Changed += changes.Add;

        foreach (var part in new[] { "Item3", "Item3", "Label" })
        {
            TapPart("Selected");
            Assert.True(box.IsOpen);
            TapPart(part);
            Assert.False(box.IsOpen);
        }
        Assert.Equal([3], changes);
        Assert.Contains(box.gameObject.GetComponentsInChildren<UiText>(), static text => text.Text == "No. 4");

        void TapPart(string name)
        {
            Settle();
            Tap(box.gameObject.GetComponentsInChildren<Transform>().First(part => part.Name == name).gameObject);
            Settle();
        }
    }
}
