/*
 * Builds a popup with short layout calls and checks its places in window pixels, the independence
 * of its copies, and the refusal to copy an object that was made without a building function.
 * Build and BuildRow fill an object they are handed, so the same code serves a popup made directly
 * and one made by a Prototype. The constructor adds the drawings before either can run.
 */
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>A popup as the game writes one, and copies of its rows.</summary>
public sealed class ScreenTests : UiTest
{
    private static readonly Color _ink = Color.Parse("#5b3f86");
    private static readonly TextMaterial _green = new() { Outline = Color.Parse("#0f5a38") };

    private readonly List<string> _calls = [];

    public ScreenTests()
    {
        const string Drawing = "<svg width=\"240\" height=\"176\" data-border=\"80 0 80 0\"></svg>";
        foreach (var name in (string[])["panel", "ribbon", "button-green", "button-red"])
            Assets.Add($"art/ui/{name}.svg", Drawing);
    }

    private void Build(GameObject popup)
    {
        popup.Image("ui/panel").Sized(580, 600);
        popup.RectChild("Title").Image("ui/ribbon").Sized(480, 100).Anchored(Anchor.Top, 0, 26).RectChild("Label")
            .Stretched(bottom: 22).Text("Friends", 48, _green);
        popup.RectChild("Close").Anchored(Anchor.TopRight, 18, 18).Image("ui/button-red").Button(() => _calls.Add("close"));
        popup.RectChild("Note").Text("Tap one", 28, _ink).Anchored(Anchor.BottomLeft, 40, 30);
        // The insets are left, top, right and bottom. The popup's top is at 940, so the list
        // begins at 840, and it is 580 - 80 = 500 wide.
        popup.RectChild("Friends").Stretched(40, 100, 40, 80).Scroll(list =>
        {
            list.Column(spacing: 12);
            foreach (var friend in (string[])["Ann", "Bob"])
                list.RectChild(friend, row => BuildRow(row, friend));
        });
    }

    private void BuildRow(GameObject row, string friend)
    {
        row.Sized(500, 90);
        row.RectChild("Name").Stretched(left: 20, right: 200).Text(friend, 34, _ink, Anchor.Left);
        row.RectChild("Help").Image("ui/button-green").Sized(160, 80).Anchored(Anchor.Right).Button(() => _calls.Add(friend))
            .RectChild("Label").OnPlate().Text("Help", 34, _green);
    }

    [Fact]
    public void Objects_stand_where_their_short_calls_say()
    {
        var popup = Screen.RectChild("Popup", Build);
        Step();
        // The popup is centred: (720 - 580) / 2 = 70 and (1280 - 600) / 2 = 340. Title stands at
        // 940 + 26 - 100 = 866, and Close has half the size of its 240 x 176 drawing.
        Assert.Equal("70 340 580 600", Place(popup));
        Assert.Equal("120 866 480 100", Place(Child(popup, "Title")));
        Assert.Equal("548 870 120 88", Place(Child(popup, "Close")));
        // Six letters of 0.6 and a space of 0.3 times 28 pixels, and a line of 1.36 times that height.
        Assert.Equal("110 370 109.2 38.1", Place(Child(popup, "Note")));
        var content = Child(popup, "Friends", "Content");
        Assert.Equal("110 648 500 192", Place(content));
        // Ann stands at 840 - 90 = 750 and Bob at 750 - 12 - 90 = 648; two rows and the gap make
        // the content's 192.
        Assert.Equal("110 750 500 90 | 110 648 500 90", Places(content));
    }

    [Fact]
    public void A_copy_is_built_anew_and_works_on_its_own()
    {
        var template = Prototype.Create("Popup", Build, isInterface: true);
        var popup = template.Copy(Screen.transform);
        var row = Child(popup, "Friends", "Content", "Bob");
        row.Name = "Cid";
        var third = row.Copy(row.transform.Parent);
        Child(third, "Name").GetComponent<UiText>()!.Text = "Cid";
        Step();
        Assert.Equal("110 546 500 90", Place(third));
        Assert.Equal("Bob", Child(row, "Name").GetComponent<UiText>()!.Text);

        // The copy's button reports Bob, because the copy is built with the name its builder
        // captured, not with the new Name. Once the first row is hidden the column closes up and
        // the copy rises from 546 to 648, so the second tap, at 640 + 50 = 690, meets it there.
        Tap(170, -50);
        row.SetActive(false);
        Step();
        Tap(170, 50);
        Tap(250, 270);
        Assert.Equal(["Bob", "Bob", "close"], _calls);
        Assert.Equal("Cid", third.Name);
    }

    [Fact]
    public void What_cannot_be_built_again_is_not_copied()
    {
        var plain = Screen.RectChild("plain").Image(Color.White);
        var fault = Assert.Throws<System.InvalidOperationException>(() => plain.Copy());
        Assert.Contains("screen/plain", fault.Message);
    }

    /// <summary>
    /// Follows the names downwards and takes the first child that matches. Each name must be
    /// present, since the search has no other end. The Content step in the paths is made by Scroll,
    /// not by Build.
    /// </summary>
    private static GameObject Child(GameObject parent, params string[] path)
    {
        foreach (var name in path)
        {
            var at = 0;
            while (parent.transform.GetChild(at).gameObject.Name != name)
                at++;
            parent = parent.transform.GetChild(at).gameObject;
        }
        return parent;
    }
}
