namespace Nimbril;

/// <summary>
/// The clock may have been wrong at the last start, and is right again: the events that the player was in go on. Waits need nothing here,
/// see <see cref="ExtensionMethods.WithinWait"/>.
/// </summary>
[LoadingStep(805)]
internal sealed class WrongClockStep : LoadingStep
{
    public override void Run(Callback done) => SetRight(done);

    public static void SetRight(Callback done)
    {
        GamePrefs.ResumeSeason();
        GamePrefs.RollAndWinSaveData.Resume(RemoteConfig.RollAndWinId);
        GamePrefs.DecoSimulationSaveData.Resume(RemoteConfig.DecoSimulationId);
        GamePrefs.ParkingJamSaveData.Resume(RemoteConfig.ParkingJamId);
        // As if it were today's: a member must earn nothing by turning the clock back.
        if (GamePrefs.LastDayReceiveMembershipRewards > TimeHelper.Now.AddDays(1))
            GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        // The daily gifts begin a day later.
        if (GamePrefs.InstallTime > TimeHelper.Now.AddDays(1))
            GamePrefs.InstallTime = TimeHelper.Today;
        GamePrefs.ResumeTournament(done);
    }
}
