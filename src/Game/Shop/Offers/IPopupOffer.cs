using Nimbril;
using Pellwright;

/// <summary>Something that is on sale. Each offer has an interface of its own that extends this one.</summary>
public interface IPopupOffer : IPopup
{
    void OnShow(Callback? onClose);
}
