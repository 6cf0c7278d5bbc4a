using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Builds the row of tabs for the popup on its object, and lets the popup dress them.</summary>
public sealed class TabGroupController : GetComponentHelper, ITabGroupController
{
    private readonly List<ITabButton> _tabButtons = [];
    private ITabGroup? _itabGroup;
    private IPopupHasTab? _ipopupHasTab;
    private bool _initted;

    /// <summary>Carries the <see cref="ITabGroup"/>; new tabs are made below it.</summary>
    public GameObject TabGroup { get; set; } = null!;

    public GameObject? TabButtonPrefab { get; set; }

    /// <summary>The page of each tab.</summary>
    public GameObject[] TabContents { get; set; } = [];

    /// <summary>Tabs that are placed already, instead of copies of the template.</summary>
    public GameObject[] TabObjects { get; set; } = [];

    /// <summary>Unless it is set: as many as there are pages, or else placed tabs.</summary>
    public int TabCount
    {
        get => field > 0 ? field : TabContents.Length > 0 ? TabContents.Length : TabObjects.Length;
        set;
    }

    private ITabGroup Group => GetComponent(ref _itabGroup, TabGroup)!;

    private IPopupHasTab? Popup => GetComponent(ref _ipopupHasTab, gameObject);

    protected override void OnCreated() => InitTabs();

    public void InitTabs()
    {
        if (_initted)
            return;
        _initted = true;
        for (var index = 0; index < TabCount; index++)
        {
            var tabObject = TabObjects.Length > 0 ? TabObjects[index] : CreateTab(index);
            var tab = tabObject.GetComponent<ITabButton>()!;
            if (index < TabContents.Length)
                tab.SetTabContent(TabContents[index]);
            _tabButtons.Add(tab);
            Popup?.SetTabButton(tab, index);
        }
        Group.OnInitCompleted();
        Group.OnTabChanged = UpdateTabs;
    }

    public void UpdateTabs() => UpdateTabs(-1);

    /// <param name="tabSelected">-1 leaves the selection as it is.</param>
    public void UpdateTabs(int tabSelected)
    {
        InitTabs();
        for (var index = 0; index < _tabButtons.Count; index++)
        {
            if (index == tabSelected)
                _tabButtons[index].SetSelected();
            Popup?.UpdateTabButton(_tabButtons[index], index);
        }
    }

    public void ResetTabs()
    {
        InitTabs();
        Group.ResetTabs();
    }

    public ITabButton? GetTab(int index)
    {
        InitTabs();
        return ForceGet(_tabButtons, index);
    }

    private GameObject CreateTab(int index)
    {
        var tab = TabButtonPrefab!.Copy(TabGroup.transform);
        tab.Name = $"Tab{index}";
        tab.SetActive(true);
        return tab;
    }
}
