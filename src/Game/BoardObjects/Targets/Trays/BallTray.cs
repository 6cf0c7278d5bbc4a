using Engine;

namespace Nimbril;

/// <summary>Four balls, each for matches of its colour. Each of its cells shows the colour of the ball above it.</summary>
public sealed class BallTray : EntityTray
{
    public override EntityType Type => EntityType.BallTray;

    public override int Score => Configs.BallTrayScore;

    public override TargetType TargetType => TargetType.CollectBall;

    public override GameObject ItemTemplate => EntityFactory.Instance!.Ball;

    public override float ItemOffsetX => 0.05f;

    public override float ItemOffsetY => -0.07f;

    public override float ItemStepX => 0.99f;

    public override float ItemStepY => 0.93f;

    public override float LayerOffsetY => 0.32f;

    public void Construct(EntityColor color1, EntityColor color2, EntityColor color3, EntityColor color4, bool isInfo)
    {
        EntityColor[] colors = [color1, color2, color3, color4];
        Construct(2, 2, colors.Length, (index, ball) =>
        {
            ball.Color = colors[index];
            ball.Item.GetComponentInChildren<SpriteRenderer>()!.Sprite = EntityFactory.Instance!.GetBall(ball.Color);
            if (isInfo)
                return;
            SetCellColor(index, ball.Color);
            ball.OnCollectCallback = () => SetCellColor(index, EntityColor.None);
        }, isInfo);
    }

    private void SetCellColor(int index, EntityColor color)
    {
        if (index == 0)
            _itemColor = color;
        else
            _entityItems[index - 1].ItemColor = color;
    }
}

public static partial class Configs
{
    public const int BallTrayScore = 250;
}
