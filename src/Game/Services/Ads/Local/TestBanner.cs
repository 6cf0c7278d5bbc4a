using Engine;

namespace Nimbril;

/// <summary>The strip that stands where a banner ad would.</summary>
[Template("Ads/TestBanner")]
internal sealed class TestBanner : Template
{
    public const float Height = 100;

    public override bool IsInterface => true;

    /// <summary>Hidden at first. It stays over every scene.</summary>
    public static GameObject Create(bool isAtTop, Color background)
    {
        var canvas = GameObject.CreateRect("Banner").Hidden()
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.Gate - 1).With<CanvasScaler>();
        canvas.KeepAcrossScenes();
        var strip = canvas.RectChild("Strip").Image(background).Sized(720, Height).Anchored(isAtTop ? Anchor.Top : Anchor.Bottom);
        Resources.Load<GameObject>("Ads/TestBanner")!.Copy(strip.transform);
        return canvas;
    }

    public override void Build(GameObject root)
    {
        root.Image("ui/panel-blue").Sized(640, Height);
        root.RectChild("Picture").Image("ads/billboard").Sized(96, 80).Anchored(Anchor.Left, 28);
        root.RectChild("Label").Stretched(140, 10, 140, 14).Text(TextID.Title_Test_Ad, 40, ColorType.Blue);
    }
}
