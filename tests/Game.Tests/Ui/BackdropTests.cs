using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class BackdropTests : GameTest
{
    [Fact]
    public void It_covers_the_window_and_changes_its_form_with_it()
    {
        Assets.Add("art/park.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="100" height="200"></svg>""");
        Assets.Add("art/park-wide.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"></svg>""");
        var camera = new GameObject("camera").With<Camera>().With<DesignCamera>().GetComponent<Camera>()!;
        var picture = new GameObject("backdrop").With<Backdrop>(backdrop => backdrop.Drawing = "park").GetComponent<SpriteRenderer>()!;
        (int, int, string)[] windows = [(720, 1280, "park"), (1600, 900, "park-wide"), (600, 1300, "park"), (800, 900, "park-wide")];
        foreach (var (width, height, drawing) in windows)
        {
            Host.Size = (width, height);
            Step();

            var shown = picture.Sprite!.Size * picture.transform.Scale.X;
            Assert.Equal(drawing, picture.Sprite.Name);
            Assert.True(shown.Y >= camera.OrthographicSize * 2 - 0.01f && shown.X >= camera.OrthographicSize * 2 * camera.Aspect - 0.01f);
        }

        var skin = new BackdropSkin(picture.Sprite!, Resources.Load<Sprite>("park")!);
        picture.GetComponent<Backdrop>()!.Skin = skin;
        Step();
        Assert.Same(skin.Wide, picture.Sprite);
        Host.Size = (720, 1280);
        Step();
        Assert.Same(skin.Upright, picture.Sprite);
    }
}
