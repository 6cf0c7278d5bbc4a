using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>A new star: it falls into the middle of the screen, wobbles, and flies into the chest.</summary>
public sealed class MovingStarItem : SetActivableObject
{
    private const float DurationMove = 0.3f;
    private const float DurationMove2 = 0.5f;
    private const float DurationScaleDown = 0.8f;
    private const float DurationScaleUp = 0.25f;
    private const float DurationRotate = 0.35f;
    private const float DurationPause = 0.3f;
    private const float ScaleRate = 0.7f;

    private static FloatDiagram RotateStarDiagram => new(0, 0, 0.25f, -20, 0.5f, 0, 0.75f, 20, 1, 0);

    /// <param name="rest">Where it wobbles, in the world.</param>
    public void MoveItem(Vector3 rest, Transform target, Callback onLanded)
    {
        GetComponent<Image>()!.Color = Color.White.WithAlpha(0);
        gameObject.Scaled(ScaleRate).SetActive(true);
        transform.Position = rest with { X = 0, Y = 1.5f };
        this.FadeTo(1, 0.1f, RendererType.Image);
        this.ScaleTo(1, DurationScaleUp);
        this.MoveTo(rest, DurationMove, Easers.SineIn, () =>
        {
            this.Rotate(DiagramFloatController.Create(RotateStarDiagram, DurationRotate));
            // It hangs on the chest, which may move when the window changes.
            this.MoveTo(rest, DurationRotate + DurationPause, FlyIn);
        });

        void FlyIn()
        {
            SoundManager.PlaySound(SoundFactory.CollectItemReward);
            MovingEnd.Add(gameObject, target);
            this.MoveTo(target.Position, DurationMove2, Easers.SineOut);
            this.ScaleTo(0, DurationScaleDown, () =>
            {
                SoundManager.PlaySound(SoundFactory.CollectItemReward);
                SetActive(false);
                onLanded();
            });
        }
    }
}
