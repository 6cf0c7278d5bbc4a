using Nimbril;
using Engine;

namespace Pellwright;

public interface ITabButton : IGetComponent
{
    GameObject? TextButton { get; }

    bool Selected { get; }

    Callback? OnSelectButton { get; set; }

    void SetButtonSprites(Sprite? selected, Sprite? deselected);

    void SetTabContent(GameObject? tabContent);

    void SetSelected();

    void UpdateState(bool hasAnySelected);
}

/// <summary>The row of tabs of a popup.</summary>
public interface ITabGroupController
{
    void UpdateTabs(int tabSelected);

    /// <summary>Back to the first one.</summary>
    void ResetTabs();
}

/// <summary>Dresses its tabs when it is asked to.</summary>
public interface IPopupHasTab
{
    void SetTabButton(ITabButton itabButton, int index);

    void UpdateTabButton(ITabButton itabButton, int index);
}

/// <summary>Called when its page is shown.</summary>
public interface IShowPage
{
    void OnShowPage();
}
