using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Rewards of mini games, and what items are worth in an event.</content>
public static partial class Configs
{
    private const int UnlimitedLivePrice = 10;

    /// <summary>One item: what the player lacks for going on, else something drawn by lot.</summary>
    public static List<ItemData> GetRandomMiniGameRewards()
    {
        var entryType = GamePrefs.CurrentChallengeType.GetEntryType();
        if (entryType == EntryType.Ticket && GamePrefs.Tickets < MaxTickets)
            return [new ItemData(ItemType.Ticket, 1)];
        if (!GamePrefs.FullLives)
            return [new ItemData(ItemType.Live, 1)];

        var eventPoints = Manager.DuringEvent && Chance.Value > 0.5f ? Manager.MiniGameLevelPoints : 0;
        var draw = new DecisionHelper((int)ItemType.Limit);
        draw.SetWeight((int)ItemType.Joker, 1);
        draw.SetWeight((int)ItemType.Coin, 5);
        if (eventPoints >= 1)
        {
            draw.SetWeight((int)ItemType.EventItem, 2 * LifeWeight);
        }
        else if (entryType == EntryType.Ticket)
        {
            draw.SetWeight((int)ItemType.Live, LifeWeight);
            draw.SetWeight((int)ItemType.Ticket, LifeWeight);
        }
        else
        {
            draw.SetWeight((int)ItemType.Live, 2 * LifeWeight);
        }
        var item = (ItemType)draw.GetRandomChoice();
        return [new ItemData(item, item == ItemType.EventItem ? eventPoints : item == ItemType.Coin ? CoinBase : 1)];
    }

    /// <summary>In event items.</summary>
    public static int GetPumpkinPrice(ItemType itemType, int number)
        => itemType == ItemType.UnlimitedLive ? UnlimitedLivePrice : (int)MathF.Round(number * itemType switch
        {
            ItemType.Coin => 5,
            ItemType.Live or ItemType.Ticket => 10 / 3f,
            ItemType.Joker => 20,
            ItemType.Clown => 30,
            ItemType.PoliceCar => 40,
            _ => 999,
        });
}
