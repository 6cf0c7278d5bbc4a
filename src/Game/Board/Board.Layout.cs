using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The board slides in, its things fall into place from the middle outwards, and the goal shines.</content>
public sealed partial class Board
{
    public const float ShowDuration = 0.15f;
    public const float LayoutDelay = 0.05f;
    public const float LayoutDelayFactor1 = 0.9f;
    public const float LayoutDelayFactor2 = 0.85f;
    public const float LayoutDelayFactor3 = 0.8f;
    public const float HighlightDelay = 0.2f;
    public const float HighlightMinDelay = 0.02f;

    private const float SlideDelay = 0.05f;
    private const float SlideDuration = 0.25f;
    private const float AfterFallDelay = 0.5f;
    private const float AfterHighlightDelay = 0.1f;

    /// <summary>Taps that follow each other faster are one impatience: nobody looks and decides in between.</summary>
    private const float DrummingTime = 0.25f;

    /// <summary>Who still drums this long after the first turn has begun wants to see his cars.</summary>
    private const float LongestDrumming = 1.5f;

    private readonly TaskList _onLayoutFinishedTasks = new();
    private readonly List<Entity> _layoutObjects = [];

    /// <summary>What holds laid-out cars appears after them, one kind after the other.</summary>
    private readonly List<Entity> _layoutLockers = [], _layoutSleepers = [], _layoutVirus = [];
    private Callback? _layoutCallback;
    private ActionBehaviour? _layoutAction;
    private bool _isSkipLayout;
    private double _hurryTime;
    private double _playTime;

    /// <summary>Nothing shines, and taps don't hurry the layout.</summary>
    public bool SkipHighlightTargets { get; set; }

    public bool IsSkipLayout() => _isSkipLayout;

    public Board AddTaskOnLayoutFinished(Callback<Callback> task, int priority) => Add(_onLayoutFinishedTasks, task, priority);

    /// <summary>Hides it until its turn to fall comes.</summary>
    public void AddLayoutObject(Entity entity) => Hide(entity, _layoutObjects);

    private static void Hide(Entity entity, List<Entity> list)
    {
        entity.Hide();
        list.Add(entity);
    }

    /// <summary>
    /// A tap hurries the layout and sends no car, as the player can't see his first one yet. Nor does the second half of a double click.
    /// </summary>
    public bool OnTapped()
    {
        if (_currentState != State.Layout)
            return false;
        if (Input.Touch is { } touch)
            (_pressPoint, _pressTime, _hurryTime) = (touch.Position, Clock.Time, Clock.Time);
        SkipLayout();
        return true;
    }

    public void SkipLayout()
    {
        if (SkipHighlightTargets || _isSkipLayout)
            return;
        _isSkipLayout = true;
        if (_layoutAction.Exists() && !_layoutAction.Finished)
            _layoutAction.Stop(forceEnd: true);
    }

    private void Layout(Callback? callback)
    {
        (_layoutCallback, _isSkipLayout, _currentState) = (callback, false, State.Layout);
        if (_layoutObjectsHandler is null)
            GatherLayoutObjects();
        gameObject.PlayAction(CreateBoardAction(gameObject, ShowDuration, () =>
        {
            if (_layoutObjectsHandler is not null)
                _layoutObjectsHandler(LayoutLockers);
            else
                LayoutInTurn(_layoutObjects, LayoutLockers);
        }));
    }

    /// <summary>From beyond the left edge to where it stands now. The delay is the rest before the callback.</summary>
    public static ActionX CreateBoardAction(GameObject go, float delay, Callback callback)
    {
        var x = go.transform.Position.X;
        var start = x - (Context.CameraWidth + 1);
        go.transform.Position = go.transform.Position with { X = start };
        return Sequence.Create(
            Delay.Create(SlideDelay),
            CallFunc.Create(() => SoundManager.PlaySound(SoundFactory.ShowPopup)),
            Move1D.CreateMoveX(go, FloatController.CreateLerp(start, x, SlideDuration, Evaluator.Create(Easers.BackOut))),
            Delay.Create(delay),
            CallFunc.Create(callback));
    }

    /// <summary>In a spiral that turns clockwise from the middle.</summary>
    private void GatherLayoutObjects()
    {
        var (row, column) = ((_rows + 1) / 2 - 1, (_columns + 1) / 2 - 1);
        var direction = Direction.Up;
        Gather(row, column);
        for (var arm = 1; arm <= Math.Max(_rows, _columns); arm++)
        {
            for (var turn = 0; turn < 2; turn++, direction = direction.GetRight())
            {
                for (var i = 0; i < arm; i++)
                {
                    direction.Move(ref row, ref column);
                    Gather(row, column);
                }
            }
        }
        Train.Current?.AddLayoutObjects();
        Tram.BrowseAll(static tram => tram.AddLayoutObjects());
    }

