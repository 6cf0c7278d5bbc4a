using System;
using Engine;
using Nimbril;
using Pellwright;

/// <content>New features, and the icons beside the map. Where there are no icons, callbacks come at once.</content>
public static partial class PanelHelper
{
    private static ISagaIcon? SagaIcons => GetSagaIcon(parent: null, autoSpaw: false);

    public static void ShowUnlock(UnlockFunctionData unlockData) => GetInstance<IPopupUnlock>()?.OnShowUnlock(unlockData);

    public static ISagaIcon? GetSagaIcon(Transform? parent, bool autoSpaw) => GetInstance<ISagaIcon>(parent, autoSpaw);

    /// <summary>The instance, or when it is missing that component of the icon with the popup type.</summary>
    public static T? GetSagaIcon<T>(T? instance, Type popupType) where T : class
        => instance.OrNull() ?? SagaIcons?.SagaIcon(popupType)?.GetComponent<T>();

    public static void SetActiveSagaIcon(Type type, bool isActive) => SagaIcons?.SetActiveIcon(type, isActive);

    public static void ShowSagaIcons(Transform? parent, Callback? onComplete, bool autoSpawn)
        => ShowSagaIcons2(parent, null, onComplete, autoSpawn);

    public static void ShowSagaIcons2(Transform? parent, Callback? onCreate, Callback? onComplete, bool autoSpawn)
    {
        var animation = GetSagaIcon(parent, autoSpawn)?.GetComponent<IPlayAnimation>();
        onCreate?.Invoke();
        if (animation is null)
            onComplete?.Invoke();
        else
            animation.OnOpen(onComplete);
    }
}
