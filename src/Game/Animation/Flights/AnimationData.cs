using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How something flies from a place to another: its way, and how it turns, grows and fades meanwhile.</summary>
public sealed record AnimationData
{
    public MoveData Move { get; init; } = new();

    public ChangeData? Rotate { get; init; }

    public ChangeData? Scale { get; init; }

    public ChangeData? Fade { get; init; }

    /// <summary>In seconds.</summary>
    public FloatRange Duration { get; init; } = 1;

    /// <summary>Units a second: the length of the way then decides, instead of the duration.</summary>
    public FloatRange? Speed { get; init; }

    /// <summary>Ends with the last part that has an end.</summary>
    public ActionX CreateAction(GameObject go, Vector3 startPos, Vector3 endPos)
    {
        var duration = GetDuration(startPos, endPos);
        List<ActionX> parts = [Move.CreateAction(go, startPos, endPos, duration)];
        List<ActionX> endless = [];
        if (Rotate is not null)
            Add(Actions.Rotate.Create(go, Rotate.CreateController(go.transform.Angle, duration)), Rotate);
        if (Scale is not null)
            Add(Actions.Scale.Create(go, Scale.CreateController(go.transform.GetScale(), duration)), Scale);
        if (Fade is not null)
        {
            var colorAdapter = ColorAdapter.Create(go);
            Add(Actions.Fade.Create(colorAdapter, Fade.CreateController(colorAdapter.Alpha, duration)), Fade);
        }
        var action = Parallel.Create(parts, isOne: false);
        return endless.Count == 0 ? action : Parallel.CreateOne([.. endless, action]);

        void Add(ActionX part, ChangeData data) => (data.Speed is null ? parts : endless).Add(part);
    }

    private float GetDuration(Vector3 startPos, Vector3 endPos)
    {
        var speed = Speed?.Pick(Chance.Effects) ?? 0;
        return speed > 0 ? Helper.GetDistance(startPos, endPos) / speed : Duration.Pick(Chance.Effects);
    }
}
