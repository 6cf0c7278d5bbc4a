using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface IDropItem
{
    void DropItem();
}

/// <summary>Lets something fall onto its place and squash there.</summary>
public sealed class DropItemOnMap : SetActivableObject, IDropItem
{
    private const int ScaleAppearFactor = 3;

    private ActionBehaviour? _falling;

    public Transform DropTarget { get; set; } = null!;

    public float DeltaDropY { get; set; } = 300;

    public float DurationDrop { get; set; } = 0.2f;

    public float DurationScale { get; set; } = 0.05f;

    public bool CanPlaySound { get; set; } = true;

    public void DropItem()
    {
        _falling.OrNull()?.Stop(forceEnd: true);
        var place = DropTarget.LocalPosition;
        var (appeared, squashed, end) = (DurationDrop / ScaleAppearFactor, DurationDrop + DurationScale, DurationDrop + 2 * DurationScale);
        var height = Curve.Smooth((0, DeltaDropY), (DurationDrop, 0));
        var squash = new Squash(Curve.Smooth((0, 0), (appeared, 1), (DurationDrop, 1), (squashed, 1.2f), (end, 1)),
            Curve.Smooth((0, 0), (appeared, 1), (DurationDrop, 1), (squashed, 0.8f), (end, 1)));
        Pose(0);
        SetActive(true);
        if (CanPlaySound)
            SoundManager.PlaySound(SoundFactory.DropItemMap);
        _falling = this.PlayAction(CallFuncFloat.Create(FloatController.CreateLerp(0, end, end), Pose));

        void Pose(float time)
            => (DropTarget.LocalPosition, DropTarget.LocalScale) = (place with { Y = place.Y + height.Evaluate(time) }, squash.At(time));
    }
}
