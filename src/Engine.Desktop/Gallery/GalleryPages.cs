using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Engine.Desktop;

/// <summary>The gallery's lists and, one tap further, a single template or drawing. Escape goes back to the list.</summary>
internal sealed class GalleryPages : Component
{
    private static readonly Color _ink = new(0.1f, 0.2f, 0.35f);
    private static readonly Color _paper = new(1, 1, 1, 0.85f);
    private static readonly Color _shade = new(0.62f, 0.75f, 0.85f);

    private Action _openList = null!;
    private GameObject? _page;
    private GameObject? _exhibit;

    protected override void OnStarted()
    {
        _openList = ListTemplates;
        if (GalleryScene.Template is { } path)
            ShowTemplate(path);
        else
            _openList();
    }

    protected override void OnFrame()
    {
        if (_exhibit is not null && Input.IsPressed(Key.Escape))
            _openList();
    }

    private GameObject OpenPage()
    {
        _page?.Destroy();
        _exhibit?.Destroy();
        _exhibit = null;
        return _page = gameObject.RectChild("Page").Stretched();
    }

    private void ListTemplates()
        => OpenList(ListTemplates, content => AddRows(content, Game.Current.Types.Templates, ShowTemplate));

    private void ListSounds() => OpenList(ListSounds, content => AddRows(content, AudioClip.Names, Play));

    private void ListDrawings() => OpenList(ListDrawings, content =>
    {
        content.Grid(164, 164, 8);
        foreach (var name in Game.Current.Host.Sprites.Names.Order(StringComparer.Ordinal))
        {
            var cell = content.RectChild(name).Image(_shade).Button(() => ShowDrawing(name));
            AddDrawing(cell, name, new Vector2(150, 120)).Anchored(Anchor.Center, 0, 14);
            cell.RectChild("Name").Sized(156, 30).Anchored(Anchor.Bottom).Text(name[(name.LastIndexOf('/') + 1)..], 18, _ink)
                .GetComponent<UiText>()!.AutoSize = true;
        }
    });

    private void OpenList(Action self, Action<GameObject> build)
    {
        _openList = self;
        var list = OpenPage();
        var tabs = list.RectChild("Tabs").Sized(704, 64).Anchored(Anchor.Top, 0, -8).Row(8);
        AddButton(tabs, "Templates", 220, ListTemplates);
        AddButton(tabs, "Drawings", 220, ListDrawings);
        AddButton(tabs, "Sounds", 220, ListSounds);
        list.RectChild("List").Stretched(8, 80, 8, 8).Scroll(build);
    }

    private static void AddRows(GameObject content, IEnumerable<string> names, Action<string> open)
    {
        content.Column(6);
        foreach (var name in names.Order(StringComparer.Ordinal))
            AddButton(content, name, 700, () => open(name));
    }

    private static void AddButton(GameObject parent, string name, float width, Action open)
        => parent.RectChild(name).Sized(width, 56).Image(_paper).Text(name, 26, _ink).Button(open);

    private static GameObject AddDrawing(GameObject parent, string name, Vector2 room)
    {
        var drawing = parent.RectChild("Drawing").Image(name);
        var size = drawing.Rect!.Size;
        var scale = Math.Min(1, Math.Min(room.X / size.X, room.Y / size.Y));
        return drawing.Sized(size.X * scale, size.Y * scale);
    }

    private void Play(string name)
    {
        var source = GetComponent<AudioSource>()!;
        source.Clip = Resources.Load<AudioClip>(name);
        source.Play();
    }

    private void ShowDrawing(string name)
    {
        _exhibit = AddDrawing(OpenPage(), name, new Vector2(700, 1000));
        AddHeader(name);
    }

    private void ShowTemplate(string path)
    {
        OpenPage();
        if (Resources.Load<GameObject>(path) is { } prototype)
        {
            _exhibit = prototype.Copy(prototype.Rect is null ? null : _page!.transform);
            _exhibit.GetComponent<IExhibit>()?.Exhibit();
        }
        AddHeader(path);
        var actions = _page!.RectChild("Actions").Stretched(8, 900, 8, 8).Grid(230, 50, 6, Anchor.Bottom);
        AddButton(actions, "Again", 230, () => ShowTemplate(path));
        foreach (var player in _exhibit?.GetComponentsInChildren<ClipPlayer>(includeInactive: true) ?? [])
        {
            foreach (var clip in player.Clips)
                AddButton(actions, clip.Name, 230, () => Play(player, clip.Name));
        }
    }

    private static void Play(ClipPlayer player, string clip)
    {
        (player as Animator)?.Play(clip);
        (player as Figure)?.Play(clip);
    }

    /// <summary>Comes after the exhibit, so that it stands before its shade.</summary>
    private void AddHeader(string name)
    {
        var header = _page!.RectChild("Header").Sized(704, 56).Anchored(Anchor.Top, 0, -8).Row(8);
        AddButton(header, "Back", 120, _openList);
        header.RectChild("Name").Sized(576, 56).Image(_paper).Text(name, 26, _ink);
    }
}
