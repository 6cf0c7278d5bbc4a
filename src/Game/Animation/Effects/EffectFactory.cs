/*
 * Looks up colours and emblems by the colour of a car, and loads the frames and digits that
 * effects show. Tables with an entry for no colour are read at the colour's number plus one, those
 * with just the five car colours at the number itself; both keep the order of EffectPaints.Cars.
 * Frame arrays and digit atlases are loaded at first use and kept, while emblems and templates are
 * asked from Resources at each call.
 */
using System.Runtime.CompilerServices;
using Engine;

namespace Nimbril;

/// <summary>The effects of the board, their colours and frames. The templates lie in the folder beside it.</summary>
[Resource("Classic/EffectFactory")]
public sealed partial class EffectFactory : SingletonScriptableObject<EffectFactory>
{
    /// <summary>
    /// Parts of resource names in the order of EffectPaints.Cars, so GetEmblem turns number 1 into
    /// "effects/emblem:green".
    /// </summary>
    private static readonly string[] _paints = ["red", "green", "blue", "yellow", "purple"];

    // For each colour; the first of six stands for none.
    private readonly Color[] _carColors = EffectPaints.Cars;
    /// <summary>
    /// All six are at half opacity, the white for no colour included.
    /// </summary>
    private readonly Color[] _deployBackgroundColors
        = System.Array.ConvertAll(WithNone(Color.White), static color => color with { A = 0.5f });
    private readonly Color[] _digitColors = WithNone(Color.White);
    private readonly Color[] _outlineColors = [.. ReadColors("#3a2a5c #7d1236 #0f5a38 #143a86 #8a4a08 #421a7a")];
    private readonly Color[] _teleporterEffectColors = [EffectPaints.Purple, EffectPaints.Teal, EffectPaints.Orange, EffectPaints.Pink];

    /// <summary>
    /// Written out, not taken from EffectPaints, so a changed car colour does not carry over to the
    /// scores.
    /// </summary>
    private readonly DoubleColor[] _scoreColors =
    [
        new(Helper.GetColor(255, 255, 255), Helper.GetColor(96, 96, 96)),
        new(Helper.GetColor(224, 63, 80), Helper.GetColor(126, 4, 16)),
        new(Helper.GetColor(89, 230, 30), Helper.GetColor(0, 104, 0)),
        new(Helper.GetColor(65, 166, 255), Helper.GetColor(0, 53, 170)),
        new(Helper.GetColor(255, 255, 48), Helper.GetColor(187, 114, 0)),
        new(Helper.GetColor(255, 121, 215), Helper.GetColor(184, 13, 133)),
    ];

    private static Color[] WithNone(Color none) => [none, .. EffectPaints.Cars];

    private static Color[] ReadColors(string colors) => System.Array.ConvertAll(colors.Split(' '), Color.Parse);

    /// <summary>
    /// Not for EntityColor.None: this table has no entry for it and the index would be out of
    /// range. EffectHelper.CreateDeployCar tests for it first.
    /// </summary>
    public Color GetCarColor(EntityColor color) => _carColors[(int)color];

    /// <summary>
    /// None is -1, so adding one puts it at entry 0 and red at entry 1.
    /// </summary>
    public Color GetDeployBackgroundColor(EntityColor color) => _deployBackgroundColors[(int)color + 1];

    public Color GetDigitColor(EntityColor color) => _digitColors[(int)color + 1];

    public Color GetOutlineColor(EntityColor color) => _outlineColors[(int)color + 1];

    public DoubleColor GetScoreColor(EntityColor color) => _scoreColors[(int)color + 1];

    public Color GetTeleporterEffectColor(int index) => _teleporterEffectColors.ForceGet(index);

    /// <summary>The small sign that cars of the colour carry on their roofs; null without a colour.</summary>
    public Sprite? GetEmblem(EntityColor color)
        => _paints.TryGet((int)color) is { } paint ? Resources.Load<Sprite>($"effects/emblem:{paint}") : null;

    // Frames of sprites that spread over a cell.

    public Sprite?[] SnowSprites => field ??= LoadFrames("frost", 1, 2, 3, 4);

    public Sprite?[] Locker2Spreads => field ??= LoadFrames("splash", 1, 2, 3, 4);

    /// <summary>
    /// A repeated number holds its picture longer: at EffectHelper.FrameTime, 0.1 seconds each,
    /// picture 3 stays for 0.3 seconds and picture 4 for 0.2.
    /// </summary>
    public Sprite?[] ColorBombSpreadEndSprites => field ??= LoadFrames("splash", 1, 2, 3, 3, 3, 4, 4);

    private Sprite?[] ColorBombSpreadStarts => field ??= LoadFrames("splash", 3, 2, 1, 1);

    /// <summary>Paint that leaves the bomb; it looks the same whatever its direction.</summary>
    public Sprite?[] GetColorBombSpreadStartSprites(Direction direction) => ColorBombSpreadStarts;

    public DigitAtlas DigitAtlas => field ??= LoadDigits("digit");

    public DigitAtlas OutlineAtlas => field ??= LoadDigits("outline");

    private static Sprite?[] LoadFrames(string name, params int[] frames)
        => System.Array.ConvertAll(frames, frame => Resources.Load<Sprite>($"effects/{name}-{frame}"));

    private static DigitAtlas LoadDigits(string kind)
        => new(System.Array.ConvertAll(Helper.GetValues(0, 9), digit => Resources.Load<Sprite>($"effects/digits/{kind}-{digit}")),
            characterSpacing: -0.1f);

    /// <summary>
    /// A property may leave the name out and gets its own; a method has to pass one, or the
    /// method's name would be looked up.
    /// </summary>
    private static GameObject? Load([CallerMemberName] string name = "") => Resources.Load<GameObject>($"Effects/{name}");
}
