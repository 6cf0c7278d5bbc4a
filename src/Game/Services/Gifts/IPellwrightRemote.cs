using Nimbril;

namespace Harrowkin.Remote.Pellwright;

public interface IPellwrightRemote
{
    /// <summary>Exactly one of the callbacks is called. A code works once for a player.</summary>
    void GetGift(string giftCode, Callback<GiftConfig> onGetGiftSuccess, Callback<string> onGiftConsumed,
        Callback<string> onGiftNotAvailable, Callback<string> onGiftReachLimit, Callback<string> onGetGiftFail);
}
