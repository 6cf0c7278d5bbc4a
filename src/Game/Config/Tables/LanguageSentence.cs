/*
 * Pairs a sentence with its language; SentenceData holds a list of these.
 */
namespace Nimbril;

public sealed record LanguageSentence(LanguageType language, string sentence);
