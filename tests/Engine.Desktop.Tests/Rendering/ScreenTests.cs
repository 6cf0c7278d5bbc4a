using Xunit;

namespace Engine.Desktop.Tests.Rendering;

public sealed class ScreenTests : RenderTest
{
    [Fact]
    public void Texts_and_pictures_of_the_interface_are_sharp_wrapped_sliced_and_cut()
    {
        Assets.Add("art/button.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="160" height="100" data-border="50 0 50 0">
              <rect x="5" y="5" width="150" height="90" rx="40" fill="#2a9df4" stroke="#143a86" stroke-width="10"/>
            </svg>
            """);
        var button = new SvgSprites(Assets, Folders.Temporary().Cache, 1).Load("button");
        var ink = Color.Parse("#5b3f86");
        var screen = GameObject.CreateRect("screen").Sized(Width, Height).Scaled(0.01f).With<Canvas>();
        screen.RectChild("sheet").Image(Color.Parse("#fff4dc")).Stretched(8, 8, 8, 8);
        screen.RectChild("wrapped").Sized(110, 60).Anchored(Anchor.TopLeft, 14, -12)
            .Text("Wrapped by <size=24>words</size>, <b>bold</b>", 15, ink, Anchor.TopLeft);
        screen.RectChild("from the right").Anchored(Anchor.TopRight, -14, -12).Text("שלום, (Ann) 12!", 15, ink);
        screen.RectChild("button").Image(button).Sized(96, 40).Anchored(Anchor.BottomLeft, 14, 20)
            .Text("Play", 24, new TextMaterial { Outline = Color.Parse("#143a86") });
        var window = screen.RectChild("window").Sized(100, 62).Anchored(Anchor.BottomRight, -14, 14).With<RectMask>();
        for (var i = 0; i < 3; i++)
            window.RectChild("row").Image(button).Sized(96, 36).Anchored(Anchor.Top, 0, 14 - i * 40).Text($"Row {i}", 18, Color.White);
        AssertLooksLike("screen");
    }
}
