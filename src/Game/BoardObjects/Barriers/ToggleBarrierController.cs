using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed class ToggleBarrier : BaseBarrier
{
    public override EntityType Type => EntityType.ToggleBarrier;

    public override bool StirsBoard => false;

    public override bool HasBonusScore() => false;
}

/// <summary>An arm over one cell. A hit on its post opens it; after each move it shuts again unless something stands there.</summary>
public sealed class ToggleBarrierController : ArmController
{
    public const float BlockDuration = 0.1f;

    private const int TaskPriority = 30;

    private static readonly PerGame<List<ToggleBarrierController>> _controllers = new(() => []);

    private GameObject _lamp = null!;
    private ToggleBarrier _bar = null!;
    private BaseCell? _barCell;
    private ActionBehaviour? _motion;
    private float _fullSize;

    public bool IsOpen { get; private set; }

    /// <param name="length">Below 1 it begins open.</param>
    public void Construct(BaseCell?[,] cells, int row, int column, Direction direction, int length)
    {
        IsOpen = length < 1;
        Construct<ToggleBarrier>(cells, row, column, direction, 1);
        _barCell = GetBodyCells(1)[0];
        _bar = AddBody<ToggleBarrier>(IsOpen ? null : _barCell);
        PlaceArm();
        _fullSize = Size;
        if (IsOpen)
            Size = HeadSize;
        _lamp = gameObject.GetChild("Lamp")!;
        _lamp.SetActive(IsOpen);
        if (Head.InfoOnly)
            return;
        _controllers.Value.Add(this);
        if (Entity.HasStatic(EntityType.ToggleBarrier))
            return;
        Entity.AddStatic(EntityType.ToggleBarrier, static () => _controllers.Value.Clear());
        Board.Instance.AddTaskOnFinished2(TryBlocks, TaskPriority);
    }

    public override float OnDamaged(int damage)
    {
        if (IsOpen)
            return -1;
        _bar.RemoveFromCell();
        var resizeDuration = ZoomDuration + GetShrinkTime();
        Switch(isOpen: true, CreateOpening(resizeDuration));
        return ZoomDuration + resizeDuration;
    }

    private static void TryBlocks(Callback callback)
    {
        var isAny = false;
        if (MainGame.Instance.DeployedFromMoves)
        {
            foreach (var controller in _controllers.Value)
                isAny |= controller.TryBlock();
        }
        Entity.DelayCall(isAny ? BlockDuration + 0.1f : 0, callback);
    }

    private bool TryBlock()
    {
        if (!IsOpen || _barCell is not { HasObject: false })
            return false;
        _bar.transform.Position = _barCell.Position;
        _barCell.Add(_bar);
        Switch(isOpen: false, CreateResize(_fullSize, BlockDuration));
        return true;
    }

    private void Switch(bool isOpen, ActionX motion)
    {
        IsOpen = isOpen;
        SoundManager.PlaySound(SoundFactory.Barrier);
        _motion.OrNull()?.Stop(forceEnd: true);
        _motion = this.PlayAction(Sequence.Create(motion, () => _lamp.SetActive(isOpen)));
    }
}
