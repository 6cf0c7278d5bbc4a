using Engine;

namespace Nimbril;

/// <summary>Covers the screen with a turning sign while assets are fetched. There is at most one.</summary>
[Template(TemplatePath)]
public sealed class AssetLoading : Component, IBuildsItself
{
    private const string TemplatePath = "Popups/AssetLoading";

    private static readonly PerGame<GameObject?> _instance = new();

    public static bool Active => _instance.Value.Exists();

    /// <summary>Nothing shows in a scene without a canvas.</summary>
    public static void Show()
    {
        if (!Active && Context.TopCanvas is { } canvas)
            _instance.Value = Resources.Find<GameObject>(TemplatePath)?.Copy(canvas.transform);
    }

    public static void Hide() => _instance.Value.OrNull()?.Destroy();

    public void Build() => gameObject.Stretched().Shade()
        .RectChild("Icon").Image("ui/spinner").Sized(120, 120).With<Spinner>(static spinner => spinner.Speed = 360);
}
