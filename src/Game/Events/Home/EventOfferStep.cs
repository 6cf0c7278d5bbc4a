namespace Nimbril;

/// <summary>
/// Who has begun to play in an event is offered its packs, once in each edition. The beginning takes the room of its visit, so the offer
/// comes at the next one that has some.
/// </summary>
internal abstract class EventOfferStep<T>(int edition) : MenuStep where T : class, IPopupOffer
{
    public override bool IsDue => Invitation.IsDue<T>(edition);

    public override void Run(Callback done)
    {
        Invitation.Note<T>(edition);
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        PanelHelper.GetInstanceOr<T>(done)?.OnShow(done);
    }
}
