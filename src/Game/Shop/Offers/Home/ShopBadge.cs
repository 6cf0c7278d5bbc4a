using Engine;

namespace Nimbril;

/// <summary>Marks the shop's tab while it holds a super offer that the player hasn't seen.</summary>
internal sealed class ShopBadge : Component
{
    private GameObject _badge = null!;

    public void Build()
    {
        _badge = gameObject.RectChild("Badge").Image("ui/badge").Sized(108, 42).Anchored(Anchor.TopRight, 4, 16).Hidden();
        _badge.RectChild("Text").Stretched(8, 2, 8, 4).Text(TextID.Text_New_Offer, 28, ColorType.Red);
    }

    protected override void OnFrame() => _badge.SetActive(MainMenu.HasSupperOffer && GamePrefs.NewSuperBundlePack == SuperOffer.Unseen);
}
