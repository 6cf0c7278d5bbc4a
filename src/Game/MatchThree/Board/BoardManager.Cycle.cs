using System;
using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <content>After every change: fall, match what has formed, fall again; then shuffle if need be, and end the turn.</content>
public sealed partial class BoardManager
{
    private readonly List<BoardHold> _holds = [];
    private BoardHold? _checkPause;
    private BoardHold? _fallStop;
    private FallSwitch _fallSwitch;
    private bool _isFallDue;
    private bool _calculateSpawn;

    public bool Falling { get; private set; }

    /// <summary>The level is over, or will be when the board comes to rest.</summary>
    public bool GamePaused { get; private set; }

    public bool AcceptsInput => IsReady && !GamePaused && !IsHeld(HoldType.Input);

    /// <summary>Nothing happens any more until the next move.</summary>
    public bool IsSettled => IsReady && !_isFallDue && _holds.Count == 0;

    public void PauseGame(bool state) => GamePaused = state;

    public BoardHold Hold(HoldType type)
    {
        _holds.Add(new BoardHold(this, type));
        return _holds[^1];
    }

    internal void Release(BoardHold hold)
    {
        if (_holds.Remove(hold))
            RequestFall(0);
    }

    private bool IsHeld(HoldType type)
    {
        foreach (var hold in _holds)
        {
            if ((hold.Type & type) != 0)
                return true;
        }
        return false;
    }

    /// <summary>Freezes the falls from outside. What is under way on the board takes a <see cref="Hold"/> of its own instead.</summary>
    public void DisableCheckCycle() => _checkPause ??= Hold(HoldType.AllFalls);

    public void EnableCheckCycle()
    {
        _checkPause?.Dispose();
        _checkPause = null;
    }

    /// <summary>Nothing starts to fall until the next <see cref="CycleFall()"/>.</summary>
    public void StopFallCycle() => _fallStop ??= Hold(HoldType.NewFalls);

    public void CycleFall() => CycleFall(MovementConfig.GeneralFallDelay);

    /// <summary>A shorter wait never cuts a longer one short.</summary>
    public void CycleFall(float delay)
    {
        _fallStop?.Dispose();
        _fallStop = null;
        RequestFall(delay);
    }

    private void RequestFall(float delay)
    {
        (_fallSwitch, _isFallDue) = (new(State: false, Math.Max(_fallSwitch.Delay, delay)), true);
        SpawnPreCalculation();
    }

    /// <summary>The colours of the refill are planned anew before the next step.</summary>
    public void SpawnPreCalculation() => _calculateSpawn = true;

    public FallController? GetFallControler(int col) => col >= 0 && col < _fallControllers.Length ? _fallControllers[col] : null;

    public bool MovePossible()
    {
        UpdateSimpleData();
        return ShuffleController.MovePossible();
    }

    public void ShuffleBoard() => ShuffleController.Shuffle();

    /// <summary>Something has made room. The train takes it first.</summary>
    public void OnItemMatch()
    {
        CycleFall();
        TrainController?.OnUpdate();
    }

    private void ResetCycle()
    {
        _holds.Clear();
        (_checkPause, _fallStop) = (null, null);
        (_fallSwitch, _isFallDue, Falling, GamePaused) = (default, false, false, false);
    }

    private void OnNotReady() => IsReady = false;

    private void OnBoardReady()
    {
        // An entry that a replay cut short calls back together with the new one.
        if (IsReady)
            return;
        IsReady = true;
        MatchController.ForceCheck();
        CycleFall(0);
        MainGameEventID.PlayLevel.BroadcastEvent();
    }

    protected override void OnFrame()
    {
        _touchController.Update();
        if (IsSettled)
            return;
        ItemManager.UpdateMoves(Clock.DeltaTime);
        _fallSwitch = _fallSwitch.After(Clock.DeltaTime, IsHeld(HoldType.NewFalls));
        if (!IsReady || !_isFallDue || IsHeld(HoldType.AllFalls))
            return;
        Falling = ReUpdateFallControllers();
        if (!Falling && _fallSwitch.State && _holds.Count == 0 && !MatchController.ForceCheck())
            EndTurn();
    }

    private bool ReUpdateFallControllers()
    {
        if (_calculateSpawn && _fallSwitch.State)
        {
            _calculateSpawn = false;
            CalculateSpawn();
        }
        var isFalling = false;
        foreach (var column in _fallControllers)
            isFalling |= column.OnUpdate(_fallSwitch);
        return isFalling;
    }

    private void EndTurn()
    {
        _isFallDue = false;
        if (!GamePaused && !MovePossible())
            ShuffleBoard();
        GameManager.Instance!.GameStateCheck();
    }
}
