using Pellwright;

/// <summary>A page of the main menu: a popup that comes and goes without a sound.</summary>
public abstract class BasePageMainMenu : BasePopup, IShowPage
{
    private ITabGroupController? _itabGroupController;

    public override bool CanPlaySound => false;

    protected override bool IsPlayOpenSound => false;

    public virtual void OnShowPage() => PlayOpenPopupSound();

    public virtual void UpdateTabButton(ITabButton tabButton, int index) { }

    protected void ResetTabs() => GetComponent(ref _itabGroupController, gameObject)?.ResetTabs();
}
