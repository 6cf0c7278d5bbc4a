using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>
/// A finger on the board, taken only while the board rests. The level controller decides what it means.
/// </content>
public sealed partial class Board
{
    /// <summary>
    /// A second press that comes sooner, on the same cell or just across its edge, belongs to a double click, and must not spend a move.
    /// </summary>
    private const float DoubleClickTime = 0.5f;

    private static readonly Vector3 _offBoard = new(1000, 1000, 0);

    private bool _isTouchPressed;
    private bool _isMainGamePressed;
    private bool _isCellPressed;
    private int _touchRow;
    private int _touchColumn;
    private Vector2 _pressPoint;
    private double _pressTime;

    public bool Interactable { get; set; } = true;

    /// <summary>Off while a booster is chosen: its overlay lies over the board then.</summary>
    public bool IgnoresTouchesOverUi { get; set; } = true;

    private bool IsCovered => IgnoresTouchesOverUi && Input.IsOverUi;

    private void UpdateInput()
    {
        if (Input.SteadyTouch is not { } touch)
            return;
        // A question may come up while the finger is down.
        var position = IsCovered ? _offBoard : ScreenToWorldPoint(touch.Position);
        if (touch.Phase == TouchPhase.Began)
        {
            if (IsDoubleClick(position))
            {
                AnswerEarlyTouch(position);
                // Who drums on the board to hurry it goes on for a moment.
                if (Clock.Time - _hurryTime < DrummingTime && Clock.Time - _playTime < LongestDrumming)
                    _pressTime = _hurryTime = Clock.Time;
            }
            else
            {
                _isTouchPressed = OnTouchPressed(position);
                if (_isTouchPressed)
                    (_pressPoint, _pressTime) = (touch.Position, Clock.Time);
            }
        }
        else if (!_isTouchPressed)
        {
            return;
        }
        else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            OnTouchReleased(position);
            _isTouchPressed = false;
        }
        else
        {
            _isTouchPressed = OnTouchMoved(position);
        }
    }

    private bool IsDoubleClick(Vector3 position)
    {
        if (Clock.Time - _pressTime >= DoubleClickTime)
            return false;
        // What lay over the board may have moved the camera.
        var first = ScreenToWorldPoint(_pressPoint);
        GetCell(first, out var firstRow, out var firstColumn);
        GetCell(position, out var row, out var column);
        return (row, column) == (firstRow, firstColumn) || Vector3.Distance(position, first) < _cellSize / 4;
    }

    private static Vector3 ScreenToWorldPoint(Vector2 screenPosition) => Context.MainCamera!.ScreenToWorld(screenPosition) with { Z = 0 };

    private void NoticeTouch()
    {
        if (Input.SteadyTouch is not { Phase: TouchPhase.Began } touch)
            return;
        // The first half of a double click may close what lies over the board.
        if (IsCovered)
            (_pressPoint, _pressTime) = (touch.Position, Clock.Time);
        else if (!Interactable && _currentState == State.Active)
            AnswerEarlyTouch(ScreenToWorldPoint(touch.Position));
    }

    /// <summary>A deployer that can't take a car yet still shows that it felt the tap.</summary>
    private void AnswerEarlyTouch(Vector3 position)
    {
        GetCell(position, out var row, out var column);
        if (GetCell(row, column)?.GetDeployer() is not { } deployer)
            return;
        deployer.PlaySquash();
        SoundManager.PlaySound(SoundFactory.NotYet);
    }

    private bool OnTouchPressed(Vector3 position)
    {
        if (!Interactable)
            return false;
        GetCell(position, out var row, out var column);
        _isCellPressed = OnCellPressed(row, column);
        if (_isCellPressed)
            (_touchRow, _touchColumn) = (row, column);
        return _isCellPressed;
    }

    private bool OnCellPressed(int row, int column)
        => HasCell(row, column) && (_isMainGamePressed = _mainGame.OnCellPressed(row, column));

    private bool OnTouchMoved(Vector3 position)
    {
        if (!Interactable)
            return false;
        GetCell(position, out var row, out var column);
        if (row != _touchRow || column != _touchColumn)
        {
            if (!_isMainGamePressed || _mainGame.OnCellMoved(row, column))
                (_touchRow, _touchColumn) = (row, column);
            else
                _isCellPressed = false;
        }
        return _isCellPressed;
    }

    private void OnTouchReleased(Vector3 position)
    {
        if (!Interactable || !_isCellPressed)
            return;
        GetCell(position, out var row, out var column);
        // A press that sent nothing is no half of a double click.
        if (_isMainGamePressed && !_mainGame.OnCellReleased(row, column))
            _pressTime = double.NegativeInfinity;
        _isMainGamePressed = false;
        _isCellPressed = false;
    }
}
