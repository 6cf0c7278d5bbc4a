namespace Nimbril;

/// <summary>An offer of the home screen that is one popup.</summary>
public abstract class HomeOffer<T> : HomeOffer where T : class, IPopupOffer
{
    public override void Run(Callback done) => PanelHelper.GetInstanceOr<T>(done)?.OnShow(done);
}

[HomeOffer(20)]
internal sealed class LimitedHomeOffer : HomeOffer<ILimitedOffer>
{
    public override bool IsDue => Configs.CanShowLimitedPack;
}

[HomeOffer(30)]
internal sealed class InstanceHomeOffer : HomeOffer<IInstanceOffer>
{
    public override bool IsDue => GamePrefs.HasInstanceOffer();
}

[HomeOffer(40)]
internal sealed class WeekendHomeOffer : HomeOffer<IWeekendOffer>
{
    public override bool IsDue => !MainMenu.HasBlackFriday && Configs.HasWeekendOffer;
}

[HomeOffer(50)]
internal sealed class BlackFridayHomeOffer : HomeOffer<IPopupBlackFriday>
{
    public override bool IsDue => MainMenu.HasBlackFriday;
}

[HomeOffer(80, InTurn = true)]
internal sealed class OneTimeHomeOffer : HomeOffer<IOneTimeOffer>
{
    public override void Run(Callback done)
    {
        if (Configs.CanShowTwoPack)
            PanelHelper.GetInstanceOr<IOffer2Pack>(done)?.OnShow(done);
        else
            base.Run(done);
    }
}
