using Engine;
using Pellwright;

/// <summary>Something with a title that is no popup.</summary>
public class PopupHasTitle : GetComponentHelper
{
    private ISetPopupTitle? _ipopupTitle;

    protected GameObject? _textTitle => GetComponent(ref _ipopupTitle, gameObject)?.TextTitle;
}
