namespace Nimbril;

/// <summary>Who draws over whom on a parking board, which is a sorting group of its own.</summary>
internal static class ParkingOrders
{
    public const int Ground = 0;
    public const int Road = 1;
    public const int Warning = 2;
    public const int Paint = 3;
    public const int Snow = 4;
    public const int Path = 5;

    /// <summary>Each car that leaves its lane is one higher than the last.</summary>
    public const int Car = 10;

    public const int Tunnels = 5000;
    public const int AboveTunnels = 5001;
}
