/*
 * Passes calls about tabs on to the ITabGroupController of the popup, and does nothing if there is
 * none. A derived popup has to supply SetTabButton; UpdateTabButton is optional.
 */
using Engine;
using Pellwright;

/// <summary>A popup with a row of tabs.</summary>
public abstract class BasePopupHasTabs : BasePopup, IPopupHasTab
{
    private ITabGroupController? _itabGroupController;

    private ITabGroupController? Tabs => GetComponent(ref _itabGroupController, gameObject);

    public abstract void SetTabButton(ITabButton itabButton, int index);

    public virtual void UpdateTabButton(ITabButton itabButton, int index) { }

    protected void UpdateTabs(int tabSelected) => Tabs?.UpdateTabs(tabSelected);

    protected void ResetTabs() => Tabs?.ResetTabs();
}

/// <summary>It has a title besides.</summary>
public abstract class BasePopupHasTabTitle : BasePopupHasTabs
{
    private ISetPopupTitle? _ipopupTitle;

    /// <summary>
    /// Reads like a field, but asks ISetPopupTitle each time, and is null without one.
    /// </summary>
    protected GameObject? _textTitle => GetComponent(ref _ipopupTitle, gameObject)?.TextTitle;
}
