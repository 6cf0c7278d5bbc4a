using System.Collections.Generic;
using System.Linq;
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
    [InlineData("Title_Level = <mr>Stufe {0}", "Level 7", "line 1: Title_Level has other placeholders than in English.")]
    public void A_faulty_translation_is_noted_and_shown_in_English(string file, string shown, string? fault)
    {
        Assets.Add("texts/German.txt", file);
        TextManager.CurrentLanguage = LanguageType.German;

        Assert.Equal(shown, TextManager.GetText(TextID.Title_Level, 7));
        Assert.Equal(fault is null ? [] : [$"texts/German.txt, {fault}"], TextManager.GetFile(LanguageType.German).Faults);
    }

    [Theory]
    [InlineData("Title_Notif_Daily")]
    [InlineData("Info_CollectBox")]
    [InlineData("\"Mayor Bell\"")]
    [InlineData("\"Please bring it back in one piece.\"")]
    [InlineData("\"Balloon Festival\"")]
    [InlineData("\"Big Wheel\"")]
    public void The_check_names_what_a_language_lacks(string name)
    {
        var lines = ShippedGerman.Split('\n');
        Assets.Add("texts/German.txt", string.Join('\n', lines.Where(line => !line.StartsWith($"{name} ="))));

        Assert.Equal([$"texts/German.txt lacks {name}"], CheckGerman());
    }

    [Fact]
    public void The_check_names_the_translation_of_a_sentence_that_is_gone()
    {
        Assets.Add("texts/German.txt", ShippedGerman + "\"Good night!\" = Gute Nacht!");
        Assert.Equal(["texts/German.txt translates \"Good night!\", which nothing says."], CheckGerman());
    }

    [Fact]
    public void A_title_of_a_bundle_is_translated_unless_it_brings_the_language_itself()
    {
        EventLanguageData[] titles = [new("English|Balloon Festival"), new("Hebrew|חג")];
        TextManager.CurrentLanguage = LanguageType.German;
        Assert.Equal("Ballonfest", EventLanguageData.GetText(titles));
        TextManager.CurrentLanguage = LanguageType.Hebrew;
        Assert.Equal("חג", EventLanguageData.GetText(titles));
    }

    /// <summary>With a plain space a line could begin with it.</summary>
    [Fact]
    public void French_punctuation_stays_with_its_word()
        => Assert.DoesNotMatch(" [!?:;»]|« ", Host.Assets.ReadText("texts/French.txt")!);

    private string ShippedGerman => Host.Assets.ReadText("texts/German.txt")!;

    private string[] CheckGerman()
    {
        List<string> lines = [];
        Game.Logged += line => lines.Add(line.Text);
        new TextCheck().Run();
        return [.. lines.Where(static line => line.Contains("German"))];
    }

    [Fact]
    public void A_Chinese_system_chooses_Chinese()
    {
        Host.Device.Language = "zh";
        Assert.Equal(LanguageType.ChineseSimplified, TextManager.CurrentLanguage);
    }
}
