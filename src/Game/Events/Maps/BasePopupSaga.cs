using System;
using System.Collections.Generic;
using Nimbril;
using Pellwright;

public interface IPopupEventSaga : IPopup;

/// <summary>Tells a <see cref="BasePopupSaga"/> on the same object of its event.</summary>
public interface IGetSagaInfo
{
    DateTime? EndTime { get; }

    Type PopupType { get; }

    List<ItemData>? GetRewardInZone(int indexZone);

    IChallenge? GetChallenge();
}

/// <summary>The frame for any event map that an <see cref="IGetSagaInfo"/> names. It opens and closes without a sound.</summary>
public abstract class BasePopupSaga : PopupEventMap, IPopupEventSaga
{
    public override Type PopupType => GetComponent<IGetSagaInfo>()?.PopupType ?? base.PopupType;

    public override bool CanPlaySound => false;

    private IGetSagaInfo Info => GetComponent<IGetSagaInfo>()!;

    protected override IChallenge? GetMap() => Info.GetChallenge();

    protected override List<ItemData>? GetRewardInZone(int indexZone) => Info.GetRewardInZone(indexZone);

    public override void OnOpenPopup()
    {
        CountDownTo(Info.EndTime);
        base.OnOpenPopup();
    }
}
