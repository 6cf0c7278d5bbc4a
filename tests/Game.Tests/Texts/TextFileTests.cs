using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class TextFileTests() : GameTest(withShippedAssets: true)
{
    [Theory]
    [InlineData("Title_Level = Stufe {0}", "Stufe 7", null)]
    [InlineData("Title_Level =", "Level 7", null)]
    [InlineData("Title_Level = Stufe {1}", "Level 7", "line 1: Title_Level has other placeholders than in English.")]
    [InlineData("Title_Level = Stufe", "Level 7", "line 1: Title_Level has other placeholders than in English.")]
    [InlineData("Title_Level = Stufe {0", "Level 7", "line 1: Title_Level has a broken placeholder.")]
    [InlineData("Title_Levle = Stufe {0}", "Level 7", "line 1: there is no English text Title_Levle.")]
    [InlineData("Title_Level = Stufe {0}\r\n\r\nTitle_Level = Runde {0}", "Stufe 7", "line 3: Title_Level is there twice.")]
    [InlineData("Title_Level Stufe {0}", "Level 7", "line 1: this is not \"Name = text\".")]
    public void A_faulty_translation_is_named_by_the_check_and_shown_in_English(string file, string shown, string? fault)
    {
        Assets.Add("texts/German.txt", file);
        TextManager.CurrentLanguage = LanguageType.German;

        Assert.Equal(shown, TextManager.GetText(TextID.Title_Level, 7));
        Assert.Equal(fault is null ? [] : [$"texts/German.txt, {fault}"], TextManager.GetFile(LanguageType.German).Faults);
    }

    [Fact]
    public void A_Chinese_system_chooses_Chinese()
    {
        Host.Device.Language = "zh";
        Assert.Equal(LanguageType.ChineseSimplified, TextManager.CurrentLanguage);
    }
}
