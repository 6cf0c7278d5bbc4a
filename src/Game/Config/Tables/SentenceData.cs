using System.Collections.Generic;

namespace Nimbril;

/// <param name="idEmotion">A <see cref="CharacterAnimation"/>.</param>
/// <param name="idEmotionExtra">A picture beside the speaker; -1 for none.</param>
public sealed record SentenceData(int idCharacter, int idEmotion, int idEmotionExtra, List<LanguageSentence> listSentences);
