namespace Nimbril;

internal sealed class DailyTableCheck : ConfigCheck
{
    /// <summary>Days after the last whole week would never come.</summary>
    public override void Run()
        => Expect("DailyReward: whole weeks", Configs.GetDailyRewardDatas(0).Length == Configs.NumberItemDailyReward
            && CSVReader.Read("config/DailyReward").Count % Configs.NumberItemDailyReward == 0);
}
