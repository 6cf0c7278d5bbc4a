using System.Linq;
using Engine;
using Harrowkin.Utils;
using Nimbril;

namespace Harrowkin.Remote.Pellwright;

/// <summary>Looks a gift code up: first among those that the player has used, then in the operators' table.</summary>
public sealed class PellwrightRemoteService : IPellwrightRemote
{
    private const string Gifts = "Gift";
    private const string Consumed = "Gift_Consumed";

    public void GetGift(string giftCode, Callback<GiftConfig> onGetGiftSuccess, Callback<string> onGiftConsumed,
        Callback<string> onGiftNotAvailable, Callback<string> onGiftReachLimit, Callback<string> onGetGiftFail)
    {
        if (ServiceLocator.SharedInstance.Resolve<IRemoteService>(lazyInstance: true) is not { } remote)
        {
            Log.Error("Remote service is null");
            onGetGiftFail("Remote service is null");
            return;
        }
        remote.GetPlayerRemoteData(Consumed, consumed =>
        {
            if (consumed.Split(',').Contains(giftCode))
                onGiftConsumed(giftCode);
            else
                FindGift(consumed);
        }, () => FindGift(""), error => onGetGiftFail(error));

        void FindGift(string consumed)
            => remote.GetRemoteConfigData<ListGift>(Gifts, table => Answer(table, consumed), error => onGetGiftFail(error));

        void Answer(ListGift table, string consumed)
        {
            var gift = table.Gifts.Find(gift => gift.Code == giftCode);
            if (gift is null)
            {
                Log.Error($"Gift code {giftCode} not available");
                onGiftNotAvailable(giftCode);
            }
            else if (gift.LimitTime is -1 or > 0)
            {
                onGetGiftSuccess(gift);
                remote.SetPlayerRemoteData(Consumed, consumed.Length == 0 ? giftCode : $"{consumed},{giftCode}");
            }
            else
            {
                Log.Warning($"Gift code {giftCode} is reached limit");
                onGiftReachLimit(giftCode);
            }
        }
    }
}
