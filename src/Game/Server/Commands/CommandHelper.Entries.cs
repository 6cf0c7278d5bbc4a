using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using Engine;
using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <content>
/// The text of a command: entries such as "0_500,21_[a2:Ana,b:500]", each a <see cref="CommandType"/> with its parameter.
/// </content>
public static partial class CommandHelper
{
    public const char ParamSeparator = '_';
    public const char CommandSeparator = ',';

    /// <summary>The preferences that a command may write. Others say who is logged in, or what the player has agreed to.</summary>
    private static readonly ImmutableArray<string> _writableNumbers
        = ["b", "f", "b5", "b6", "_c", ServerHelper.SentDeviceValuesKey, ServerHelper.LoadedLocalRankingKey];

    private static readonly ImmutableArray<string> _writableTexts = ["b4", "_e4", LocalKeys.RequireUpdateVersion];

    public static CommandType GetCommandType(string typeText)
        => typeText.ToInt() is >= 0 and <= (int)CommandType.ClearUserData and var number ? (CommandType)number : CommandType.None;

    /// <summary>Whether the whole text is one command that the player must confirm.</summary>
    public static bool GetCriticalCommand(string commandText, out CommandType type, out string parameter)
    {
        (var typeText, parameter) = SplitEntry(commandText);
        type = GetCommandType(typeText);
        return !commandText.Contains(CommandSeparator) && type is CommandType.OverrideUserData or CommandType.ClearUserData;
    }

    internal static (string Type, string Parameter) SplitEntry(string entry)
        => entry.IndexOf(ParamSeparator) is > 0 and var index ? (entry[..index], entry[(index + 1)..]) : (entry, "");

    /// <summary>Adds what the entries give to the items, and returns what else they do.</summary>
    public static Callback? ParseCommands(string commandText, List<ItemData> items)
    {
        Callback? effects = null;
        var (start, depth) = (0, 0);
        for (var i = 0; i <= commandText.Length; i++)
        {
            if (i < commandText.Length && (commandText[i] != CommandSeparator || depth > 0))
            {
                depth += commandText[i] switch { JsonHelper.Open => 1, JsonHelper.Close => -1, _ => 0 };
                continue;
            }
            effects += ParseCommand(commandText[start..i], items);
            start = i + 1;
        }
        return effects;
    }

    /// <inheritdoc cref="ParseCommands"/>
    public static Callback? ParseCommand(string entry, List<ItemData> items)
    {
        var (typeText, parameter) = SplitEntry(entry);
        var type = GetCommandType(typeText);
        if (GetItem(type, parameter) is { } item)
            items.Add(item);
        else if (type == CommandType.SetDaysReceivedMembership)
            PanelReward.RestoreDayReceiveMembership(parameter.ToInt(), items);
        return GetEffect(type, parameter);
    }

    private static ItemData? GetItem(CommandType type, string parameter)
    {
        var number = parameter.ToInt();
        return type switch
        {
            CommandType.AddCoin => Some(ItemType.Coin),
            CommandType.AddLife => Some(ItemType.Live),
            CommandType.AddUnlimitedLives => Some(ItemType.UnlimitedLive),
            CommandType.RefillLives when GamePrefs.LivesToFull > 0 => new ItemData(ItemType.Live, GamePrefs.LivesToFull),
            CommandType.SetMaxLives => new ItemData(ItemType.MaxLive, number),
            CommandType.AddAdventureTicket => Some(ItemType.Ticket),
            CommandType.AddBrainOutTicket => Some(ItemType.BrainOutTicket),
            CommandType.AddRainbowBus => Some(ItemType.Joker),
            CommandType.AddTowTruck => Some(ItemType.Clown),
            CommandType.AddPoliceCar => Some(ItemType.PoliceCar),
            CommandType.AddChangeCar => Some(ItemType.ChangeCar),
            CommandType.AddJackpot => new ItemData(ItemType.Jackpot, parameter.ToInt(1)),
            CommandType.AddNextCar => Some(ItemType.NextCar),
            CommandType.AddAddMoves => Some(ItemType.AddMoves),
            CommandType.AddDoubleMana => Some(ItemType.DoubleMana),
            CommandType.AddEventItem => Some(ItemType.EventItem),
            CommandType.SetBoughtAvatar => new ItemData(ItemType.Avatar, number),
            CommandType.SetBoughtAvatarBorder => new ItemData(ItemType.AvatarBorder, number),
            CommandType.AddDice => new ItemData(ItemType.Dice, number),
            CommandType.AddParkingJamTicket when GamePrefs.DuringParkingJam => Some(ItemType.ParkingJamTicket),
            CommandType.AddParkingJamIce when GamePrefs.DuringParkingJam => Some(ItemType.ParkingJamIceBooster),
            _ => null,
        };

        ItemData? Some(ItemType itemType) => number >= 1 ? new ItemData(itemType, number) : null;
    }

