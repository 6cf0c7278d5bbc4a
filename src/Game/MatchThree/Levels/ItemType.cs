namespace MatchThree;

/// <summary>Level files hold these numbers.</summary>
public enum ItemType
{
    None,
    Red,
    Green,
    Blue,
    Yellow,
    Purple,
    WoodenBox,
    BoxRed,
    BoxGreen,
    BoxBlue,
    BoxYellow,
    BoxPurple,
    Barrier,
    Train,
    Ice,
    BarrierChild,
    TrainChild,
    RailRoad,
    RailRoadCurve,
    Tnt,
    Rocket,
    LightBall,
    Propeller,

    /// <summary>A piece that will fall in and has no colour yet.</summary>
    PlaceHolder,
}

/// <summary>The layers of a cell.</summary>
public enum ItemPosition
{
    Bot,
    Mid,
    Top,
}
