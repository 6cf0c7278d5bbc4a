using System;

namespace MatchThree;

public sealed partial class Cell
{
    /// <summary>Holds something else.</summary>
    public bool IsEmptyObstacle() => Item is not null && Obstacle is null;

    /// <inheritdoc cref="IsEmptyObstacle"/>
    public bool IsEmptyPowerUp() => Item is not null && PowerUp is null;

    public void ReturnTopItemToPool() => TopItem?.ReturnToPool();

    public void ReturnBotItemToPool() => BotItem?.ReturnToPool();

    /// <summary>The middle item, and when the answer to that is true, the bottom one.</summary>
    public void BrowseItems(Func<Item?, bool> predicate)
    {
        if (predicate(Item))
            predicate(BotItem);
    }
}
