using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public static class ActionHelper
{
    /// <summary>For a text without a box of its own.</summary>
    private const float DefaultWidth = 630;
    private const float DefaultHeight = 182;

    /// <summary>Shows the sprites one after the other, each for the duration.</summary>
    public static ActionX CreateSpriteAnimation(SpriteRenderer spriteRenderer, Sprite?[] sprites, float frameDuration)
        => Sequence.Create(
            DelayCallFuncLoop.Create(frameDuration, 1, 0.02f, sprites.Length, index => spriteRenderer.Sprite = sprites[index]),
            Delay.Create(frameDuration));

    public static void PlayWriteText(GameObject go, string text, SpeedData speed, Callback<WriteText>? callback, bool checkSprite = false)
        => PlayWriteText(TextAdapter.Create(go), text, speed, callback, checkSprite);

    /// <summary>
    /// Lays the text out as it will stand at its end, so that no word jumps to the next line while it is written, and hands
    /// out the action that writes it.
    /// </summary>
    /// <param name="speed">Letters a second.</param>
    /// <param name="checkSprite">A number in brackets is a picture, written like one letter.</param>
    public static void PlayWriteText(
        TextAdapter textAdapter, string text, SpeedData speed, Callback<WriteText>? callback, bool checkSprite = false)
    {
        if (!textAdapter.ResizeEnabled)
            (textAdapter.Anchor, textAdapter.ResizeEnabled, textAdapter.MarginTop) = (Anchor.Left, true, 0);
        // Its box is laid out in this frame, and the text in the next.
        Manager.Instance.CallOnUpdate(() =>
        {
            var size = textAdapter.GameObject.OrNull()?.Rect?.Size ?? default;
            var (width, height) = size.X < 1 || size.Y < 1 ? (DefaultWidth, DefaultHeight) : (size.X, size.Y);
            var lines = textAdapter.GetTextWithLineEnding(text, width);
            textAdapter.Text = lines;
            Manager.Instance.CallOnUpdate(() =>
            {
                (textAdapter.Anchor, textAdapter.ResizeEnabled) = (Anchor.TopLeft, false);
                textAdapter.MarginTop = Math.Max(0, (height - textAdapter.TextSize.Y) / 2);
                callback?.Invoke(CreateWriteText(textAdapter, lines, speed, checkSprite));
            });
        });
    }

    private static WriteText CreateWriteText(TextAdapter textAdapter, string text, SpeedData speed, bool checkSprite)
    {
        if (!checkSprite || !text.GetTextWithSpriteIndex(out var withSprites, out var lengths))
            return WriteText.Create(textAdapter, text, CreateLength(text.Length));
        return WriteText.Create(textAdapter, withSprites!,
            FuncIntController.Create(CreateLength(lengths!.Count), step => lengths[Math.Max(0, step - 1)]));

        IntController CreateLength(int length) => LerpIntController.Create(1, length, speed.GetTime(length));
    }
}
