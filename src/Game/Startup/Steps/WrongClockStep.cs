namespace Nimbril;

/// <summary>
/// The clock may have been ahead at the last start, and is right again: the events go on that ended then. Waits need nothing here, see
/// <see cref="ExtensionMethods.WithinWait"/>.
/// </summary>
[LoadingStep(805)]
internal sealed class WrongClockStep : LoadingStep
{
    public override void Run(Callback done)
    {
        GamePrefs.ResumeSeason();
        GamePrefs.RollAndWinSaveData.Resume(RemoteConfig.RollAndWinId, RemoteConfig.RollAndWinEndTime);
        GamePrefs.DecoSimulationSaveData.Resume(RemoteConfig.DecoSimulationId, RemoteConfig.DecoSimulationEndTime);
        GamePrefs.ParkingJamSaveData.Resume(RemoteConfig.ParkingJamId, RemoteConfig.ParkingJamEndTime);
        GamePrefs.ResumeTournament();
        // As if it were today's: a member must earn nothing by turning the clock back.
        if (GamePrefs.LastDayReceiveMembershipRewards > TimeHelper.Now.AddDays(1))
            GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        // The daily gifts begin a day later.
        if (GamePrefs.InstallTime > TimeHelper.Now.AddDays(1))
            GamePrefs.InstallTime = TimeHelper.Now;
        done();
    }
}
