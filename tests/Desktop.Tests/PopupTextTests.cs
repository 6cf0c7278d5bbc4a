using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Desktop;
using Nimbril;
using Pellwright;
using Xunit;
using Path = System.IO.Path;

namespace JollyJunction.Tests;

/// <summary>
/// Opens every popup with its <see cref="IExhibit"/> samples, and every scene, with the real fonts, and looks whether the texts
/// fit, in an upright window and in a wide one, and can be read on a laptop.
/// </summary>
public sealed partial class PopupTextTests
{
    private const string LongerEnglish = "English, 40 % longer";
    private const float Growth = 0.4f;

    /// <summary>In pixels of the design: shrinking below this is no way to fit.</summary>
    private const float SmallestLetters = 16;

    private const float DesignWidth = 720;

    private const string TooSmall = "is too small";

    /// <summary>Of a small x, in pixels of the wide window.</summary>
    private const float SmallestHeight = 7;

    /// <summary>Of a small x in the game's font, in font sizes.</summary>
    private const float HeightOfX = 0.535f;

    private static readonly FolderAssets _shipped = FolderAssets.BesideProgram();
    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly);

    public static TheoryData<string> Languages
        => [.. _shipped.List("texts").Where(static file => file.EndsWith(".txt")).Select(static file => file[6..^4]), LongerEnglish];

    /// <summary>Letters outside of marks such as &lt;b&gt;, and not the n of a line break.</summary>
    [GeneratedRegex(@"(?<![<\\]|<[^>]*)\p{L}+")]
    private static partial Regex Word { get; }

    [Theory]
    [MemberData(nameof(Languages))]
    public void No_text_is_cut_or_leaves_its_frame(string language)
    {
        var english = _shipped.ReadText("texts/English.txt")!;
        var translation = language == LongerEnglish ? Lengthen(english) : _shipped.ReadText($"texts/{language}.txt")!;
        var samples = MatchSamples(english, translation);
        using var host = new FontHost(new TranslatedAssets(translation));
        using (var game = new Game(host, _types))
        {
            TextManager.CurrentLanguage = TranslatedAssets.Language;
            new GameObject("Camera").With<Camera>().With<DesignCamera>();
            string[] faults = [.. _types.With<PoolTemplateAttribute>().SelectMany(found => Show(host, found.Attribute.Path, samples)),
                .. ShowDemonstrationTexts(translation),
                .. _types.With<SceneAttribute>().SelectMany(found => ShowScene(host, found.Attribute.Name))];
            // Nobody reads that one.
            if (language == LongerEnglish)
                faults = [.. faults.Where(static fault => !fault.Contains(TooSmall))];
            Assert.True(faults.Length == 0, $"{language}:\n{string.Join('\n', faults.Distinct())}");
        }
        host.DeleteFiles();
    }

    [Theory]
    [InlineData("Fine", 200, null)]
    [InlineData("Unbreakablewordthatgoesonandonandonandonandonandonandon", 200, "is cut")]
    [InlineData("Twenty little words that all want to find their place in one small box on a button", 200, "shrinks")]
    [InlineData("Far wider than its button", 0, "leaves its frame")]
    public void A_text_that_does_not_fit_is_found(string text, float width, string? fault)
    {
        using var game = new Game(new FontHost(_shipped), _types);
        var label = GameObject.CreateRect("Canvas").With<Canvas>().RectChild("Button").Image("ui/button-green").Sized(220, 80)
            .RectChild("Label");
        (width > 0 ? label.Sized(width, 60) : label).Text(text, 40, Color.White);
        game.Frame(0);

        Assert.StartsWith(fault ?? "nothing", FindFault(label.GetComponent<UiText>()!) ?? "nothing");
    }

    /// <summary>The wide one is what a laptop's screen of 1366 x 768 has room for.</summary>
    private static readonly (int, int) _upright = (720, 1280), _wide = (1228, 691);

    /// <summary>The faults at the last moment at which the popup shows texts: by then its motion is over, or it closes by itself.</summary>
    private static string[] Show(HeadlessHost host, string path, Dictionary<string, string> samples)
    {
        var popups = PoolManager.instance._ParentPopup;
        // Some show themselves by the call of their callers, and that opens another copy.
        Resources.Load<GameObject>(path)!.Copy(popups).GetComponent<IExhibit>()?.Exhibit();
        string[] faults = [];
        for (var look = 0; look < 6; look++)
        {
            foreach (var text in FindTexts(popups.gameObject))
                text.Text = samples.GetValueOrDefault(text.Text, text.Text);
            for (var frame = 0; frame < 5; frame++)
                host.Step(Game.Current, 0.1);
            if (FindTexts(popups.gameObject) is { Length: > 0 } texts)
                faults = [.. FindFaults(texts), .. FindWideFaults(host, texts)];
        }
        for (var i = 0; i < popups.ChildCount; i++)
            popups.GetChild(i).gameObject.Destroy();
        host.Step(Game.Current, 0);
        return faults;
    }

    private static string[] ShowDemonstrationTexts(string translation)
    {
        var bubble = Resources.Load<GameObject>("Tutorial/Popup")!.Copy(PoolManager.instance._ParentPopup);
        var label = bubble.GetComponentsInChildren<UiText>()[0];
        string[] faults = [.. ReadTexts(translation).Where(static line => line.Name.StartsWith("Info_")).SelectMany(line =>
        {
            label.Text = line.Text.Replace("\\n", "\n");
            return FindFaults([label]);
        })];
        bubble.Destroy();
        return faults;
    }

    /// <summary>For a player who has come far, so that the home screen is full.</summary>
    private static string[] ShowScene(HeadlessHost host, string name)
    {
        GamePrefs.InitForExhibit();
        GamePrefs.JumpToLevel(205);
        (GamePrefs.CurrentChallengeType, GamePrefs.CurrentChallengeEndTime) = (ChallengeType.Adventure, TimeHelper.Now.AddDays(1));
        Game.Current.Scenes.Load(name);
        // The sliding puzzle begins when its goal has been read.
        for (var frame = 0; frame < 100; frame++)
            host.Step(Game.Current, 0.1);
        var faults = FindSceneFaults(host);
        if (name != Scenes.MainMenu)
            return faults;
        foreach (var page in Enum.GetValues<MainPanelID>())
        {
            PanelHelper.OpenMainPanel(page);
            for (var frame = 0; frame < 30; frame++)
                host.Step(Game.Current, 0.1);
            faults = [.. faults, .. FindSceneFaults(host)];
        }
        return faults;
    }

    private static string[] FindSceneFaults(HeadlessHost host)
    {
        UiText[] texts = [.. Game.Current.Scenes.Active.Roots.SelectMany(FindTexts)];
        return [.. FindFaults(texts), .. FindWideFaults(host, texts)];
    }

    private static IEnumerable<string> FindFaults(UiText[] texts)
        => from text in texts
           let fault = FindFault(text)
           where fault is not null
           select $"{text.gameObject.FullName}: \"{text.Text}\" {fault}";

    /// <summary>A frame is enough for the other layout: it comes at once.</summary>
    private static string[] FindWideFaults(HeadlessHost host, UiText[] texts)
    {
        host.Size = _wide;
        host.Step(Game.Current, 0);
        host.Step(Game.Current, 0);
        UiText[] shown = [.. texts.Where(static text => text.Exists() && IsShown(text))];
        string[] faults = [.. FindFaults(shown).Concat(FindSmallTexts(shown)).Select(static fault => $"in a wide window {fault}")];
        host.Size = _upright;
        host.Step(Game.Current, 0);
        return faults;
    }

    /// <summary>Also among those that stand among the things of a scene, such as the numbers on a map.</summary>
    private static IEnumerable<string> FindSmallTexts(UiText[] texts)
        => from text in texts.Select(static text => (Place: text.transform, text.Text, FontSize: text.Fit.FontSize))
               .Concat(from text in Game.Current.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<WorldText>())
                       where text.IsActiveAndEnabled && text.Text.Length > 0
                       select (Place: text.transform, text.Text, FontSize: text.FontSize / Sprite.DefaultPixelsPerUnit))
           let top = new Vector3(0, HeightOfX * text.FontSize, 0)
           let height = Vector2.Distance(ToWindow(text.Place.ToWorld(top)), ToWindow(text.Place.Position))
           where height is > 0 and < SmallestHeight
           select $"{text.Place.gameObject.FullName}: \"{text.Text}\" {TooSmall}: an x has {height:0.0} px, not {SmallestHeight}";

    private static Vector2 ToWindow(Vector3 place) => Camera.Main!.WorldToScreen(place);

    private static UiText[] FindTexts(GameObject popup)
        => [.. popup.GetComponentsInChildren<UiText>().Where(IsShown)];

    private static bool IsShown(UiText text) => text.IsActiveAndEnabled && text.Text.Length > 0;

    private static string? FindFault(UiText text)
    {
        var fit = text.Fit;
        if (!fit.IsWhole)
            return "is cut";
        if (fit.FontSize < Math.Min(SmallestLetters, 0.8f * text.FontSize))
            return $"shrinks to {fit.FontSize:0} px";
        if (fit.Area.Width > DesignWidth)
            return "is wider than the screen";
        // What scrolls may be out of sight, and so may what has faded on its way.
        if (Camera.Main is { } camera && text.GetComponentInParent<RectMask>() is null
            && text.GetComponentInParent<CanvasGroup>() is not { Alpha: 0 })
        {
            var (low, high) = (ToWindow(fit.Area.Position), ToWindow(fit.Area.Position + fit.Area.Size));
            if (low.X < -1 || low.Y < -1 || high.X > Engine.Screen.Width + 1 || high.Y > Engine.Screen.Height + 1)
                return "leaves the window";

            Vector2 ToWindow(Vector2 place) => camera.WorldToScreen(text.transform.ToWorld(new Vector3(place, 0)));
        }
        // Numbers may sit on an edge, as badges do.
        if (text.Text.Count(char.IsLetter) < 2)
            return null;
        for (var frame = text.transform as RectTransform; frame is not null; frame = frame.Parent as RectTransform)
        {
            var (left, right) = (ToFrame(fit.Area.XMin), ToFrame(fit.Area.XMax));
            if (IsFrame(frame) && frame.Rect.Contains((left + right) / 2))
                return left.X < frame.Rect.XMin - 1 || right.X > frame.Rect.XMax + 1 ? $"leaves its frame {frame.Name}" : null;

            Vector2 ToFrame(float x) => frame.ToLocal(text.transform.ToWorld(new Vector3(x, fit.Area.Center.Y, 0))).AsVector2();
        }
        return null;
    }

    /// <summary>A button, plate or sheet: a stretchable drawing on the object itself, or on a child that fills it.</summary>
    private static bool IsFrame(RectTransform part)
        => Enumerable.Range(0, part.ChildCount).Select(part.GetChild).Append(part).Any(item
            => item.GetComponent<Image>() is { Sprite.Border.IsEmpty: false } image && image.Rect.Size == part.Rect.Size);

    private static IEnumerable<(string Name, string Text)> ReadTexts(string file)
        => from line in file.Split('\n')
           let parts = line.Split('=', 2, StringSplitOptions.TrimEntries)
           where parts.Length == 2
           select (parts[0], parts[1]);

    private static string Lengthen(string file)
        => string.Join('\n', ReadTexts(file).Select(static line => $"{line.Name} = {LengthenText(line.Text)}"));

    /// <summary>Each word repeats its last letters, so that long words come up as well as long lines.</summary>
    private static string LengthenText(string text)
    {
        var (letters, done, added) = (Word.Matches(text).Sum(static word => word.Length), 0, 0);
        return Word.Replace(text, word =>
        {
            done += word.Length;
            var count = Math.Min(word.Length, (int)MathF.Ceiling(text.Length * Growth * done / letters) - added);
            added += count;
            return word.Value + word.Value[^count..];
        });
    }

    /// <summary>
    /// A sample that a popup spells out in English is translated too, when it is one of the game's texts. The longest goal stands for all.
    /// </summary>
    private static Dictionary<string, string> MatchSamples(string english, string translation)
    {
        string[] goals = [.. ReadTexts(translation).Where(static line => line.Name.StartsWith("Goal_")).Select(static line => line.Text)];
        var longest = goals.MaxBy(static goal => goal.Length)!;
        return goals.Select(goal => KeyValuePair.Create(goal, longest))
            .Concat(ReadTexts(english).Join(ReadTexts(translation), static line => line.Name, static line => line.Name,
                static (from, to) => KeyValuePair.Create(from.Text.Replace("\\n", "\n"), to.Text.Replace("\\n", "\n"))))
            .DistinctBy(static pair => pair.Key).ToDictionary();
    }

    private sealed class FontHost(AssetFiles assets) : HeadlessHost(assets)
    {
        public override ITextShaper Text { get; } = new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts"));
    }

    /// <summary>The shipped assets, with the texts under test in the place of one language.</summary>
    private sealed class TranslatedAssets(string texts) : AssetFiles
    {
        public const LanguageType Language = LanguageType.German;

        private readonly MemoryAssets _own = new MemoryAssets().Add($"texts/{Language}.txt", texts);

        public override byte[]? Read(string path) => _own.Read(path) ?? _shipped.Read(path);

        public override IEnumerable<string> List(string folder) => _shipped.List(folder);
    }
}
