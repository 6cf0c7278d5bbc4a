using Nimbril;

/// <summary>An icon beside the map that opens an offer.</summary>
public abstract class BaseIconOffer : BaseIconSaga
{
    protected internal static void ShowOffer<T>() where T : class, IPopupOffer
    {
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        PanelHelper.GetInstance<T>()?.OnShow(null);
    }
}

/// <summary>The same for an offer that ends.</summary>
public abstract class BaseIconOfferCountdown : BaseIconSagaHasCountdown
{
    protected static void ShowOffer<T>() where T : class, IPopupOffer => BaseIconOffer.ShowOffer<T>();
}