    private void Gather(int row, int column)
    {
        if (GetCell(row, column) is not { Object: { LayoutEnabled: true, Type: not (EntityType.Train or EntityType.Tram) } entity } cell)
            return;
        AddLayoutObject(entity);
        if (entity is not Car)
            return;
        GatherAbove(cell, EntityType.Locker, _layoutLockers);
        GatherAbove(cell, EntityType.Sleeper, _layoutSleepers);
        GatherAbove(cell, EntityType.Virus, _layoutVirus);
    }

    private static void GatherAbove(Cell cell, EntityType type, List<Entity> list)
    {
        if (cell.GetEntityAbove(type) is { } entity)
            Hide(entity, list);
    }

    private void LayoutLockers()
        => LayoutTogether(_layoutLockers, SoundFactory.LockerAppear, () =>
            LayoutTogether(_layoutSleepers, SoundFactory.SleeperAppear, () =>
                LayoutTogether(_layoutVirus, SoundFactory.VirusAppear, OnLayoutFinished)));

    private void LayoutTogether(List<Entity> entities, AudioClip? sound, Callback callback)
    {
        if (LayoutAtOnce(entities))
        {
            callback();
            return;
        }
        SoundManager.PlaySound(sound);
        var longest = 0f;
        foreach (var entity in entities)
            longest = Math.Max(longest, entity.OnLayout(false));
        _mainGame.DelayCall(longest, callback);
    }

    private void LayoutInTurn(List<Entity> entities, Callback callback)
    {
        if (LayoutAtOnce(entities))
        {
            callback();
            return;
        }
        // Cut short by a tap, the rest appears at once and nothing is waited for.
        var fall = DelayCallFuncLoop.Create(LayoutDelay, GetDelayFactor(entities.Count), HighlightMinDelay, entities.Count,
            index => entities[index].OnLayout(_isSkipLayout));
        _layoutAction = gameObject.PlayAction(Sequence.Create(fall, Delay.Create(AfterFallDelay), CallFunc.Create(callback)));
    }

    /// <summary>Does so, and returns true, when a tap has cut the layout short or there is nothing to show.</summary>
    private bool LayoutAtOnce(List<Entity> entities)
    {
        if (entities.Count > 0 && !_isSkipLayout)
            return false;
        foreach (var entity in entities)
            entity.OnLayout(true);
        return true;
    }

    /// <summary>The more there is to show, the faster it gets.</summary>
    public static float GetDelayFactor(int count) => count switch
    {
        <= 10 => LayoutDelayFactor1,
        <= 20 => LayoutDelayFactor1 + (count - 10) / 10f * (LayoutDelayFactor2 - LayoutDelayFactor1),
        <= 30 => LayoutDelayFactor2 + (count - 20) / 10f * (LayoutDelayFactor3 - LayoutDelayFactor2),
        _ => LayoutDelayFactor3,
    };

    private void OnLayoutFinished()
    {
        _layoutObjects.Clear();
        _layoutLockers.Clear();
        MainGameEvent.Broadcast(MainGameEventID.BoardLayoutFinished);
        foreach (var sleeper in _layoutSleepers)
            (sleeper as IStartAfterLayout)?.OnStart();
        _layoutSleepers.Clear();
        _layoutVirus.Clear();

        if (_highlightTargetsHandler is not null)
            _highlightTargetsHandler(OnHighlighted);
        else if (_targetType == TargetType.None || SkipHighlightTargets)
            OnHighlighted();
        else
            HighlightTargets(GetEntities(_targetType.GetEntityType()), OnHighlighted);
    }

    private void OnHighlighted()
    {
        MainGameEvent.Broadcast(MainGameEventID.BoardHighlighted);
        _mainGame.DelayCall(_isSkipLayout ? 0 : AfterHighlightDelay, () => _onLayoutFinishedTasks.Exec(_layoutCallback));
    }

    public void HighlightTargets(List<Entity> targets, Callback? callback)
        => HighlightTargets(targets.Count, (index, isSkip) => targets[index].OnHighlight(index, isSkip), callback);

    /// <summary>One after the other; calls back when the one that shines longest is done.</summary>
    public void HighlightTargets(int count, Func<int, bool, float> highlightCallback, Callback? doneCallback)
    {
        if (count == 0 || _isSkipLayout)
        {
            doneCallback?.Invoke();
            return;
        }
        var longest = 0f;
        gameObject.PlayAction(Sequence.Create(
            DelayCallFuncLoop.Create(HighlightDelay, GetDelayFactor(count), HighlightMinDelay, count,
                index => longest = Math.Max(longest, highlightCallback(index, _isSkipLayout))),
            CallFunc.Create(() => _mainGame.DelayCall(longest, doneCallback))));
    }

    /// <summary>Slides out of sight, and stays there when the window gets wider.</summary>
    public void Hide(float duration)
    {
        MainGameEvent.Broadcast(MainGameEventID.HideBoard);
        gameObject.PlayAction(Sequence.Create(
            Move1D.CreateMoveX(gameObject,
                FloatController.CreateLerp(transform.Position.X, Context.CameraWidth + 1, duration, Evaluator.Create(Easers.SineOut))),
            CallFunc.Create(() => gameObject.SetActive(false))));
    }
}
