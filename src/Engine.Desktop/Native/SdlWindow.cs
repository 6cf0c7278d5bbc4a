using System;
using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// The window with its OpenGL 3.3 context, which is current on the thread that made it. It stays hidden until
/// <see cref="Show"/>.
/// </summary>
public sealed unsafe partial class SdlWindow : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly GCHandle _self;
    private WindowPlace _place;
    private Rect? _textArea;
    private bool _hasRefused;

    /// <param name="isFitted">To the display that it opens on.</param>
    public SdlWindow(string title, WindowPlace place, (int Width, int Height) smallest, bool isHighDensity = true, bool isFitted = false)
    {
        (_place, _self) = (place, GCHandle.Alloc(this));
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // On a Mac the window would otherwise open behind the Terminal, in which the Finder starts the program.
        SDL_SetHint(SDL_HINT_MAC_BACKGROUND_APP, "0"u8);
        // A click that brings the window to the front also presses what is there.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // The text fields show what an input method composes. Some systems show it nowhere else.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // Whoever plays moves the mouse. Otherwise the display may go dark and lock.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Otherwise KDE switches off its effects on the whole screen while the game runs.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"u8);
        Sdl.Check(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        try
        {
            SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
            SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
            SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
            var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
            if (isHighDensity)
                flags |= SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
            if (isFitted)
                _place = place = FitToDisplay(place);
            _window = SDL_CreateWindow(title, place.Width, place.Height, flags);
            if (_window is not null)
                _context = SDL_GL_CreateContext(_window);
            // Without a driver Windows gives a context of OpenGL 1.1 and calls it done.
            if (_context is null || GetProcAddress("glGenVertexArrays") == 0)
                throw new SdlException("The game needs OpenGL 3.3. Please install or update the driver of the graphics card.");
            Sdl.Check(SDL_SetWindowMinimumSize(_window, smallest.Width, smallest.Height));
            // Not every system lets a program choose its place.
            if (place is { X: { } x, Y: { } y })
                SDL_SetWindowPosition(_window, x, y);
            if (place.IsMaximized)
                SDL_MaximizeWindow(_window);
            if (place.IsFullScreen)
                Sdl.Check(SDL_SetWindowFullscreen(_window, true));
            SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    private static void SetAttribute(SDL_GLAttr attribute, int value)
        => Sdl.Check(SDL_GL_SetAttribute(attribute, value), attribute.ToString());

    /// <summary>
    /// Where it was last time, if it still fits there, and otherwise where there is room for its frame too. Without a display of its own
    /// it stays as it is.
    /// </summary>
    private static WindowPlace FitToDisplay(WindowPlace place)
    {
        var display = FindDisplay(place);
        SDL_Rect area;
        if (SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" || !SDL_GetDisplayUsableBounds(display, &area))
            return place;
        var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        return place.FitInto(new Rectangle(area.x, area.y, area.w, area.h), scale);
    }

    private static SDL_DisplayID FindDisplay(WindowPlace place)
    {
        var last = new SDL_Rect { x = place.X ?? 0, y = place.Y ?? 0, w = place.Width, h = place.Height };
        return place.X is null ? SDL_GetPrimaryDisplay() : SDL_GetDisplayForRect(&last);
    }

    public void Resize(int width, int height) => Sdl.Check(SDL_SetWindowSize(_window, width, height));

    public void Show() => Sdl.Check(SDL_ShowWindow(_window));

    /// <summary>Where there are no keys, the system shows some meanwhile, and tries to leave that area free.</summary>
    /// <param name="area">In pixels from the lower left corner; null ends it.</param>
    public void TakeText(Rect? area)
    {
        if (area == _textArea)
            return;
        _textArea = area;
        if (area is not { } field)
        {
            SDL_StopTextInput(_window);
            return;
        }
        var (corner, size) = (new Vector2(field.XMin, PixelSize.Height - field.YMax) / PixelDensity, field.Size / PixelDensity);
        var place = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)size.X, h = (int)size.Y };
        SDL_SetTextInputArea(_window, &place, 0);
        SDL_StartTextInput(_window);
    }

    /// <summary>
    /// The input method forgets what it composes. SDL_ClearComposition doesn't reach it on X11, and to stop before it has answered there
    /// would cost the next text its first letter.
    /// </summary>
    public void RestartText()
    {
        SDL_StopTextInput(_window);
        SDL_StartTextInput(_window);
    }

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            Sdl.Check(SDL_GetWindowSizeInPixels(_window, &width, &height));
            return (width, height);
        }
    }

    /// <summary>How many pixels a unit of the desktop has.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(_window) is > 0 and var density ? density : 1;

    /// <summary>Pictures a second of the display; 60 when it doesn't tell.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            return mode is not null && mode->refresh_rate >= 24 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>The place to open it again. While it fills the screen or is minimized, that is where it was before.</summary>
    public WindowPlace Place
    {
        get
        {
            var flags = SDL_GetWindowFlags(_window);
            if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) || flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
                return _place with { IsFullScreen = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) };
            int x, y, width, height;
            Sdl.Check(SDL_GetWindowPosition(_window, &x, &y));
            if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            {
                // It may have been dragged to another display, and fill that.
                var place = FindDisplay(_place) == SDL_GetDisplayForWindow(_window) ? _place : _place with { X = x, Y = y };
                return place with { IsMaximized = true, IsFullScreen = false };
            }
            Sdl.Check(SDL_GetWindowSize(_window, &width, &height));
            return new WindowPlace(width, height, x, y);
        }
    }

    public void ToggleFullScreen()
    {
        _place = Place;
        Sdl.Check(SDL_SetWindowFullscreen(_window, !_place.IsFullScreen));
    }

    public void SetIcon(SKBitmap picture)
    {
        using var pixels = new SKBitmap(picture.Info.WithAlphaType(SKAlphaType.Unpremul));
        picture.PeekPixels().ReadPixels(pixels.PeekPixels());
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
            pixels.GetPixels(), pixels.RowBytes);
        Sdl.Check(surface is not null, nameof(SDL_CreateSurfaceFrom));
        // Some systems take the icon from the installed program only.
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public static nint GetProcAddress(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>Lets <see cref="Swap"/> wait for the display, where the driver can.</summary>
    public void Synchronise(bool isWanted) => SDL_GL_SetSwapInterval(isWanted ? 1 : 0);

    /// <summary>Puts what was drawn on the screen.</summary>
    public void Swap()
    {
        if (SDL_GL_SwapWindow(_window) || _hasRefused)
            return;
        // Once is enough: there may be sixty a second.
        _hasRefused = true;
        Log.Warning($"A picture was refused: {SDL_GetError()}");
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        if (_context is not null)
            SDL_GL_DestroyContext(_context);
        if (_window is not null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        _self.Free();
    }
}
