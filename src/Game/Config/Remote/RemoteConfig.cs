using System;
using System.Linq;
using System.Reflection;
using Engine;

namespace Nimbril;

/// <summary>
/// Every value that can change without a new version of the game. A value is its built-in default until the service has
/// answered; without an answer it is what the service said last. To add one, declare its controller and its property.
/// </summary>
public static partial class RemoteConfig
{
    /// <summary>Seconds to wait for the service when the caller names none.</summary>
    public const float InitTimeout = 3.5f;

    /// <summary>Read at the next start, before any value is there.</summary>
    internal const string ContinueOnMainThreadKey = "fb_comt";

    private static readonly PerGame<BaseController[]> _controllers = new(InitControllers);
    private static readonly PerGame<IRemoteConfigService> _service = new(() => new LocalRemoteConfig());
    private static readonly PerGame<DateTime?> _askedOn = new();
    private static readonly PerGame<bool> _isFetched = new();

    public static IRemoteConfigService Service
    {
        get => _service.Value;
        set => _service.Value = value;
    }

    /// <summary>The service was last asked on another day.</summary>
    public static bool IsOutdated => _askedOn.Value is { } day && day != TimeHelper.Today;

    /// <summary>The values are what the service says now, and not what it said last.</summary>
    public static bool IsFetched => _isFetched.Value;

    /// <summary>The address of a bundle that comes with the game.</summary>
    private static string BuiltInBundle(string name) => $"https://{Configs.BundleHost}/{name}.zip";

    /// <summary>False, too, when there is no such value.</summary>
    internal static bool CanRead(string key, string text)
        => Array.Find(_controllers.Value, controller => controller.Key == key)?.CanRead(text) ?? false;

    private static BaseController[] InitControllers()
        => [.. typeof(RemoteConfig).GetFields(BindingFlags.Static | BindingFlags.NonPublic)
            .Select(field => field.GetValue(null)).OfType<BaseController>()];

    /// <summary>
    /// Asks the service for all values. The callback comes once: when they are there, or with false when that failed or
    /// took too long. Values that come later still count.
    /// </summary>
    /// <param name="continueOnMainThread">Answers are taken at once instead of at the next update.</param>
    public static void Init(bool continueOnMainThread, Callback<bool>? callback, float timeout = 0)
    {
        _askedOn.Value = TimeHelper.Today;
        var game = Game.Current;
        var timeLimit = Manager.Instance.DelayCallReturn(timeout > 0 ? timeout : InitTimeout, () => ActivateCallback(false));
        Service.SetDefaults(_controllers.Value.ToDictionary(controller => controller.Key, controller => controller.DefaultValue));
        Service.Fetch(isFetched => game.Post(() => FetchCallback(isFetched)));

        void FetchCallback(bool isFetched)
        {
            if (isFetched)
                Service.Activate(() => game.Post(() => Answer(true)));
            else
                Answer(false);
        }

        void Answer(bool success)
        {
            Manager.StopDelayCall(ref timeLimit);
            if (continueOnMainThread)
                ActivateCallback(success);
            else
                Manager.Instance.CallOnUpdate(ActivateCallback, success);
        }

        void ActivateCallback(bool success)
        {
            OnFetched(success);
            var caller = callback;
            callback = null;
            caller?.Invoke(success);
        }
    }

    private static void OnFetched(bool isFetched)
    {
        _isFetched.Value = isFetched;
        foreach (var controller in _controllers.Value)
        {
            if (!isFetched || !TryRead(controller))
                controller.OnFetchFailed();
        }
        LocalPrefs.SetBool(ContinueOnMainThreadKey, _fbContinueMainThread.Value);
        ReloadEventConfig();
    }

    /// <summary>False when the service can't tell the value: a text in place of a number must not cost the player all others.</summary>
    private static bool TryRead(BaseController controller)
    {
        try
        {
            controller.OnFetched();
            return true;
        }
        catch (Exception fault)
        {
            Log.Error($"The remote value \"{controller.Key}\" is ignored: {fault.Message}");
            return false;
        }
    }
}
