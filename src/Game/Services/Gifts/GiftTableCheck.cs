using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;

namespace Nimbril;

internal sealed class GiftTableCheck : ConfigCheck
{
    public override void Run() => Expect("Gift", LocalRemoteService.HasConfig<ListGift>("Gift"));
}
