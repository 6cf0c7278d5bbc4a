namespace Nimbril;

public sealed partial class Configs
{
    public const string KEY_LANGUAGE = "LanguageKey";
}
