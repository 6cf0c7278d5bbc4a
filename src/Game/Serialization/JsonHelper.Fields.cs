/*
 * Peels fields off the front of a text one at a time. The two-string overload makes the only cut,
 * at the first separator; each longer overload calls it for its own first field and hands the
 * remainder to the overload with one field fewer.
 */
namespace Nimbril;

/// <content>
/// A fixed number of fields in one text. The last one takes all that is left, further separators included; what the
/// text lacks is empty, or 0.
/// </content>
public static partial class JsonHelper
{
    public static void Split(string? s, char separator, out string s1, out string s2)
    {
        s ??= "";
        var end = s.IndexOf(separator);
        (s1, s2) = end < 0 ? (s, "") : (s[..end], s[(end + 1)..]);
    }

    public static void Split(string? s, char separator, out string s1, out string s2, out string s3)
    {
        Split(s, separator, out s1, out var rest);
        Split(rest, separator, out s2, out s3);
    }

    public static void Split(string? s, char separator, out int value1, out int value2)
    {
        // The spelled-out string type picks the text overload; with var in both places the call
        // would be ambiguous between the string pair and the int pair.
        Split(s, separator, out string s1, out var s2);
        (value1, value2) = (s1.ToInt(), s2.ToInt());
    }

    public static void Split(string? s, char separator, out int value1, out int value2, out int value3)
    {
        Split(s, separator, out string s1, out var rest);
        value1 = s1.ToInt();
        // For "4_5_6" and '_', value1 is 4 and rest is "5_6", which the two-number overload cuts
        // into 5 and 6.
        Split(rest, separator, out value2, out value3);
    }

    public static void Split(string? s, char separator, out int value1, out int value2, out int value3, out int value4)
    {
        Split(s, separator, out string s1, out var rest);
        value1 = s1.ToInt();
        Split(rest, separator, out value2, out value3, out value4);
    }

    public static void Split(
        string? s, char separator, out int value1, out int value2, out int value3, out int value4, out int value5)
    {
        Split(s, separator, out string s1, out var rest);
        value1 = s1.ToInt();
        Split(rest, separator, out value2, out value3, out value4, out value5);
    }
}
