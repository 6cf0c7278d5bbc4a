using Nimbril;
using Pellwright;

/// <summary>The player's name, picture and border.</summary>
public interface IProfile : IPopup
{
    void OnShow(Callback? OnClose);
}

/// <content>The player's own page.</content>
public static partial class PanelHelper
{
    public static void OpenUserProfile(Callback? onClose) => GetInstanceOr<IProfile>(onClose)?.OnShow(onClose);
}
