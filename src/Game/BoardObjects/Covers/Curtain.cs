/*
 * A two by two curtain that shows how many cars it still waits for. Create builds it on the board,
 * and Construct sets the sprite, hands size, colour and count to CurtainNxM and writes the first
 * number. After that the base class counts down and plays the animation, whose Change event leads
 * to OnChange, so the text follows the count a moment later. CurtainConfig holds the sound and the
 * times of the opening.
 */
using Engine;

namespace Nimbril;

/// <summary>Two by two cells, with the number of cars that it waits for.</summary>
public sealed class Curtain : CurtainNxM, IChange
{
    /// <summary>In the countdown animation, when the number changes.</summary>
    internal const string ChangeEvent = "Change";

    private SpriteRenderer _curtainRenderer = null!;
    private TextAdapter _textAdapter = null!;

    public override EntityType Type => EntityType.Curtain;

    private static CurtainConfig Config => LoadConfig<CurtainConfig>()!;

    protected override AudioClip? HideSound => Config.HideSound;

    protected override float ShowEntitiesDelay => Config.ShowEntitiesDelay;

    protected override float HideTime => Config.HideTime;

    protected override void OnCreate()
    {
        base.OnCreate();
        _curtainRenderer = gameObject.GetChild("Body")!.GetComponent<SpriteRenderer>()!;
        _textAdapter = TextAdapter.Create(gameObject.GetChild("Number")!);
        var animator = GetComponentInChildren<Animator>()!;
        // The animator sits on a child, so the changer is added there and pointed at this object,
        // which holds OnChange.
        var changer = animator.gameObject.AddComponent<Changer>();
        changer.Target = gameObject;
        animator.EventRaised += name =>
        {
            // The clips' other events, if there are any, leave the number alone.
            if (name == ChangeEvent)
                changer.OnChange();
        };
    }

    public void Construct(EntityColor color, int carCount)
    {
        _curtainRenderer.Sprite = CurtainConfig.GetSprite(color);
        Construct(2, 2, color, carCount);
        // Must come after the base Construct, which sets _carCount; before it the text would show
        // 0.
        OnChange();
    }

    public void OnChange() => _textAdapter.Text = _carCount.ToString(System.Globalization.CultureInfo.InvariantCulture);

    public static Curtain Create(IBoard board, int row, int column, EntityColor color, int carCount)
    {
        var curtain = board.CreateEntity<Curtain>(EntityFactory.Instance!.Curtain, row, column);
        curtain.Construct(color, carCount);
        // Pairs with the RemoveColor call that CurtainNxM makes when the curtain opens.
        board.AddColor(color);
        return curtain;
    }

    internal static Curtain Create(int row, int column, CreateEntityParams createParams)
    {
        LevelData.GetColorInt(createParams.Params, out var color, out var carCount);
        // The swap comes before creation, so that the sprite, the counted cars and the board's
        // record all use the same colour.
        createParams.Board.SwapColor(ref color);
        return Create(createParams.Board, row, column, color, carCount);
    }
}

[Resource("Entities/CurtainConfig")]
public sealed class CurtainConfig
{
    public AudioClip? HideSound => SoundFactory.Barrier;

    /// <summary>
    /// What was hidden returns at 0.2 s, just as the body starts to fade in the Hide clip. The clip
    /// ends at 0.3 s and the curtain is destroyed at 0.35 s.
    /// </summary>
    public float ShowEntitiesDelay { get; } = 0.2f;

    public float HideTime { get; } = 0.35f;

    public static Sprite? GetSprite(EntityColor color) => EntityFactory.Instance!.GetCurtain(color);
}

public sealed partial class Board
{
    [Kind(EntityType.Curtain)]
    internal Entity? ReadCurtain(int row, int column) => Curtain.Create(row, column, _createEntityParams);
}

public sealed partial class EntityFactory
{
    public GameObject Curtain => GetTemplate("Curtain");

    public Sprite? GetCurtain(EntityColor color) => GetSprite("objects/curtain", GetPaint(color) ?? "none");
}
