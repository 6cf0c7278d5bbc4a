using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>An airship glides in along the length of this pad and sinks onto it.</summary>
public sealed class AirlanderPadController : LargePadController
{
    private bool _isHorizontal;

    public override EntityType PadType => EntityType.AirlanderPad;

    public override GameObject PadPrefab => EntityFactory.Instance!.GetAirlanderPad(_isHorizontal);

    public override float ClearDelayTime => Config.AirlanderPadClearDelayTime;

    public override TargetType TargetType => TargetType.HelpAirlander;

    public override int Score => Configs.AirlanderScore;

    public void Construct(Transform parent, Cell?[,] cells, int startRow, int startColumn, bool isHorizontal)
    {
        _isHorizontal = isHorizontal;
        var (rows, columns) = GetSize(isVertical: !isHorizontal);
        Construct(parent, cells, startRow, startColumn, rows, columns);
    }

    protected override void OnCollected(Callback callback)
    {
        SoundTracker.PlaySound(SoundFactory.Airlander, SoundStep);
        var airlander = CreateAirlander(Pad, _isHorizontal, out var container);
        container.PlayAction(CreateAirlanderAction(Pad, airlander, container, _isHorizontal, () => Land(container, callback)));
    }

    /// <summary>Returns the part that flies; it waits beside the view, or above it.</summary>
    public static GameObject CreateAirlander(GameObject pad, bool isHorizontal, out GameObject container)
    {
        var position = pad.transform.Position;
        container = EntityFactory.Instance!.Airlander.Create(pad.transform.Parent, position)!;
        var airlander = container.GetChild(isHorizontal ? ["All", "Horizontal", "Airlander"] : ["All", "Vertical", "Airlander2"])!;
        container.GetChild(["All", isHorizontal ? "Vertical" : "Horizontal"])!.SetActive(false);
        container.GetComponent<Animator>()!.SetTrigger(isHorizontal ? Triggers.Fly : Triggers.Fly2);
        if (isHorizontal)
            PlaceBeside(airlander, position, Config.AirlanderScreenOffsetX, 0);
        else
            airlander.transform.Position = position with { Y = Context.MainCamera!.GetTop() + Config.AirlanderScreenOffsetY };
        return airlander;
    }

    public static ActionX CreateAirlanderAction(
        GameObject pad, GameObject airlander, GameObject container, bool isHorizontal, Callback? landingCallback)
    {
        var (start, end) = (airlander.transform.Position, pad.transform.Position);
        var flight = Move.Create(airlander, start, isHorizontal ? end with { Y = start.Y } : end, Config.AirlanderMoveDuration,
            Config.AirlanderMoveEaseType);
        return CreateLanding(
            flight, container, SoundFactory.AirlanderLand, !isHorizontal, AnimationEventType.AirlanderLanded, landingCallback);
    }
}

public static partial class Configs
{
    public const int AirlanderScore = 350;
}
