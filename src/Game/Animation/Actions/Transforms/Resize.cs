/*
 * Drives width and height through a SizeAdapter from two float controllers, or from one that
 * serves both sides. OnPlay shows the starts, OnUpdate steps the controllers, and the action is
 * over when both have finished.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>Changes the area that something fills, both sides alike or each by itself.</summary>
public sealed class Resize : ActionX
{
    private readonly SizeAdapter _sizeAdapter;
    private readonly FloatController _widthController;
    private readonly FloatController _heightController;

    private Resize(SizeAdapter sizeAdapter, FloatController widthController, FloatController heightController)
        => (_sizeAdapter, _widthController, _heightController) = (sizeAdapter, widthController, heightController);

    /// <summary>
    /// One controller for both sides must be stepped only once per update. Stepped twice with 0.1,
    /// it would move on by 0.2 and run at double speed.
    /// </summary>
    private bool IsUniform => _widthController == _heightController;

    public static Resize Create(SizeAdapter sizeAdapter, FloatController controller) => new(sizeAdapter, controller, controller);

    public static Resize Create(SizeAdapter sizeAdapter, FloatController widthController, FloatController heightController)
        => new(sizeAdapter, widthController, heightController);

    public static Resize Create(SpriteRenderer spriteRenderer, FloatController widthController, FloatController heightController)
        => new(SizeAdapter.Create(spriteRenderer), widthController, heightController);

    protected override bool OnPlay()
    {
        _sizeAdapter.SetSize(_widthController.Start, _heightController.Start);
        return IsOver();
    }

    protected override bool OnUpdate(float deltaTime)
    {
        var width = _widthController.Update(deltaTime);
        _sizeAdapter.SetSize(width, IsUniform ? width : _heightController.Update(deltaTime));
        return IsOver();
    }

    /// <summary>
    /// The side that is done first goes on being updated until the other is done too.
    /// </summary>
    private bool IsOver() => _widthController.Finished && _heightController.Finished;

    protected override void OnStop(bool forceEnd)
    {
        if (!forceEnd)
            return;
        // A side whose controller has no end keeps its present size.
        var size = _sizeAdapter.GetSize();
        _sizeAdapter.SetSize(new Vector2(
            _widthController.GetEnd(out var width) ? width : size.X,
            _heightController.GetEnd(out var height) ? height : size.Y));
    }

    public override void Reset()
    {
        base.Reset();
        // Only rewinds the controllers; the start size is shown again by the next OnPlay.
        _widthController.Reset();
        if (!IsUniform)
            _heightController.Reset();
    }
}
