using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>The areas of each kind that still wait for their aircraft, in the order of the level's text.</content>
public abstract partial class PadController
{
    private static readonly PerGame<Dictionary<EntityType, List<PadController>>> _controllers = new(() => []);

    private void Register()
    {
        var type = PadType;
        if (!Entity.HasStatic(type))
        {
            var controllers = _controllers.Value[type] = [];
            Entity.AddStatic(type, () => _controllers.Value.Remove(type));
            Board.Instance.SetCheckTargets(done => CheckAll(controllers, () => done(false)));
            OnFirstOfKind(controllers);
        }
        _controllers.Value[type].Add(this);
    }

    protected virtual void OnFirstOfKind(List<PadController> controllers)
        => Board.Instance.SetHighlightTargets(done => HighlightAll(controllers, done));

    /// <summary>The picture of the waiting area of that kind whose top left cell this is; null when there is none.</summary>
    public static GameObject? GetPad(EntityType padType, int row, int column)
        => _controllers.Value.GetValueOrDefault(padType)?.Find(controller => controller.IsAt(row, column))?.Pad;

    public static void HighlightAll(List<PadController> controllers, Callback callback)
        => Board.Instance.HighlightTargets(controllers.Count, (index, isSkip) => controllers[index].OnHighlight(index, isSkip), callback);

    /// <summary>The landings on all clear areas overlap. Calls back when every one is over.</summary>
    public static void CheckAll(List<PadController> controllers, Callback callback)
    {
        if (TakeClear(controllers) is not { } clear)
        {
            callback();
            return;
        }
        // A short flight may end before a longer one that began earlier, so the last to start can't speak for all.
        var landings = new TaskController();
        var delay = 0f;
        landings.Do(clear.Count, index =>
        {
            Entity.DelayCall(delay, () => clear[index].OnClear(landings.OnTaskFinished));
            delay += clear[index].ClearDelayTime;
        }, callback);
    }

    /// <summary>Each landing waits for the end of the one before.</summary>
    public static void CheckAllStepByStep(List<PadController> controllers, Callback callback)
    {
        var clear = TakeClear(controllers) ?? [];
        Land(0);

        void Land(int index)
        {
            if (index == clear.Count)
                callback();
            else
                clear[index].OnClear(() => Land(index + 1));
        }
    }

    private static List<PadController>? TakeClear(List<PadController> controllers)
    {
        List<PadController>? clear = null;
        for (var i = 0; i < controllers.Count; i++)
        {
            if (!controllers[i].IsClear())
                continue;
            (clear ??= []).Add(controllers[i]);
            controllers.RemoveAt(i--);
        }
        return clear;
    }
}
