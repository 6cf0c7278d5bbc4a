using System.Collections.Immutable;
using Engine;

namespace Nimbril;

/// <content>Dialogues.</content>
public sealed partial class UIFactory
{
    private static readonly ImmutableArray<string> _emotionExtras = ["heart", "star-full", "gift", "trophy", "clock"];

    /// <summary>What a speaker thinks of, by the number in the dialogue table.</summary>
    public static Sprite? GetEmotionExtra(int index)
        => index >= 0 && index < _emotionExtras.Length ? Resources.Load<Sprite>("icons/icon-" + _emotionExtras[index]) : null;
}
