using System;

namespace Nimbril;

/// <content>What the player has bought, and for how much.</content>
public static partial class GamePrefs
{
    private const string TotalMoneyKey = "TotalIAPMoney";

    /// <summary>In whole units of the currency.</summary>
    public static int SumUserBuy
    {
        get => UserData.IAPTotalPrice;
        set
        {
            UserData.IAPTotalPrice = value;
            Messenger.Broadcast(EventID.SumIAPChanged, value);
        }
    }

    /// <summary>The sum that decides which weekend offer shows; the offer itself may lower it.</summary>
    public static int SumUserBuyToShowWeekend
    {
        get => UserData.IAPTotalPriceWeekend;
        set
        {
            var group = Configs.GetIndexWeekendGroup(UserData.IAPTotalPriceWeekend);
            UserData.IAPTotalPriceWeekend = value;
            if (Configs.GetIndexWeekendGroup(value) != group)
                LogShowWeekendOffer = true;
        }
    }

    public static int BoughtIAPCount { get => UserData.IAPBuyCount; set => UserData.IAPBuyCount = value; }
    public static DateTime? LastPurchasedTime
    {
        get => UserData.LastPurchasedTime.WithinWait();
        set => UserData.LastPurchasedTime = value;
    }
    public static string ExtraBundle { get => UserData.ExtraBundle; set => UserData.ExtraBundle = value; }

    public static bool IsBuyBundle299
    {
        get => UserData.IsOn(UserDataIAPFlags.BoughtBundle299);
        set => UserData.SetOn(UserDataIAPFlags.BoughtBundle299, value);
    }
    public static bool IsBuyCoinLimitedTime
    {
        get => UserData.IsOn(UserDataIAPFlags.BuyCoinLimitedTime);
        set => UserData.SetOn(UserDataIAPFlags.BuyCoinLimitedTime, value);
    }
    public static bool IsBuySuperOffer
    {
        get => UserData.IsOn(UserDataIAPFlags.BuySuperOffer);
        set => UserData.SetOn(UserDataIAPFlags.BuySuperOffer, value);
    }
    public static bool BoughtSuperOfferUnder60
    {
        get => UserData.IsOn(UserDataIAPFlags.BoughtSuperOfferUnderLevel60);
        set => UserData.SetOn(UserDataIAPFlags.BoughtSuperOfferUnderLevel60, value);
    }
    public static int SessionBought2999 { get => UserData.SessionBought2999; set => UserData.SessionBought2999 = value; }

    /// <summary>With the cents, on this device only. What earlier versions have summed up in the preferences still counts.</summary>
    public static float TotalIAPMoney => LocalPrefs.GetFloat(TotalMoneyKey) + UserData.IAPMoney;

    /// <summary>Among the player's values, so that it is saved with the purchase.</summary>
    public static void AddIAPMoney(float money) => UserData.IAPMoney += money;

    public static void SetSumUserBuy(float newPrice)
    {
        var price = (int)MathF.Round(newPrice);
        SumUserBuy += price;
        SumUserBuyToShowWeekend += price;
        SetInstanceOffer(price);
        LuckyRatioController.OnBuyIAP(price);
    }

    public static void AddBuyPackage(TypeIAP typeIAP)
        => UserData.IAPPackageNames += UserData.IAPPackageNames.Length == 0 ? typeIAP : $"|{typeIAP}";
}
