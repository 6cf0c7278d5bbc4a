namespace Nimbril;

/// <summary>After how many idle seconds prompts come, for players up to a level; negative for every level, or for never.</summary>
public sealed record HintConfig(int MaxLevel = 0, float ArrowDelayTime = 0, float HintDelayTime = 0);
