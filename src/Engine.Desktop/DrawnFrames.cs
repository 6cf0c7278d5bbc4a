using System;

namespace Engine.Desktop;

/// <summary>Decides which frames are drawn; in the others the window keeps its picture. Make it once the first scene is there.</summary>
internal sealed class DrawnFrames(Game game, Func<double> now, bool isFast)
{
    private const double ShortestTime = 1 / 60.0;

    /// <summary>Drawing is most of what a fast script costs, so only a sample is drawn.</summary>
    private const int FastFramesPerPicture = 30;

    /// <summary>To end a scene, to build the next one and to begin it takes frames of their own.</summary>
    private const int FramesToBegin = 2;

    private readonly Scene _first = game.Scenes.Active;
    private Scene? _shown;
    private double _shownTime;
    private int _sceneFrames;
    private bool _isBetweenPictures;

    /// <summary>Of this frame.</summary>
    public Scene Scene { get; private set; } = game.Scenes.Active;

    /// <summary>The window shows something.</summary>
    public bool HasShown => _shown is not null;

    /// <summary>Loading is a chain of answers that each take a frame, so in the first scene these don't wait for the display.</summary>
    public bool IsInHaste => game.Scenes.Active == _first && game.HasPostedCalls;

    /// <summary>This frame is not drawn, or ends with a scene that it doesn't show.</summary>
    public bool IsSkipped => _isBetweenPictures
        || (HasShown && (_sceneFrames < FramesToBegin || game.Scenes.IsSwitchDue || game.Scenes.Active != Scene));

    public void BeginFrame()
    {
        _sceneFrames = Scene == game.Scenes.Active ? _sceneFrames + 1 : 0;
        Scene = game.Scenes.Active;
        _isBetweenPictures = _shown == Scene
            && (isFast ? Clock.FrameCount % FastFramesPerPicture != 0 : IsInHaste && now() < _shownTime + ShortestTime);
    }

    /// <summary>The window shows this frame. True for the first of a scene.</summary>
    public bool Show()
    {
        var isNew = _shown != Scene;
        (_shown, _shownTime) = (Scene, now());
        return isNew;
    }
}
