namespace Nimbril;

internal sealed class LuckyCardTableCheck : ConfigCheck
{
    /// <summary>Only one set is played with, so further cards would never come.</summary>
    public override void Run()
        => Expect($"LuckyCard: one set of {LuckyCardsData.CardCount}",
            Configs.LuckyCardsDatas is not null && CSVReader.Read("config/LuckyCard").Count == LuckyCardsData.CardCount);
}
