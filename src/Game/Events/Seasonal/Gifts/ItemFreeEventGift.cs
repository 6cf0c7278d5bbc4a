using Engine;

namespace Nimbril;

/// <summary>Says on its text that a gift costs nothing.</summary>
public sealed class ItemFreeEventGift : Component
{
    protected override void OnEnabled() => Pellwright.Helper.SetText(gameObject, TextID.Text_Button_Free_Coin);
}
