using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>What the goal counts flies to the goal counter.</content>
public abstract partial class Entity
{
    /// <summary>The least time between the starts of two flights.</summary>
    public const float CollectDelayStep = 0.2f;

    private static readonly PerGame<float> _collectLastTime = new();

    /// <summary>Flies itself; the answer is when the flight ends.</summary>
    public virtual float OnCollect(AudioClip? audioClip, Callback? callback)
        => PlayCollect(gameObject, audioClip, moveDown: false, callback);

    public float OnCollect(Callback? callback) => PlayCollect(gameObject, moveDown: false, callback);

    /// <summary>A goal object is home: its colour is gone, its goal counts, its cell is free.</summary>
    public void OnCollectFinished(EntityColor color)
    {
        _board.RemoveColor(color);
        BroadcastTarget();
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }

    /// <summary>The goal counts what stays on the board where it stands; the counter shows it after the delay.</summary>
    public static void CountInPlace(TargetType goal, int score, Vector3 scorePosition, float counterDelay)
    {
        SoundManager.PlaySound(SoundFactory.CollectTarget);
        MainGameEvent.BroadcastTarget(goal);
        MainGame.Instance.AddScore(score, scorePosition, null, isSmall: true, deltaSortingOrder: 0);
        DelayCall(counterDelay, static () => TargetController.Instance?.OnTargetCollected());
    }

    public void BroadcastTarget() => MainGameEvent.BroadcastTarget(Type.GetTargetType());

    public void SpawnScore(float delay, bool isSmall) => MainGame.Instance.AddScore(delay, Score, ScorePosition, ScoreColor, isSmall);

    /// <summary>Shows the score in a demonstration; it counts for nothing.</summary>
    public void InfoSpawnScore(bool isSmall) => Info.Instance.OrNull()?.ShowScore(Score, ScoreColor, transform.Position, isSmall);

    public static float GetCollectTargetDuration(Vector3 start, Vector3 end)
        => MainGameConfig.Instance!.GetCollectTargetTime(Vector3.Distance(start, end));

    public static float GetCollectTargetDuration(GameObject go)
        => GetCollectTargetDuration(go.transform.Position, MainGame.Instance.TargetPosition);

    public static float PlayCollect(GameObject go, bool moveDown, Callback? callback)
        => PlayCollect(go, SoundFactory.CollectTarget, moveDown, callback);

    public static float PlayCollect(GameObject go, AudioClip? audioClip, bool moveDown, Callback? callback)
        => PlayCollect(go, 0, () => SoundTracker.PlaySound(audioClip, CollectDelayStep), moveDown, callback);

    /// <summary>Tells the level when the flight starts.</summary>
    public static float PlayCollect(GameObject go, float delay, MainGameEventID eventID, AudioClip? audioClip,
        bool moveDown, Callback? callback)
        => PlayCollect(go, delay, () =>
        {
            MainGameEvent.Broadcast(eventID);
            SoundManager.PlaySound(audioClip ?? SoundFactory.CollectTarget);
        }, moveDown, callback);

    public static float PlayCollect(float delay, GameObject go, Callback? collectCallback)
        => PlayCollect(go, delay, collectCallback, moveDown: false, null);

    /// <summary>
    /// Flies the object above everything to the goal counter, which then counts it; the object is destroyed there. The
    /// answer is when the flight ends, in seconds from now.
    /// </summary>
    public static float PlayCollect(GameObject go, float delay, Callback? collectCallback, bool moveDown, Callback? callback)
    {
        var start = go.transform.Position;
        var end = MainGame.Instance.TargetTransform.Position;
        var duration = GetCollectTargetDuration(start, end);
        MainGame.Instance.DelayCall(delay, () =>
        {
            LiftFirst(go);
            MovingEnd.Add(go, MainGame.Instance.TargetTransform);
            collectCallback?.Invoke();
            go.PlayAction(Sequence.Create(
                moveDown ? CreateDip(go, start, end, duration) : CreateFlight(go, start, end, duration),
                CallFunc.Create(() =>
                {
                    TargetController.Instance?.OnTargetCollected();
                    callback?.Invoke();
                }))).SetFinishType(FinishType.DestroyGameObject);
        });
        return duration + delay;
    }

    private static ActionX CreateDip(GameObject go, Vector3 start, Vector3 end, float duration)
    {
        var control = start + new Vector3(start.X < end.X ? 1 : -1, -5, 0);
        return QuadBezierMove.Create(go, end, control, duration, EaseType.SineInOut, false);
    }

    private static ActionX CreateFlight(GameObject go, Vector3 start, Vector3 end, float duration)
    {
        var config = MainGameConfig.Instance!;
        var move = Move.CreateAnimationCurve(go, start, end, config.CollectTargetMoveCurve,
            config.CollectTargetMoveTimeCurve, duration, false);
        var swell = ActionX.Create(go, config.AnimCollectTargetMove, false);
        return Parallel.Create(move, Speed.Create(swell, swell.Duration / duration));
    }

    /// <summary>The first thing that is drawn rises above the board, and nothing else.</summary>
    private static bool LiftFirst(GameObject go)
    {
        if (go.GetComponent<SortingGroup>() is { } group)
        {
            (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.UI + 1);
            return true;
        }
        if (go.GetComponent<SpriteRenderer>() is { } renderer)
        {
            (renderer.SortingLayerId, renderer.SortingOrder) = (SortingLayers.UIID, SortingOrders.UI + 1);
            return true;
        }
        for (var i = 0; i < go.transform.ChildCount; i++)
        {
            if (LiftFirst(go.transform.GetChild(i).gameObject))
                return true;
        }
        return false;
    }

    /// <summary>The wait until the next free start; several flights at once line up behind each other.</summary>
    public static float GetCollectDelayTime()
    {
        var now = TimeHelper.CurrentTime;
        var elapsed = now - _collectLastTime.Value;
        if (elapsed >= CollectDelayStep)
        {
            _collectLastTime.Value = now;
            return 0;
        }
        _collectLastTime.Value += CollectDelayStep;
        return CollectDelayStep - elapsed;
    }
}
