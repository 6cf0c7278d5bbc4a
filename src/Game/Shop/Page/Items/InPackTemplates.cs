/*
 * Registers one view for each of four kinds of reward, all built as the same reward item.
 * SetLiveInPack requests them by the name of the reward's type.
 */
using Engine;

namespace Nimbril;

/// <summary>The view that a <see cref="SetLiveInPack"/> takes for a kind of reward.</summary>
internal abstract class InPackTemplate : Template
{
    public override bool IsInterface => true;

    public override void Build(GameObject root) => root.RewardItem(ShopBuilding.ItemSize);
}

[Template("Parts/Live/InPack")]
internal sealed class LiveInPackTemplate : InPackTemplate;

/// <summary>
/// The middle of the path is the name of the ItemType that SetLiveInPack passes on, so the two must
/// agree.
/// </summary>
[Template("Parts/UnlimitedLive/InPack")]
internal sealed class UnlimitedLiveInPackTemplate : InPackTemplate;

[Template("Parts/Ticket/InPack")]
internal sealed class TicketInPackTemplate : InPackTemplate;

[Template("Parts/BrainOutTicket/InPack")]
internal sealed class BrainOutTicketInPackTemplate : InPackTemplate;
