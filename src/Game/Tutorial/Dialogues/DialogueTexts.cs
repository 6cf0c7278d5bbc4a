using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The story's sentences and the names of those who say them.</summary>
internal sealed class DialogueTexts : ITextSource
{
    public IEnumerable<string> GetTextsToTranslate(LanguageType language)
        => Configs.NAME_CHARACTER.Concat(Configs.DialogueDatas.SelectMany(static dialogue => dialogue.sentences)
            .Where(sentence => Configs.GetSentence(sentence, language).Length == 0)
            .Select(static sentence => Configs.GetSentence(sentence, LanguageType.English)));
}
