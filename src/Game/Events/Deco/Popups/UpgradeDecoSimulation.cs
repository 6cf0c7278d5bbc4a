/*
 * Swaps the bar of the stages and the upgrade bar by moving them between height 0 and a height out
 * of view. Sliding calls go through Slide and report back at the end, while the "Set" calls go
 * through Place and are done on return. The field _mainShowing keeps track of the stages' bar, so
 * that it isn't moved twice to the same place. Button clicks are passed on to the callbacks that
 * OnSetSelect stored last.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The calls with "Set" in their name act at once; the others slide, and call back when that is done.</summary>
public interface IUpgradeDecoSimulation
{
    /// <summary>What the two buttons of the upgrade bar do.</summary>
    IUpgradeDecoSimulation OnSetSelect(Callback? onUpgrade, Callback? onClose);

    void OnShow(Callback? callback, bool hideMain);

    void OnSetShow(bool hideMain);

    void OnSetHide(bool showMain);

    void OnShowMain(Callback? callback);

    void OnSetShowMain();

    void OnSetHideMain();

    void OnHideMain(Callback? callback);

    void OnHide(Callback? callback);
}

/// <summary>Changes between the two bars at the lower edge: that of the stages, and that of the selected object.</summary>
public sealed class UpgradeDecoSimulation : Component, IUpgradeDecoSimulation
{
    /// <summary>
    /// The upgrade bar is 190 high and stands on its lower edge, so here its top is at -70.
    /// </summary>
    private const float StartY = -260;
    private const float Duration = 0.16f;

    private RectTransform _mainBar = null!;
    private RectTransform _upradeBar = null!;
    private Callback? _onUpgrade;
    private Callback? _onClose;
    /// <summary>
    /// Changes when a slide begins, so it tells where the bar is heading, not where it is.
    /// </summary>
    private bool _mainShowing = true;

    /// <summary>Both stand at height 0 while they are in view.</summary>
    public void Build(RectTransform mainBar, RectTransform upgradeBar)
    {
        (_mainBar, _upradeBar) = (mainBar, upgradeBar);
        // Sets the starting state: stages in view, upgrade bar switched off and below.
        OnSetHide(showMain: true);
    }

    public IUpgradeDecoSimulation OnSetSelect(Callback? onUpgrade, Callback? onClose)
    {
        (_onUpgrade, _onClose) = (onUpgrade, onClose);
        return this;
    }

    public void OnShow(Callback? callback, bool hideMain)
    {
        if (hideMain && _mainShowing)
        {
            // The bars move in turn: the first goes down in 0.16, then this method runs again
            // without hideMain and the other comes up, 0.32 in all.
            OnHideMain(() => OnShow(callback, hideMain: false));
            return;
        }
        // Switched on before the slide, or it would move unseen.
        _upradeBar.gameObject.SetActive(true);
        Slide(_upradeBar, 0, callback);
    }

    public void OnSetShow(bool hideMain)
    {
        _upradeBar.gameObject.SetActive(true);
        Place(_upradeBar, 0);
        if (hideMain)
            OnSetHideMain();
    }

    public void OnSetHide(bool showMain)
    {
        // Out of view it would still take the keys.
        _upradeBar.gameObject.SetActive(false);
        Place(_upradeBar, StartY);
        if (showMain)
            OnSetShowMain();
    }

    public void OnShowMain(Callback? callback) => SlideMain(isShowing: true, callback);

    public void OnHideMain(Callback? callback) => SlideMain(isShowing: false, callback);

    public void OnSetShowMain()
    {
        _mainShowing = true;
        Place(_mainBar, 0);
    }

    public void OnSetHideMain()
    {
        _mainShowing = false;
        Place(_mainBar, StartY);
    }

    public void OnHide(Callback? callback) => Slide(_upradeBar, StartY, () =>
    {
        // Only after the slide, or the bar would vanish at once; and before the callback, which
        // may show it again.
        _upradeBar.gameObject.SetActive(false);
        callback?.Invoke();
    });

    public void ClickButtonUpgrade() => _onUpgrade?.Invoke();

    /// <summary>
    /// The stored callback is read when the upgrade bar is down, and runs once the stages are back.
    /// </summary>
    public void ClickButtonClose() => OnHide(() => OnShowMain(_onClose));

    private void SlideMain(bool isShowing, Callback? callback)
    {
        if (_mainShowing == isShowing)
        {
            // Nothing to move, so the callback runs at once, within this call.
            callback?.Invoke();
            return;
        }
        _mainShowing = isShowing;
        Slide(_mainBar, isShowing ? 0 : StartY, callback);
    }

    private void Slide(RectTransform bar, float y, Callback? callback)
    {
        // Starts from the present height, so a bar caught halfway doesn't jump.
        var way = LerpFloatController.Create(bar.AnchoredPosition.Y, y, Duration, EaseType.QuadOut);
        this.PlayAction(Sequence.Create(AnchoredMove1D.CreateMoveY(bar, way), UserInput.HoldUntil(this, callback)));
    }

    private static void Place(RectTransform bar, float y) => bar.AnchoredPosition = bar.AnchoredPosition with { Y = y };
}
