using Engine;

namespace Nimbril;

public interface IItemDiscount
{
    void SetDiscount(int percent);
}

/// <summary>The badge that tells how much is saved, or how much more one gets.</summary>
public sealed class SetItemDiscount : Component, IItemDiscount
{
    private int _percent;

    public GameObject DiscountObject { get; set; } = null!;

    public GameObject TextDiscount { get; set; } = null!;

    public float FontSize { get; set; } = 75;

    /// <summary>For three digits.</summary>
    public float FontSize2 { get; set; } = 65;

    public void SetDiscount(int percent)
    {
        _percent = percent;
        DiscountObject.SetActive(percent > 0);
        Write();
    }

    /// <summary>The language may have changed while it was hidden.</summary>
    protected override void OnEnabled() => Write();

    private void Write()
    {
        if (_percent > 99)
            PanelHelper.SetText(TextDiscount, Format(FontSize2, _percent, TextID.Text_Sale_More));
        else if (_percent > 0)
            PanelHelper.SetText(TextDiscount, Format(FontSize, _percent, TextID.Text_Sale_Off));
    }

    internal static string Format(float fontSize, int percent, TextID word)
        => PanelHelper.ToDiscount(percent, $"<size={fontSize}>{{0}}%</size>\n") + TextManager.GetText(word);
}
