/*
 * Gives a car another colour, with or without showing the change. ChangeColor swaps the sprites at
 * once and lays a cover with the old picture on top, which then empties from full to nothing.
 * PlayChangeColorAction is static and needs just a position and a sprite, so it works without a
 * car.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Changing colour: the old picture sinks and uncovers the new one from above.</content>
public sealed partial class Car
{
    public void SetColor(EntityColor color)
    {
        _color = color;
        SetSprites(Sprites);
    }

    /// <summary>The answer is how long the change shows.</summary>
    public float ChangeColor(EntityColor color)
    {
        // Told before SetColor, while the car still has its old colour.
        if (!InfoOnly)
            _board.OnCarChangeColor(this, color);
        // Read now, as SetColor replaces it.
        var oldSprite = _car?.Sprite;
        SetColor(color);
        return PlayChangeColorAction(transform.Position, oldSprite, _direction, EffectFactory.Instance!.MonoCarChange, InfoOnly, null);
    }

    public static float PlayChangeColorAction(
        Vector3 position, Sprite? oldSprite, Direction direction, GameObject? effect, bool isInfo, Callback? callback)
    {
        const float timeFactor = 7;
        const float epsilon = 0.1f;
        var parent = GetEffectParent(isInfo);
        // With nothing to cover the car, the callback still runs, at once, and the time is 0.
        if (oldSprite is null || EffectFactory.Instance?.FilledSprite.Create(parent, position) is not { } cover)
        {
            callback?.Invoke();
            return 0;
        }
        var sprite = cover.GetComponent<FilledSprite>()!;
        sprite.Construct(oldSprite, Configs.BoardCellSize, FillOriginType.Bottom, 1, direction == Direction.Left);

        var isEffectShown = false;
        var controller = MathLerpFloatController.Create(1, 0, timeFactor, epsilon);
        var duration = controller.Duration;
        cover.PlayAction(ActionCallFunc.Create(CallFuncFloat.Create(controller, fill =>
        {
            sprite.FillAmount = fill;
            // The effect appears once, as the cover falls below half: 0.6 does nothing, 0.45
            // copies it, and later values stop here.
            if (isEffectShown || fill >= 0.5f || effect is null)
                return;
            isEffectShown = true;
            effect.Copy(parent).transform.Position = position;
        }), callback)).SetFinishType(FinishType.DestroyGameObject);
        return duration;
    }
}
