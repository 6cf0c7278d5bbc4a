using Engine;

namespace Nimbril;

[Template("Entities/Redirecter")]
internal sealed class RedirecterTemplate() : EntityTemplate("board/redirecter");

[Template("Entities/RotateRedirecter")]
internal sealed class RotateRedirecterTemplate() : GroupedTemplate("board/rotate-redirecter")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root, "Arrow", "board/rotate-redirecter-arrow", order: 1);
    }
}

[Template("Entities/ColorChanger")]
internal sealed class ColorChangerTemplate() : EntityTemplate("board/colour-changer");

[Template("Entities/ColorBlocker")]
internal sealed class ColorBlockerTemplate() : EntityTemplate("board/colour-blocker:red");

[Template("Entities/ColorFilter")]
internal sealed class ColorFilterTemplate() : EntityTemplate("board/colour-filter:green");
