using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Keeps a canvas in front of the main camera and fits its design of 720 x 1280 into the window. In a taller window the
/// canvas grows with it, so that what is anchored at the ends stays there. What a wider one has at the sides belongs to
/// the scene; a <see cref="WindowCover"/> reaches there too.
/// </summary>
public sealed class CanvasScaler : Component
{
    private static readonly PerGame<Followers> _followers = new(() => new Followers());

    /// <summary>A pixel of the design in the world, where it stands for a 100th of a unit unless the camera shows things larger.</summary>
    public static float PixelSize => UiView.Current.PixelSize;

    protected internal override void OnEnabled()
    {
        _followers.Value.Scalers.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => _followers.Value.Scalers.Remove(this);

    internal static void Add(DesignCamera camera) => _followers.Value.Cameras.Add(camera);

    internal static void Remove(DesignCamera camera) => _followers.Value.Cameras.Remove(camera);

    internal static void Add(WindowCover cover) => _followers.Value.Covers.Add(cover);

    internal static void Remove(WindowCover cover) => _followers.Value.Covers.Remove(cover);

    internal static void Add(WideFrame frame) => _followers.Value.Frames.Add(frame);

    internal static void Remove(WideFrame frame) => _followers.Value.Frames.Remove(frame);

    internal static void Add(WideArea area) => _followers.Value.Areas.Add(area);

    internal static void Remove(WideArea area) => _followers.Value.Areas.Remove(area);

    /// <summary>What a wide window is to show.</summary>
    internal static Rect? WideArea => _followers.Value.Areas is [.., var last] ? last.Area : null;

    /// <summary>
    /// The cameras follow the window, the canvases the cameras, and who covers the window the canvases. What has a place for
    /// wide windows and another for upright ones takes the one that suits.
    /// </summary>
    internal static void FitAll()
    {
        var all = _followers.Value;
        foreach (var camera in all.Cameras)
            camera.Fit();
        foreach (var scaler in all.Scalers)
            scaler.Fit();
        foreach (var frame in all.Frames)
            frame.Fit();
        if (all.IsWide != Screen.IsWide)
        {
            all.IsWide = Screen.IsWide;
            foreach (var scaler in all.Scalers)
                scaler.PlaceParts();
        }
        foreach (var cover in all.Covers)
            cover.Fit();
    }

    /// <summary>Hidden ones too: somebody may ask where they are, or show them.</summary>
    private void PlaceParts()
    {
        foreach (var part in GetComponentsInChildren<Placement>(includeInactive: true))
            part.Apply();
    }

    private void Fit()
    {
        if (gameObject.Rect is not { } rect)
            return;
        var view = UiView.Current;
        var scale = view.PixelSize;
        var above = rect.Parent?.Scale ?? Vector3.One;
        rect.Pivot = new Vector2(0.5f);
        rect.Place(new Vector2(0.5f), new Vector2(UiView.Design.X, view.Size.Y / scale), rect.AnchoredPosition);
        rect.LocalScale = new Vector3(above.X == 0 ? scale : scale / above.X, above.Y == 0 ? scale : scale / above.Y, 1);
        rect.Position = new Vector3(view.Center, rect.Position.Z);
    }

    private sealed class Followers
    {
        public List<DesignCamera> Cameras { get; } = [];

        public List<CanvasScaler> Scalers { get; } = [];

        public List<WindowCover> Covers { get; } = [];

        public List<WideFrame> Frames { get; } = [];

        public List<WideArea> Areas { get; } = [];

        public bool IsWide { get; set; } = Screen.IsWide;
    }
}
