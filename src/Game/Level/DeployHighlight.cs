using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Shows a lane: a band over all of it at once, and a frame up to where the car would end.</summary>
public sealed class DeployHighlight : Component
{
    private const float Duration = MainGame.DeployHighlightDuration;

    private readonly LerpFloatController _backgroundAlphaController = new();
    private readonly LerpFloatController _borderAlphaController = new();
    private readonly LerpFloatController _borderWidthController = new();
    private readonly LerpFloatController _borderHeightController = new();
    private float _cellSize;
    private float _backgroundAlpha;
    private float _borderAlpha;
    private Vector2 _borderSize;
    private ActionX? _currentAction;
    private Deployer? _deployer;
    private Cell? _lastCell;
    private bool _isReleased;

    public SpriteRenderer Background { get; set; } = null!;

    public SpriteRenderer Border { get; set; } = null!;

    /// <summary>Glows on the deployer under the finger.</summary>
    public GameObject DeployTouch { get; set; } = null!;

    public void Construct(float cellSize)
    {
        _cellSize = cellSize;
        (_backgroundAlpha, _borderAlpha) = (Background.Color.A, Border.Color.A);
        DeployTouch.SetActive(false);
        gameObject.SetActive(false);
    }

    public void OnTouchPressed(BaseCell startCell, BaseCell lastCell, Direction direction, Color color)
    {
        _lastCell = lastCell as Cell;
        Play(null);
        Background.Color = color;
        _backgroundAlpha = color.A;
        Place(Background, startCell, lastCell, direction);
        Background.gameObject.SetActive(true);
        OnCellSelected(startCell);
        Border.gameObject.SetActive(false);
        _isReleased = false;
        gameObject.SetActive(true);
    }

    public void OnTouchHold(BaseCell startCell, BaseCell endCell, Direction direction)
    {
        var isOnLane = direction.IsHorizontal() ? endCell.Row == startCell.Row : endCell.Column == startCell.Column;
        _borderSize = Place(Border, startCell, isOnLane ? endCell : _lastCell ?? endCell, direction);
        Border.gameObject.SetActive(true);
        var grown = _borderSize + new Vector2(2 * MainGame.DeployHighlightExpand);
        _borderAlphaController.Construct(0, _borderAlpha, Duration);
        _borderWidthController.Construct(grown.X, _borderSize.X, Duration);
        _borderHeightController.Construct(grown.Y, _borderSize.Y, Duration);
        Play(CreateBorderAction());
    }

    /// <summary>The band stays a moment longer when the car is on its way.</summary>
    public void OnTouchReleased() => Hide(MainGame.DeployHighlightHideDelayTime);

    public void OnTouchCanceled() => Hide(0);

    private void Hide(float delay)
    {
        // It goes from as far as it has come; forced to its end, a fading band would vanish and flash up again.
        _currentAction?.Stop();
        _isReleased = true;
        _deployer?.OnReleased();
        _deployer = null;
        DeployTouch.SetActive(false);
        _backgroundAlphaController.Construct(0, _backgroundAlpha, Duration, Background.Color.A, toEnd: false);
        var fade = Sequence.Create(Delay.Create(delay), Fade.Create(Background, _backgroundAlphaController));
        if (!Border.gameObject.ActiveSelf)
        {
            Play(fade);
            return;
        }
        var end = _borderSize + new Vector2(MainGame.DeployHighlightExpand);
        _borderAlphaController.Construct(0, _borderAlpha, Duration, Border.Color.A, toEnd: false);
        _borderWidthController.Construct(_borderSize.X, end.X, Duration, Border.Size.X, toEnd: true);
        _borderHeightController.Construct(_borderSize.Y, end.Y, Duration, Border.Size.Y, toEnd: true);
        Play(Parallel.Create(fade, CreateBorderAction()));
    }

    private ActionX CreateBorderAction() => Parallel.Create(
        Fade.Create(Border, _borderAlphaController),
        Resize.Create(Border, _borderWidthController, _borderHeightController));

    private void Play(ActionX? action)
    {
        _currentAction?.Stop(true);
        _currentAction = action;
        action?.Play();
    }

    protected override void OnFrame()
    {
        if (_currentAction is null || !_currentAction.Update(Clock.DeltaTime))
            return;
        _currentAction = null;
        if (_isReleased)
            gameObject.SetActive(false);
    }

    private void OnCellSelected(BaseCell cell)
    {
        _deployer?.OnReleased();
        _deployer = cell.GetDeployer();
        if (_deployer is null)
            return;
        DeployTouch.transform.Position = cell.Position;
        DeployTouch.SetActive(true);
        _deployer.OnPressed();
    }

    private Vector2 Place(SpriteRenderer renderer, BaseCell startCell, BaseCell endCell, Direction direction)
    {
        var length = _cellSize * (startCell.GetDistance(endCell) + 1);
        renderer.Size = direction.IsHorizontal() ? new Vector2(length, _cellSize) : new Vector2(_cellSize, length);
        renderer.transform.Position = (startCell.Position + endCell.Position) / 2;
        return renderer.Size;
    }
}
