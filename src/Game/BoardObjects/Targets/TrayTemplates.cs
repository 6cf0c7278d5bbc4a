using Engine;

namespace Nimbril;

internal abstract class TrayTemplate(string drawing) : EntityTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        root.AddComponent<SortingGroup>();
        var tray = root.Child("Tray");
        base.Build(tray);
    }
}

[Template("Entities/BallTray")]
internal sealed class BallTrayTemplate() : TrayTemplate("objects/ball-tray");

[Template("Entities/Ball")]
internal sealed class BallTemplate() : EntityTemplate("objects/ball:red");

[Template("Entities/TireTray")]
internal sealed class TireTrayTemplate() : TrayTemplate("objects/tire-tray");

[Template("Entities/Tire")]
internal sealed class TireTemplate() : EntityTemplate("objects/tire");
