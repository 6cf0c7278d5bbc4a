using Engine;

namespace Nimbril;

[Template("Entities/LockerSpawner")]
internal sealed class LockerSpawnerTemplate() : EntityTemplate("board/locker-spawner");

[Template("Entities/Locker2Spawner")]
internal sealed class Locker2SpawnerTemplate() : EntityTemplate("board/clamp-spawner");

[Template("Entities/SleeperSpawner")]
internal sealed class SleeperSpawnerTemplate() : EntityTemplate("board/sleeper-spawner");

[Template("Entities/IceSpawner")]
internal sealed class IceSpawnerTemplate() : EntityTemplate("board/ice-spawner");
