namespace Nimbril;

/// <summary>Nobody stands in a ranking without a name.</summary>
[LoadingStep(820)]
internal sealed class RandomNameStep : LoadingStep
{
    public override bool IsDue => string.IsNullOrEmpty(GamePrefs.UserName);

    public override void Run(Callback done)
    {
        var hasSocialName = GamePrefs.AvatarID < 0 && !string.IsNullOrEmpty(GamePrefs.FacebookName);
        GamePrefs.UserName = hasSocialName ? GamePrefs.FacebookName : Helper.RandomUserName();
        if (CurrentPlayer.IsGuest)
            UserData.BeginGuest();
        done();
    }
}
