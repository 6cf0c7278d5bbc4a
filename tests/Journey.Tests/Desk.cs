using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

namespace Journey.Tests;

/// <summary>The game as it ships, without a window, and what a person can see and do in front of it.</summary>
internal sealed class Desk : IDisposable
{
    private static readonly TypeCatalog _shipped = new(typeof(Manager).Assembly);

    private readonly HeadlessHost _host = new(FolderAssets.BesideProgram());
    private ulong _starts;

    public Desk(DateTime firstDay, ulong seed)
    {
        _starts = seed;
        _host.WallClockOffset = firstDay - _host.WallClock();
        Game = Start();
    }

    public Engine.Game Game { get; private set; }

    /// <summary>The lines of the log that nobody has read yet.</summary>
    public Queue<LogLine> News { get; } = new();

    /// <summary>How often he has tapped, dragged or pressed a key.</summary>
    public int Taps { get; private set; }

    /// <summary>Seconds that he has sat here.</summary>
    public double Time => _host.RealTime();

    public static BasePopup? FrontPopup => PoolManager.instance._ParentPopup.gameObject.GetComponentsInChildren<BasePopup>()
        .LastOrDefault(static popup => popup.GetComponent<IPopupBehaviour>() is { IsOpened: true }
            && popup is not (IPopupNotice or PanelHome));

    /// <summary>Closes the window, and opens it again after a while.</summary>
    public void Restart(TimeSpan pause)
    {
        Game.Dispose();
        _host.WallClockOffset += pause;
        Game = Start();
    }

    private Engine.Game Start()
    {
        var game = new Engine.Game(_host, _shipped, ++_starts);
        game.Logged += News.Enqueue;
        game.Scenes.Load(Scenes.Loading);
        return game;
    }

    public void Wait(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
            _host.Step(Game, Clock.LongestFrame);
    }

    public void Press(Key key)
    {
        Taps++;
        _host.Input.Press(key);
        Wait();
    }

    public void Tap(Vector3 place) => Drag(place, place);

    public void Drag(Vector3 from, Vector3 to)
    {
        var (start, end) = (Camera.Main!.WorldToScreen(from), Camera.Main.WorldToScreen(to));
        Taps++;
        _host.Input.Down(start);
        Wait();
        for (var step = 1; start != end && step <= 3; step++)
        {
            _host.Input.Move(Vector2.Lerp(start, end, step / 3f));
            Wait();
        }
        _host.Input.Up(end);
        Wait();
    }

    /// <summary>The middle of the first of these that can be seen and used, in a part of the screen or anywhere.</summary>
    public Vector3? Find(GameObject? within, params string[] names)
    {
        IEnumerable<GameObject> roots = within is null ? Game.Scenes.Active.Roots : [within];
        var parts = roots.SelectMany(static root => root.GetComponentsInChildren<Transform>())
            .Where(part => names.Contains(part.Name) && part.Scale.X != 0);
        return parts.OrderBy(part => Array.IndexOf(names, part.Name)).Select(part => GetMiddle(part.gameObject)).FirstOrDefault(IsInView);
    }

    public static Vector3? GetMiddle(GameObject part)
        => part.GetComponent<IScriptTarget>() is { } target ? target.Place
            : !part.ActiveInHierarchy || part.GetComponent<Selectable>() is { IsInteractable: false } ? null
            : part.Rect?.ToWorld(new Vector3(part.Rect.Rect.Center, 0)) ?? part.transform.Position;

    private bool IsInView(Vector3? place)
        => place is { } some && Camera.Main?.WorldToScreen(some) is { X: >= 0, Y: >= 0 } pixel
            && pixel.X < _host.Size.Width && pixel.Y < _host.Size.Height;

    public void Dispose()
    {
        Game.Dispose();
        _host.DeleteFiles();
    }
}
