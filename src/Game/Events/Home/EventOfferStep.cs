namespace Nimbril;

/// <summary>
/// Offers an event's packs to a player who has begun it, once in each edition. The event's start is all that may come up by itself in its
/// visit, so the offer waits for a later one.
/// </summary>
internal abstract class EventOfferStep<T>(int edition) : MenuStep where T : class, IPopupOffer
{
    public override bool IsDue => Invitation.IsDue<T>(edition);

    public override void Run(Callback done) => Invitation.Offer<T>(edition, ShopLocationType.MainMenu, done);
}
