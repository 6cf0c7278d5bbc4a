using Pellwright;

/// <summary>A button in the world that knows on which side its reward's bubble has room.</summary>
public sealed class Button2DViewReward : Button2D
{
    public ViewRewardLocation Location { get; set; }
}
