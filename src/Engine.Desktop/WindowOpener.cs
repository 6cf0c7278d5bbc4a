namespace Engine.Desktop;

/// <summary>Opens the window where the player left it, or with plain settings when that fails.</summary>
internal sealed class WindowOpener
{
    private static readonly (int Width, int Height) _smallestSize = (320, 480);

    private readonly string _title;
    private readonly WindowSettings _settings;
    private readonly bool _hasLastStartFailed;

    /// <summary>Not for a script: it counts pixels, and taps the same place on every display.</summary>
    private readonly bool _isHighDensity;

    /// <summary>A script's window, or one whose size was asked for, is for one run only.</summary>
    private readonly bool _isPlayers;

    public WindowOpener(string title, DesktopOptions options, Folders folders)
    {
        (_title, _settings) = (title, new WindowSettings(folders));
        _isPlayers = options is { Size: null, Script: null };
        _hasLastStartFailed = _settings.HasLastStartFailed;
        _isHighDensity = !_hasLastStartFailed && options.Script is null;
        _settings.BeginStart();
        if (_hasLastStartFailed)
            Log.Warning("The last start failed before its first picture: the window opens with plain settings.");
        var (width, height) = options.Size ?? ((int)UiView.Design.X, (int)UiView.Design.Y);
        Place = !_isPlayers ? new WindowPlace(width, height) : (_hasLastStartFailed ? null : _settings.Load()) ?? WindowPlace.First;
    }

    /// <summary>What the first scene is made for. The display may have less room.</summary>
    public WindowPlace Place { get; }

    public SdlWindow Open()
    {
        try
        {
            return Open(Place, _isHighDensity);
        }
        catch (SdlException fault) when (!_hasLastStartFailed)
        {
            Log.Warning($"Trying plain settings: {fault.Message}");
            return Open(new WindowPlace(Place.Width, Place.Height), isHighDensity: false);
        }
    }

    private SdlWindow Open(WindowPlace place, bool isHighDensity)
        => new(_title, place, _smallestSize, isHighDensity, isFitted: _isPlayers);

    /// <summary>Call it once the window shows something.</summary>
    public void EndStart() => _settings.EndStart();

    public void Remember(WindowPlace place)
    {
        if (_isPlayers)
            _settings.Save(place);
    }
}
