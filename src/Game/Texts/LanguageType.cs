namespace Nimbril;

public enum LanguageType
{
    English = 0,
    Japanese,
    French,
    Russian,
    German,
    Korean,
    Spanish,
    ChineseSimplified,
    Portuguese,
    Italian,
    Hebrew,
    Dutch,
    Limit,
}
