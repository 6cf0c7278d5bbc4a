namespace Engine;

/// <summary>Which way a stretch of letters runs.</summary>
internal enum ReadingDirection : byte
{
    /// <summary>Spaces and signs follow what is around them.</summary>
    Neutral,
    LeftToRight,
    RightToLeft,

    /// <summary>Runs to the right, also among letters that run to the left.</summary>
    Number,
}

/// <summary>What has to be known of writing systems to break and order lines.</summary>
internal static class TextScript
{
    /// <summary>Signs that never begin a line.</summary>
    private const string Closing = "、。，．・：；？！）」』】〕〉》〟’”ー々〜…‥ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Signs that never end one.</summary>
    private const string Opening = "（「『【〔〈《〝‘“";

    public static ReadingDirection DirectionOf(char letter) => letter switch
    {
        >= '0' and <= '9' or >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9' => ReadingDirection.Number,
        >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' => ReadingDirection.RightToLeft,
        _ => char.IsLetter(letter) || char.IsSurrogate(letter) ? ReadingDirection.LeftToRight : ReadingDirection.Neutral,
    };

    /// <summary>Chinese, Japanese and Thai have no spaces between words: a line may break between most letters.</summary>
    /// <param name="isJapanese">It has hiragana somewhere, which tell where its words end.</param>
    public static bool CanBreak(char before, char after, bool isJapanese)
        => (HasNoSpaces(before) || HasNoSpaces(after)) && !Closing.Contains(after) && !Opening.Contains(before)
            && !(IsKatakana(before) && IsKatakana(after)) && !(isJapanese && ContinuesPhrase(before, after))
            && !char.IsLowSurrogate(after) && !BelongsToPrevious(after) && before is not (>= '\u0E40' and <= '\u0E44');

    private static bool HasNoSpaces(char letter)
        => letter is >= '\u0E00' and <= '\u0E7F' or >= '\u2E80' and <= '\u9FFF'
            or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF9F';

    /// <summary>These spell a borrowed word, which stays in one piece.</summary>
    private static bool IsKatakana(char letter) => letter is >= 'ァ' and <= 'ヺ' or 'ー';

    /// <summary>
    /// Japanese words end in hiragana, with endings and particles that stay with them: a line breaks in front of the next word,
    /// after a sign, or after "wo", which always ends a phrase. The polite "o" and "go" begin a word.
    /// </summary>
    private static bool ContinuesPhrase(char before, char after)
        => char.IsLetterOrDigit(before) && char.IsLetterOrDigit(after) && before != 'を'
            && (IsHiragana(after) || !IsHiragana(before) || before is 'お' or 'ご');

    private static bool IsHiragana(char letter) => letter is >= 'ぁ' and <= 'ゟ';

    /// <summary>Thai vowels and tone marks that follow or sit on their consonant.</summary>
    private static bool BelongsToPrevious(char letter)
        => letter is >= '\u0E30' and <= '\u0E3A' or >= '\u0E45' and <= '\u0E4E';
}
