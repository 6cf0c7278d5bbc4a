using System.Collections.Generic;

namespace Nimbril;

/// <summary>What is said at one place in the story.</summary>
/// <param name="location">A <see cref="LocationDialogue"/>.</param>
public sealed record DialogueData(int level, int location, List<SentenceData> sentences);
