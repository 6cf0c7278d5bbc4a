using System;
using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <summary>The copy of an account with the platform's own game service. There is no storage behind it: loading and saving fail.</summary>
public sealed class AndroidCloudController : GroupedCloudController
{
    public override string UserID => SocialHelper.UserID;

    public override bool Authenticated => SocialHelper.Authenticated;

    public override void Authenticate(AuthenticateCallback callback, float timeout) => SocialHelper.Authenticate(callback, timeout);

    protected override void Load(GroupFlags groupFlags, Action<ErrorCode> callback) => callback(ErrorCode.Unknown);

    protected override void Save(int minDirtyPoints, Action<bool, ErrorCode> callback) => callback(true, ErrorCode.Unknown);
}
