using Engine;

namespace Nimbril;

internal abstract class TrayTemplate(string drawing) : EntityTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        root.AddComponent<SortingGroup>();
        base.Build(root.Child("Tray"));
    }
}

/// <summary>Fills its quarter of the tray.</summary>
internal abstract class TrayItemTemplate(string drawing) : EntityTemplate(drawing)
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        root.GetChild("Body")!.Scaled(1.5f);
    }
}

[Template("Entities/BallTray")]
internal sealed class BallTrayTemplate() : TrayTemplate("objects/ball-tray");

[Template("Entities/Ball")]
internal sealed class BallTemplate() : TrayItemTemplate("objects/ball:red");

[Template("Entities/TireTray")]
internal sealed class TireTrayTemplate() : TrayTemplate("objects/tire-tray");

[Template("Entities/Tire")]
internal sealed class TireTemplate() : TrayItemTemplate("objects/tire");
