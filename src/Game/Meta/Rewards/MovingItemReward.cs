using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>One flying icon: it pops out beside where the reward was, then darts to the counter.</summary>
public sealed class MovingItemReward : SetActivableObject
{
    private const float Size = 64;
    private const float StartScale = 0.7f;
    private const float ScaleFactor = 1.2f;
    private const float DurationFade = 0.1f;
    private const float DurationScale = 0.2f;
    private const float DurationMove = 0.25f;
    private const float DurationMove2 = 0.4f;

    private Image _imageIcon = null!;
    private MovingItemRewardData _movingData;
    private int _share;

    public static MovingItemReward Create(GameObject parent)
    {
        var icon = parent.RectChild("Icon").Image(Color.White).Sized(Size, Size).AddComponent<MovingItemReward>();
        icon._imageIcon = icon.GetComponent<Image>()!;
        (icon._imageIcon.PreservesAspect, icon._imageIcon.RaycastTarget) = (true, false);
        return icon;
    }

    /// <summary>Waits unseen at the start.</summary>
    public void SetSprite(MovingItemRewardData movingData, int share, Sprite? sprite)
    {
        (_movingData, _share) = (movingData, share);
        _imageIcon.Sprite = sprite;
        SetAlpha(0);
        gameObject.Scaled(StartScale).transform.Position = movingData.StartPosition;
        // Its last flight may have been corrected on the way.
        GetComponent<MovingEnd>()?.Destroy();
        SetActive(true);
    }

    public void MoveItem(Vector3 scatterPoint, Callback onArrived)
    {
        this.PlayAction(CallFuncFloat.Create(FloatController.CreateLerp(0, 1, DurationFade), SetAlpha));
        this.ScaleTo(ScaleFactor, DurationScale);
        this.MoveTo(scatterPoint, DurationMove, Easers.SineIn, () => MoveToTarget(onArrived));
    }

    /// <summary>Hides, and gives the counter its share.</summary>
    public void Land()
    {
        if (this.Exists())
        {
            this.StopAllActions();
            SetActive(false);
        }
        Messenger.Broadcast(EventID.ItemChanged, _movingData.ItemType, _share);
    }

    private void MoveToTarget(Callback onArrived)
    {
        SoundManager.PlaySound(SoundFactory.CollectItemReward);
        MovingEnd.Add(gameObject, _movingData.EndPosition);
        this.MoveTo(_movingData.EndPosition.Position, DurationMove2, Easers.SineOut, () =>
        {
            SoundManager.PlaySound(SoundFactory.CollectItemReward);
            this.ScaleTo(1, DurationScale, onArrived);
        });
    }

    private void SetAlpha(float alpha) => _imageIcon.Color = Color.White.WithAlpha(alpha);
}
