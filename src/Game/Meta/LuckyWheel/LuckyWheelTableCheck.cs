namespace Nimbril;

internal sealed class LuckyWheelTableCheck : ConfigCheck
{
    public override void Run()
    {
        CheckRows("LuckyWheel", ReferenceStorage.FreeSpinCount);
        CheckRows("PaidLuckyWheel", ReferenceStorage.PaidSpinCount);
    }

    /// <summary>Each lucky card skips a row. Whoever picks one or two a day must still come to every row in time.</summary>
    private static void CheckRows(string table, int rows)
        => Expect($"{table}: a number of rows that neither 2 nor 3 divides", rows % 2 > 0 && rows % 3 > 0);
}
