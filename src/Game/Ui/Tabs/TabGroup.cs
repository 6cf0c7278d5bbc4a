using System;
using Engine;
using Nimbril;

namespace Pellwright;

public interface ITabGroup
{
    Callback? OnTabChanged { get; set; }

    /// <summary>All tabs are there.</summary>
    void OnInitCompleted();

    void SetTabText(int index, TextID textTabLeft, params object[] value);

    void SetButtonSprites(Sprite? selected, Sprite? deselected);

    /// <summary>Back to the tab that it begins with.</summary>
    void ResetTabs();
}

/// <summary>Sees to it that one of the tabs below it is selected.</summary>
public sealed class TabGroup : Component, ITabGroup
{
    private ITabButton[] _itabButtons = [];

    public bool SelectOnStart { get; set; } = true;

    /// <summary>The tab that it begins with.</summary>
    public int SelectedIndex { get; set; }

    public Callback? OnTabChanged { get; set; }

    /// <summary>Found while their popup is still hidden, too; a tab that is hidden itself, as a template is, doesn't count.</summary>
    private ITabButton[] TabButtons => _itabButtons.Length > 0 ? _itabButtons : _itabButtons = Array.FindAll(
        GetComponentsInChildren<ITabButton>(includeInactive: true), static tab => ((Component)tab).gameObject.ActiveSelf);

    public void OnInitCompleted()
    {
        foreach (var tab in TabButtons)
            tab.OnSelectButton = OnSelectAnyTab;
        SelectDefault();
    }

    public void ResetTabs()
    {
        UpdateItemState(hasAnySelected: false);
        SelectDefault();
    }

    public void SetTabText(int index, TextID textTabLeft, params object[] value)
        => PanelHelper.SetText(Helper.ForceGet(TabButtons, index)?.TextButton, textTabLeft, value);

    public void SetButtonSprites(Sprite? selected, Sprite? deselected)
    {
        foreach (var tab in TabButtons)
            tab.SetButtonSprites(selected, deselected);
    }

    public void OnSelectAnyTab() => UpdateItemState(hasAnySelected: true);

    public void UpdateItemState(bool hasAnySelected)
    {
        foreach (var tab in TabButtons)
            tab.UpdateState(hasAnySelected);
        OnTabChanged?.Invoke();
    }

    private void SelectDefault()
    {
        if (SelectOnStart)
            Helper.ForceGet(TabButtons, SelectedIndex)?.SetSelected();
    }
}
