using System;
using Engine;

namespace Nimbril;

/// <content>An offer for a few hours, the larger the more the player has spent; only this many a day.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<CountNextTime2> _instanceOfferTime = new(static () =>
    {
        var record = UserData.InstanceOfferTime;
        record.Construct(RemoteConfig.InstanceOfferCount, RemoteConfig.InstanceOfferMinutes, RemoteConfig.InstanceOfferDuration);
        return record;
    });

    public static TypeIAP InstanceOfferType { get => (TypeIAP)UserData.InstanceOfferType; set => UserData.InstanceOfferType = (int)value; }

    /// <summary>Waits for a new day.</summary>
    public static TypeIAP InstanceOfferTypeTemp
    {
        get => (TypeIAP)UserData.InstanceOfferTypeTemp;
        set => UserData.InstanceOfferTypeTemp = (int)value;
    }

    public static CountNextTime2 InstanceOfferTime => _instanceOfferTime.Value;
    public static DateTime? InstanceOfferEndTime => InstanceOfferTime.EndTime;
    public static bool HasNewInstanceOffer => RemoteConfig.InstanceOfferEnabled && InstanceOfferTime.CheckNew();
    public static bool InstanceOfferActive => RemoteConfig.InstanceOfferEnabled && InstanceOfferType != TypeIAP.Non;

    /// <summary>The sum of all purchases decides, not this one.</summary>
    public static TypeIAP ToInstanceOffer(int purchasedPrice) => SumUserBuy switch
    {
        < 10 => TypeIAP.bundle_instance_2999,
        < 30 => TypeIAP.bundle_instance_3999,
        < 60 => TypeIAP.bundle_instance_7999,
        _ => TypeIAP.bundle_instance_9999,
    };

    public static void SetInstanceOffer(int purchasedPrice)
    {
        InstanceOfferTypeTemp = ToInstanceOffer(purchasedPrice);
        if (HasNewInstanceOffer)
            OpenWaitingOffer();
    }

    private static void OpenWaitingOffer()
    {
        InstanceOfferType = InstanceOfferTypeTemp;
        InstanceOfferTypeTemp = TypeIAP.Non;
        InstanceOfferTime.IsActive();
    }

    /// <summary>Opens the offer that waits, and closes the one whose time is over.</summary>
    public static bool HasInstanceOffer()
    {
        if (HasNewInstanceOffer && InstanceOfferTypeTemp != TypeIAP.Non)
        {
            OpenWaitingOffer();
            return true;
        }
        if (!HasNewInstanceOffer && !InstanceOfferActive)
            return false;
        if (!HasNewInstanceOffer && InstanceOfferTime.IsActive())
            return true;
        InstanceOfferType = TypeIAP.Non;
        return false;
    }

    /// <summary>After the offer was bought.</summary>
    public static void NextInstanceOffer()
    {
        InstanceOfferType = TypeIAP.Non;
        InstanceOfferTime.Next();
    }

    /// <summary>Makes an offer to a player who has bought something before, but nothing for days.</summary>
    public static void CheckLongtimePurchased()
    {
        var isLongAgo = LastPurchasedTime is { } last
            && TimeHelper.IsCurrentTimeOver(last.AddDays(RemoteConfig.DayPurchasedShowInstanceOffer));
        if (!isLongAgo || HasInstanceOffer())
            return;
        SetInstanceOffer(4);
        LastPurchasedTime = TimeHelper.CurrentDateTime;
    }
}