    private static Callback? GetEffect(CommandType type, string parameter)
    {
        var number = parameter.ToInt();
        return type switch
        {
            CommandType.RemoveAds => static () => GamePrefs.AdsRemoved = true,
            CommandType.SetMaxLevel when GamePrefs.MaxLevel < number => () => SetMaxLevel(number),
            CommandType.SetUserData => Write(parameter, SetUserValue),
            CommandType.SendUserData => SendUserData,
            CommandType.SetSkipVideo => () => LocalPrefs.SkipVideo = parameter.ToBool(),
            CommandType.RequireUpdateVersion => () => LocalPrefs.RequireUpdateVersion = parameter,
            CommandType.SetLocalInt => Write(parameter, SetLocalInt),
            CommandType.SetLocalString => Write(parameter, SetLocalString),
            CommandType.BuyIAP when (TypeIAP)number == TypeIAP.superpass_499 => GiveGoldenPass,
            CommandType.ForceVariantLevel when number == GamePrefs.MaxLevel => () => GamePrefs.ForcedVariantLevel = number,
            _ => null,
        };
    }

    /// <summary>Of a broken record it writes what can be read. A command that throws stays on the server, for every start.</summary>
    private static Callback Write(string record, Action<string, string> setValue)
        => () => KeyValueList.Deserialize(record).BrowseKeyValues((key, value) => setValue(key, value!));

    private static void SetMaxLevel(int level)
    {
        GamePrefs.SetMaxLevel(level, skipUnlockFunction: false);
        _isForceReload.Value = true;
    }

    private static void SetUserValue(string key, string value)
    {
        switch (key)
        {
            case Keys2.UserName:
                GamePrefs.UserName = value;
                break;
            case Keys2.FacebookName:
                GamePrefs.FacebookName = value;
                break;
            case Keys2.Emails:
                UserData.Emails = value;
                break;
            case Keys2.Coin:
                GamePrefs.Coins = value.ToInt();
                break;
            case Keys2.RainbowBus:
                GamePrefs.Jokers = value.ToInt();
                break;
            case Keys2.TowTruck:
                GamePrefs.Clowns = value.ToInt();
                break;
            case Keys2.PoliceCar:
                GamePrefs.PoliceCars = value.ToInt();
                break;
        }
    }

    private static void SendUserData()
        => AnalyticsManager.SendUserData(UserData.LastEmail, "SendUserData", GameDataManager.GetCloudData(),
            GameDataManager.GetLocalDatas());

    private static void SetLocalInt(string key, string value)
    {
        if (IsWritable(_writableNumbers, key) && JsonHelper.TryRead(value, out int number))
            LocalPrefs.SetInt(key, number);
    }

    private static void SetLocalString(string key, string value)
    {
        if (IsWritable(_writableTexts, key))
            LocalPrefs.SetString(key, value);
    }

    private static bool IsWritable(ImmutableArray<string> keys, string key)
    {
        if (keys.Contains(key))
            return true;
        Log.Warning($"A command may not write the preference {key}.");
        return false;
    }

    private static void GiveGoldenPass()
    {
        if (GamePrefs.BoughtSeasonGold)
            return;
        AnalyticsManager.LogBuySeasonPass(SeasonPassType.Golden);
        GamePrefs.BoughtSeasonGold = true;
    }
}
