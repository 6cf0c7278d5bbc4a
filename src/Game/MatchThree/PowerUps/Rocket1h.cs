using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>The two halves of a rocket in flight. Nothing starts to fall until both have left the board.</summary>
public sealed class Rocket1h : Component
{
    /// <summary>In world units: beyond the edge of any window.</summary>
    private const float MoveDistance = 20;

    /// <summary>Lets the smoke clear.</summary>
    private const float ItemRemoveDelay = 2.5f;

    private ItemDestroyer[] _frags = [];

    internal void Build() => _frags = [AddFragment(0), AddFragment(180)];

    private ItemDestroyer AddFragment(float angle)
    {
        var fragment = gameObject.Child("fragment").Turned(angle);
        fragment.Child("trail").At(-0.4f, 0).Trail("smoke", 60, EffectPaints.Smoke, EffectPaints.Gold, EffectPaints.Orange);
        fragment.With<SpriteRenderer>(static picture =>
            (picture.Sprite, picture.SortingLayerId, picture.SortingOrder) = (Config.GetSprite("rocket-half"), SortingLayers.EffectID, 1));
        return fragment.AddComponent<ItemDestroyer>();
    }

    public void Init(Cell origin, Direction direction)
    {
        transform.LocalAngle = direction.IsVertical() ? 90 : 0;
        _frags[0].Init(origin, direction);
        _frags[1].Init(origin, direction.Inverse());
        StartRoutine(Fly());
    }

    private IEnumerator<Pause> Fly()
    {
        var board = BoardManager.Instance;
        var distance = 0f;
        using (board.Hold(HoldType.NewFalls))
        {
            while (!_frags[0].OutOfBound || !_frags[1].OutOfBound)
            {
                yield return Pause.NextFrame;
                Advance(ref distance);
            }
            board.OnItemMatch();
        }
        while (distance < MoveDistance)
        {
            yield return Pause.NextFrame;
            Advance(ref distance);
        }
        yield return Pause.Seconds(ItemRemoveDelay);
        GetComponent<EffectController>()!.ReturnToPool();
    }

    private void Advance(ref float distance)
    {
        distance += MovementConfig.RocketSpeed * Clock.DeltaTime;
        foreach (var fragment in _frags)
            fragment.FlyTo(distance);
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        foreach (var fragment in _frags)
            fragment.transform.ResetocalPosition();
    }
}
