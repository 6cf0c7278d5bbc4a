using Nimbril;
using Pellwright;

/// <summary>Opens a chest and shows what is in it.</summary>
public interface IOpenChest : IPopup
{
    /// <summary>Books its items before it returns, and calls back when they have flown to the counters.</summary>
    void OnOpenChest(int index, Callback? onClose);
}

/// <content>Chests.</content>
public static partial class PanelHelper
{
    public static void OpenChest(int index, Callback? onClose) => GetInstanceOr<IOpenChest>(onClose)?.OnOpenChest(index, onClose);
}
