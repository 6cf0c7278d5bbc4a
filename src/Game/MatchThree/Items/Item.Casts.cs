/*
 * Lets callers that hold a plain Item reach the members of one kind. Each method is a type test on
 * the same object, so nothing is converted, and the result must be checked for null.
 */
namespace MatchThree;

/// <content>The item as one of its kinds; null when it is another.</content>
public abstract partial class Item
{
    public MatchableItem? ToMatchableItem() => this as MatchableItem;

    public PowerUp? ToPowerUp() => this as PowerUp;

    public Rocket? ToRocket() => this as Rocket;

    public LightBall? TolightBall() => this as LightBall;

    public Propeller? ToPropeller() => this as Propeller;

    public Obstacle? ToObstacle() => this as Obstacle;

    public BarrierParent? ToBarrierParent() => this as BarrierParent;

    public BarrierChild? ToBarrierChild() => this as BarrierChild;

    public Train? ToTrain() => this as Train;

    public TrainChild? ToTrainChild() => this as TrainChild;
}
