/*
 * Exposes the player's amounts, levels and flags as plain properties over the entries in _values,
 * which hold the data itself. Amounts such as coins and boosters are written with Set, whereas
 * levels, loss counts and flags are assigned through Value; keep to the same way when adding one.
 */
namespace Nimbril.SavedGame;

/// <content>Who the player is, what they have, and how far they have come.</content>
public sealed partial class GameData
{
    public int Coins { get => _values.Coins.Value; set => _values.Coins.Set(value); }
    public int Stars { get => _values.Stars.Value; set => _values.Stars.Set(value); }
    public int PiggyCoins { get => _values.PiggyCoins.Value; set => _values.PiggyCoins.Set(value); }
    public int StartRewardStars { get => _values.StartRewardStars.Value; set => _values.StartRewardStars.Set(value); }
    public int ExtraLives { get => _values.ExtraLives.Value; set => _values.ExtraLives.Set(value); }
    public int ExtraTickets { get => _values.ExtraTickets.Value; set => _values.ExtraTickets.Set(value); }
    public int Jokers { get => _values.Jokers.Value; set => _values.Jokers.Set(value); }
    public int Clowns { get => _values.Clowns.Value; set => _values.Clowns.Set(value); }
    public int PoliceCars { get => _values.PoliceCars.Value; set => _values.PoliceCars.Set(value); }

    public int CurrentLevel { get => _values.CurrentLevel.Value; set => _values.CurrentLevel.Value = value; }
    public int MaxLevel { get => _values.MaxLevel.Value; set => _values.MaxLevel.Value = value; }
    public int MaxLevelLoseCount { get => _values.MaxLevelLoseCount.Value; set => _values.MaxLevelLoseCount.Value = value; }
    public int MaxLevelLoseCount2 { get => _values.MaxLevelLoseCount2.Value; set => _values.MaxLevelLoseCount2.Value = value; }

    /// <summary>
    /// The whole set of flags in one number: assigning replaces every flag, so to change one,
    /// combine it with the current number first.
    /// </summary>
    public int Flags { get => _values.Flags.Value; set => _values.Flags.Value = value; }
    public int LocalFlags { get => _values.LocalFlags.Value; set => _values.LocalFlags.Value = value; }
}
