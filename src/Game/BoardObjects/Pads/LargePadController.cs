/*
 * Shared base for pads of six cells: CreateLanding builds the whole arrival as one action, and
 * Land settles the container on the cells once it is down.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Two by three cells. Its aircraft flies inside a container that stands on the pad and plays the landing.</summary>
public abstract class LargePadController : PadController
{
    /// <summary>
    /// Gives (3, 2) when upright and (2, 3) when flat; the level check uses it too, so both must
    /// agree.
    /// </summary>
    public static (int Rows, int Columns) GetSize(bool isVertical) => isVertical ? (3, 2) : (2, 3);

    /// <summary>
    /// Calls back last, so the cells are already blocked when the turn goes on.
    /// </summary>
    protected void Land(GameObject container, Callback callback)
    {
        SortOnGround(container);
        AddObjectEntities(container);
        callback();
    }

    protected static ActionX CreateLanding(
        ActionX flight, GameObject container, AudioClip? sound, bool isVertical, AnimationEventType landed, Callback? landingCallback)
        => Sequence.Create(
            flight,
            CallFunc.Create(() =>
            {
                SoundTracker.PlaySound(sound, SoundStep);
                container.GetComponent<Animator>()!.SetTrigger(isVertical ? Triggers.Land2 : Triggers.Land);
            }),
            AnimationEventCallback.Create(container, landed, LandingTimeout, landingCallback));
}
