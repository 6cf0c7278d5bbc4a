using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

public interface IClaimReward
{
    void SetData(ItemData itemData);

    /// <summary>Shows this many times as much, and grants what that adds.</summary>
    void MultipleReward(int rate);

    /// <summary>Sends its item flying, once.</summary>
    void CollectReward();
}

/// <summary>A cell of the reward popup. It grows into its row, so that its neighbours slide aside.</summary>
public sealed class ItemClaimReward : SetActivableObject, IClaimReward
{
    private const float DurationSizeDelta = 0.3f;
    private const float Size = 180;

    private GameObject _effect = null!;
    private ItemReward _itemReward = null!;
    private Vector3 _position;
    private bool _hasData;

    public void Build()
    {
        _effect = gameObject.Sized(Size, Size).RectChild("Glow").Image("ui/glow").Sized(Size * 1.2f, Size * 1.2f)
            .With<Spinner>(static spinner => spinner.Speed = 25);
        _effect.GetComponent<Image>()!.RaycastTarget = false;
        _itemReward = gameObject.RectChild("Reward").RewardItem(Size - 20);
    }

    public void SetData(ItemData itemData)
    {
        _hasData = true;
        _itemReward.SetData(itemData);
        _effect.SetActive(false);
        this.StopAllActions();
        var growing = CallFuncFloat.Create(FloatController.CreateLerp(0, 1, DurationSizeDelta), Grow);
        this.PlayAction(Sequence.Create(growing, () => _effect.SetActive(true))).SetDeltaTimeType(DeltaTimeType.Unscaled);
        SoundManager.PlaySound(SoundFactory.CollectItemReward);
    }

    public void MultipleReward(int rate)
    {
        _itemReward.MultipleReward(rate);
        _itemReward.PlayAction(Punch.Create(_itemReward.transform, 0.25f, 0.5f, 4));
    }

    public void KeepPosition() => _position = transform.Position;

    public void CollectReward()
    {
        if (!_hasData)
            return;
        _hasData = false;
        Messenger.Broadcast(EventID.CollectReward, _itemReward.Data, _position);
    }

    private void Grow(float share)
    {
        gameObject.Rect!.Size = new Vector2(Size * Easers.QuadOut(share), Size);
        _itemReward.gameObject.Scaled(Easers.BackOut(share));
    }
}
