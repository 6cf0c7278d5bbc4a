using System.Collections.Immutable;
using Engine;

namespace Nimbril;

/// <summary>What a speaker thinks of, by the number in the dialogue table.</summary>
internal static class EmotionExtras
{
    private static readonly ImmutableArray<string> _icons = ["heart", "star-full", "gift", "trophy", "clock"];

    public static Sprite? Get(int id) => id >= 0 && id < _icons.Length ? Resources.Load<Sprite>("icons/icon-" + _icons[id]) : null;
}
