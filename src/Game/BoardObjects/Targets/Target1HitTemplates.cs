using Engine;

namespace Nimbril;

[Template("Entities/Box")]
internal sealed class BoxTemplate() : EntityTemplate("objects/box");

[Template("Entities/Garbage")]
internal sealed class GarbageTemplate() : EntityTemplate("objects/garbage");

[Template("Entities/PhoneBox")]
internal sealed class PhoneBoxTemplate() : EntityTemplate("objects/phone-box");

[Template("Entities/Tree")]
internal sealed class TreeTemplate() : EntityTemplate("objects/tree");

[Template("Entities/AtomicBarrel")]
internal sealed class AtomicBarrelTemplate() : EntityTemplate("objects/atomic-barrel");

[Template("Entities/Mailbox")]
internal sealed class MailboxTemplate() : EntityTemplate("objects/mailbox");

[Template("Entities/WateringCan")]
internal sealed class WateringCanTemplate() : EntityTemplate("objects/watering-can");

[Template("Entities/GasBarrel")]
internal sealed class GasBarrelTemplate() : EntityTemplate("objects/gas-barrel");

[Template("Entities/TrashCan")]
internal sealed class TrashCanTemplate() : EntityTemplate("objects/trash-can:red");
