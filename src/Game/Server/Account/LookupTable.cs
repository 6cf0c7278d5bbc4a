using System;
using System.Collections.Immutable;

namespace Pellwright.Server;

/// <summary>
/// Swaps the inner letters and digits of a user id for display. That hides nothing from anybody who has the game. The tables must
/// never change: players have written their ids down.
/// </summary>
internal sealed class LookupTable(string digits, string lowercaseLetters, string uppercaseLetters)
{
    private const string Plain = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private static readonly ImmutableArray<LookupTable> _tables =
    [
        new("6409132875", "fcgqzxbomndtprleksjayuhiwv", "WZKUGDMSTBRAOEYFQVPXCNILJH"),
        new("4260358197", "uskbjqxmnlirfgvhezyctodwpa", "FVJGIQPNUOXELKYTSZBMAHDRCW"),
        new("7219530864", "cfxrtsjuhleokpyvdmqingwazb", "OKSWDCYIBUJEXATRGZVPLFMHQN"),
        new("6185049273", "nxiwmasjhtuvyegldfrkqzpcob", "PCORFXJYLQNKSVDHEWMAUIBGZT"),
    ];

    private readonly string _shown = digits + lowercaseLetters + uppercaseLetters;

    public static string? Encode(string? id) => string.IsNullOrEmpty(id) ? id : Translate(id, Plain, TableOf(id)._shown);

    public static string? Decode(string? id) => string.IsNullOrEmpty(id) ? id : Translate(id, TableOf(id)._shown, Plain);

    /// <summary>The ends of an id stay as they are, so both directions find the same table.</summary>
    private static LookupTable TableOf(string id) => _tables[(id[0] + id[^1]) % _tables.Length];

    private static string Translate(string id, string from, string to)
    {
        var letters = id.ToCharArray();
        for (var i = 1; i < letters.Length - 1; i++)
        {
            if (from.IndexOf(letters[i], StringComparison.Ordinal) is >= 0 and var index)
                letters[i] = to[index];
        }
        return new string(letters);
    }
}
