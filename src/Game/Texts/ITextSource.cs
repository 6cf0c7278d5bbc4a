using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// English texts that stand with their data, in a table or a bundle, and are shown through <see cref="TextManager.Translate"/>.
/// The check finds every source by its type.
/// </summary>
public interface ITextSource
{
    /// <summary>Those that bring no translation of their own into the language.</summary>
    IEnumerable<string> GetTextsToTranslate(LanguageType language);
}
