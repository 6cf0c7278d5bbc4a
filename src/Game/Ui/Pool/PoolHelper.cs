using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Finds popups, and other things that the pool keeps, by the interface that they serve. Without
/// <c>autoSpawn</c> only those that were made already.
/// </summary>
public static class PoolHelper
{
    public static T? GetInstance<T>(bool autoSpawn = true) where T : class => Get<T>(PoolManager.For(autoSpawn)?.GetPopup<T>(autoSpawn));

    public static T? GetInstance<T>(Transform? parent, bool autoSpawn = true) where T : class
        => Get<T>(PoolManager.For(autoSpawn)?.GetInstance<T>(parent, autoSpawn));

    public static T? GetInstance<T>(GameObject? template, Transform? parent, bool autoSpawn = true) where T : class
        => Get<T>(PoolManager.For(autoSpawn)?.GetInstance<T>(template, parent, autoSpawn));

    public static T? GetFreeObject<T>(Transform? parent) where T : class => Get<T>(PoolManager.instance.GetFreeObject<T>(parent));

    /// <summary>Placed by the scene; never made.</summary>
    public static T? GetInstanceInScene<T>() where T : class => Get<T>(PoolManager.For(autoSpawn: false)?.GetInstanceInScene<T>());

    public static IPopupBehaviour? GetPopup<T>(bool autoSpawn = true) where T : class
        => Get<IPopupBehaviour>(PoolManager.For(autoSpawn)?.GetPopup<T>(autoSpawn));

    public static IPopupBehaviour? GetPopup<T>(Transform? parent, bool autoSpawn = true) where T : class
        => Get<IPopupBehaviour>(PoolManager.For(autoSpawn)?.GetInstance<T>(parent, autoSpawn));

    public static IPopupBehaviour? GetPopup<T>(GameObject? template, bool autoSpawn = true) where T : class
        => Get<IPopupBehaviour>(PoolManager.For(autoSpawn)?.GetPopup<T>(template, autoSpawn));

    public static IPopupBehaviour? GetPopupInScene<T>() where T : class
        => Get<IPopupBehaviour>(PoolManager.For(autoSpawn: false)?.GetInstanceInScene<T>());

    public static void OpenPopup<T>(Callback? onClosePopup = null) where T : class => Open(GetPopup<T>(), onClosePopup);

    public static void OpenPopup<T>(GameObject? template, Callback? onClosePopup) where T : class
        => Open(GetPopup<T>(template), onClosePopup);

    public static void OpenPopupInScene<T>(Callback? onClosePopup = null) where T : class
    {
        var popup = GetPopupInScene<T>();
        if (popup is null)
            Log.Warning($"This scene has no popup for {typeof(T).Name}.");
        Open(popup, onClosePopup);
    }

    /// <summary>Calls back at once when there is no popup.</summary>
    private static void Open(IPopupBehaviour? popup, Callback? onClosePopup)
    {
        if (popup is not null)
            popup.OpenPopup(onClosePopup, canClose: true);
        else
            onClosePopup?.Invoke();
    }

    /// <summary>
    /// Calls back when it is gone, or at once when it isn't open. A close callback given when it was opened takes precedence.
    /// </summary>
    public static void ClosePopup<T>(Callback? onComplete = null) where T : class => Close(GetPopup<T>(autoSpawn: false), onComplete);

    public static void ClosePopup<T>(GameObject? template, Callback? onComplete) where T : class
        => Close(GetPopup<T>(template, autoSpawn: false), onComplete);

    public static void ClosePopupInScene<T>(Callback? onComplete = null) where T : class => Close(GetPopupInScene<T>(), onComplete);

    private static void Close(IPopupBehaviour? popup, Callback? onComplete)
    {
        if (popup is not { IsOpened: true })
        {
            onComplete?.Invoke();
            return;
        }
        popup.OnClose ??= onComplete;
        popup.ClosePopup(playAnimation: true);
    }

    /// <summary>Only the motion; calls back at once when the object has none.</summary>
    public static void StartOpenPopup(GameObject? gameObject, Callback? onOpenComplete)
    {
        if (Helper.GetComponent<IPlayAnimationOpen>(gameObject) is { } animation)
            animation.OnOpen(onOpenComplete);
        else
            onOpenComplete?.Invoke();
    }

    /// <summary>Only the motion; calls back at once when the object has none.</summary>
    public static void StartClosePopup(GameObject? gameObject, Callback? onCloseComplete)
    {
        if (Helper.GetComponent<IPlayAnimationClose>(gameObject) is { } animation)
            animation.OnClose(onCloseComplete);
        else
            onCloseComplete?.Invoke();
    }

    private static T? Get<T>(IPool? item) where T : class => item.OrNull()?.GetComponent<T>();
}
