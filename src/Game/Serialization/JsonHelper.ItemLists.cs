namespace Nimbril;

/// <content>Histories: "a|b|c", each entry once, the oldest kept when room must be made.</content>
public static partial class JsonHelper
{
    /// <summary>
    /// Appends an entry that is not there yet, and keeps the first entry and the newest ones, at most
    /// <paramref name="maxItem"/> in all; below 1 there is no limit. Answers whether the list is another one now.
    /// </summary>
    public static bool TryAppend(string? items, string? item, out string? result, int maxItem = 0)
    {
        result = items;
        if (string.IsNullOrEmpty(items))
        {
            result = item;
            return true;
        }
        if (string.IsNullOrEmpty(item))
            return false;

        var isPresent = ContainItem(items, item);
        var kept = items.Split(ItemSeparator);
        if (maxItem >= 1 && kept.Length + (isPresent ? 0 : 1) > maxItem)
            kept = KeepFirstAndLast(kept, isPresent ? maxItem : maxItem - 1);
        else if (isPresent)
            return false;
        result = string.Join(ItemSeparator, isPresent ? kept : [.. kept, item]);
        return true;
    }

    private static string[] KeepFirstAndLast(string[] items, int count)
        => count == 0 ? [] : [items[0], .. items[^(count - 1)..]];

    public static bool ContainItem(string? items, string? item)
        => !string.IsNullOrEmpty(items) && $"|{items}|".Contains($"|{item}|");

    public static string? GetFirstItem(string? items)
        => items?.IndexOf(ItemSeparator) is > 0 and var end ? items[..end] : items;

    public static string? GetLastItem(string? items)
        => items?.LastIndexOf(ItemSeparator) is > 0 and var end ? items[(end + 1)..] : items;
}
