using System;
using Engine;

namespace Nimbril;

/// <summary>Tabs stand from left to right in their order.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MenuPageAttribute(MainPanelID id, int order) : OrderedAttribute(order)
{
    public MainPanelID ID { get; } = id;
}

/// <summary>A tab of the home screen and the page that it opens. It is found by its <see cref="MenuPageAttribute"/>.</summary>
public abstract class MenuPage
{
    /// <summary>What the top bar covers of a page.</summary>
    public const float TopMargin = 104;

    /// <summary>What the tabs cover of a page.</summary>
    public const float BottomMargin = 140;

    /// <summary>The path of the tab's drawing.</summary>
    public abstract string Icon { get; }

    public abstract TextID Title { get; }

    /// <summary>
    /// Fills the page, which is as large as the screen, when it is first opened. Components in it hear of the switches as
    /// <see cref="IInitPage"/>, <see cref="Pellwright.IShowPage"/> and <see cref="IHidePage"/>.
    /// </summary>
    public virtual void Build(GameObject page) { }

    /// <summary>For a badge, or an <see cref="IButtonMainMenu"/>.</summary>
    public virtual void BuildTab(GameObject tab) { }

    /// <summary>False keeps the present page: for a tab that shows a notice or a popup instead.</summary>
    public virtual bool CanOpen => true;

    /// <summary>It was asked for, and can't open.</summary>
    public virtual void ShowInstead() { }

    /// <summary>The player turns to it by its tab or a swipe, and is not led there.</summary>
    public virtual void OnTabPressed() { }

    /// <summary>The tab was pressed while its page is in front.</summary>
    public virtual void OnPressedAgain() { }

    public virtual void OnEnterKey() { }
}

public interface IInitPage
{
    /// <summary>Once, before the page is first shown.</summary>
    void OnInit();
}

public interface IHidePage
{
    void OnHidePage();
}
