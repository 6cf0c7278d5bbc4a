using Engine;

namespace Nimbril;

[Template("Entities/Locker")]
internal sealed class LockerTemplate() : EntityTemplate("objects/locker-1");

[Template("Entities/Locker2")]
internal sealed class Locker2Template() : EntityTemplate("objects/clamp");

[Template("Entities/Sleeper")]
internal sealed class SleeperTemplate() : EntityTemplate("objects/sleeper")
{
    public override void Build(GameObject root) => base.Build(root.Child("All"));
}

[Template("Entities/Ice")]
internal sealed class IceTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        root.AddComponent<SortingGroup>();
        AddSprite(root, "Thin", "objects/ice-1");
        AddSprite(root, "Thick", "objects/ice-2");
    }
}
