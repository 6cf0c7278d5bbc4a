using System.Collections.Generic;

namespace Nimbril;

/// <content>Turns rewards into what the player has.</content>
public static partial class GamePrefs
{
    public static void ClaimRewards(List<ItemData> itemDatas)
    {
        foreach (var item in itemDatas)
            ClaimReward(item);
    }

    /// <summary>
    /// Kinds that are not listed here do nothing: the screens that show them also grant them. Only the begin items tell
    /// of the change; a reward screen counts up by itself.
    /// A "claimed" mark beside it doesn't hold between devices: two that claim the same reward before they merge both keep it.
    /// </summary>
    public static void ClaimReward(ItemData itemData)
    {
        var count = itemData.number;
        switch (itemData.itemType)
        {
            case ItemType.Coin:
                AddCoins(count);
                break;
            case ItemType.Live when count > 0:
                AddExtraLives(count);
                break;
            case ItemType.Live:
                // A count of 0 or less is minutes without limit.
                AddUnlimitedLives(-count * 60);
                break;
            case ItemType.UnlimitedLive:
                AddUnlimitedLives(count * 60);
                break;
            case ItemType.Joker:
                AddJokers(count);
                break;
            case ItemType.Clown:
                AddClowns(count);
                break;
            case ItemType.PoliceCar:
                AddPoliceCars(count);
                break;
            case ItemType.ChangeCar:
                AddChangeCars(count);
                break;
            case ItemType.NextCar:
                NextCars += count;
                break;
            case ItemType.AddMoves:
                AddMoves += count;
                break;
            case ItemType.DoubleMana:
                DoubleManas += count;
                break;
            case ItemType.Ticket:
                AddExtraTickets(count);
                break;
            case ItemType.EventItem:
                AddSeasonPoints(count);
                break;
            case ItemType.Level:
                SetMaxLevel(count);
                break;
            case ItemType.Avatar:
                SetBoughtAvatar((UserAvatarType)count, true);
                break;
            case ItemType.AvatarBorder:
                SetBoughtAvatarBorder((UserAvatarBorderType)count, true);
                break;
            case ItemType.BrainOutTicket:
                BrainOutTickets += count;
                break;
        }
    }
}
