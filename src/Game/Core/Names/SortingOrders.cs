/// <summary>Who draws over whom. Each row of a board starts anew, so that lower rows stand in front.</summary>
public static partial class SortingOrders
{
    public const int UI = 0;
    public const int TutorialOverlay = 1;
    public const int UIAboveTutorialOverlay = 2;
    public const int UIAboveCanvasOverlay = 10;

    /// <summary>In front of everything: takes the touches while the player has to wait.</summary>
    public const int Gate = 1000;

    public const int Ground = 0;
    public const int GroundAbove = 20;
    public const int ObjectBelow = 50;
    public const int Object = 100;
    public const int ObjectAbove = 150;

    /// <summary>What moves over the whole board.</summary>
    public const int MaxObjectAbove = 977;

    public const int GroundStep = 1;
    public const int GroundAboveStep = 2;
    public const int ObjectBelowStep = 3;
    public const int ObjectStep = 60;
    public const int ObjectAboveStep = 60;

    public const int Score = 10;

    /// <summary>Added to everything on the board of a demonstration.</summary>
    public const int InfoStart = 10000;

    public const int SortingOrderBottomMainMenu = 8;
    public const int SortingOrderCanvas3 = 9;
    public const int SortingOrderButtonTutorial = 10;

    public static int GetGround(int row) => Ground + row * GroundStep;

    public static int GetGroundAbove(int row) => GroundAbove + row * GroundAboveStep;

    public static int GetObjectBelow(int row) => ObjectBelow + row * ObjectBelowStep;

    public static int GetObject(int row) => Object + row * ObjectStep;

    public static int GetObjectAbove(int row) => ObjectAbove + row * ObjectAboveStep;
}
