using Engine;

namespace Nimbril;

public interface IItemTitle
{
    void SetTitle(string title);

    void SetTitle(TextID title);
}

public sealed class SetItemTitle : Component, IItemTitle
{
    public GameObject? TextItemTitle { get; set; }

    public void SetTitle(string title) => PanelHelper.SetText(TextItemTitle, title);

    public void SetTitle(TextID title) => PanelHelper.SetText(TextItemTitle, title);
}

/// <summary>Says that its pack is sold once only, if it is.</summary>
public sealed class ItemOneTimeOffer : Component
{
    public GameObject TextUnique { get; set; } = null!;

    protected override void OnStarted() => PanelHelper.SetText(TextUnique, TextID.Text_Coin_OneTime);

    /// <summary>The last two are sold again and again.</summary>
    public void SetProduct(TypeIAP product) => TextUnique.GetParent().SetActive(!Configs.twoPackTypeIAPs.Contains(product));
}
