namespace Nimbril;

internal sealed class LuckyWheelTableCheck : ConfigCheck
{
    public override void Run()
    {
        CheckRows("LuckyWheel", ReferenceStorage.FreeSpinCount);
        CheckRows("PaidLuckyWheel", ReferenceStorage.PaidSpinCount);
    }

    /// <summary>Each lucky card takes the wheel on by a row, too. With one or two cards a day, every row must still come.</summary>
    private static void CheckRows(string table, int rows)
        => Expect($"{table}: a number of rows that neither 2 nor 3 divides", rows % 2 > 0 && rows % 3 > 0);
}
