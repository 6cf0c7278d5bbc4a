using System;
using Engine;
using Nimbril;

namespace Pellwright;

public interface IPopupTitle : IPool
{
    GameObject TextTitle { get; }

    GameObject BoardTitle { get; }
}

/// <summary>The ribbon for whoever has only a place for one; each gets a copy of their own.</summary>
[PoolTemplate(typeof(IPopupTitle), "Parts/PopupTitle", IsMultiple = true)]
public sealed class PopupTitle : Component, IPopupTitle, IBuildsItself, IExhibit
{
    public Type PoolType => typeof(IPopupTitle);

    public GameObject TextTitle { get; private set; } = null!;

    public GameObject BoardTitle => gameObject;

    public void Build() => TextTitle = gameObject.Sized(472, 100).RibbonLabel();

    public void Exhibit() => PanelHelper.SetText(TextTitle, TextID.Title_Settings);
}
