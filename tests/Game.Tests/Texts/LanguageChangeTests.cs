using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>Changes to Hebrew, among whose letters an English word stands out: one that was kept, or one that stands in the code.</summary>
public sealed partial class LanguageChangeTests : FlowTest
{
    /// <summary>Three letters or more, outside of marks and of the user id.</summary>
    [GeneratedRegex(@"(?<!<[^>]*)\b[A-Za-z]{3,}\b")]
    private static partial Regex EnglishWord { get; }

    [Fact]
    public void No_page_of_the_home_screen_keeps_an_English_text()
    {
        GoHome(250);
        SettleHome();
        Assert.NotEmpty(FindEnglishOnPages());

        TextManager.CurrentLanguage = LanguageType.Hebrew;
        Assert.Equal("", string.Join('\n', FindEnglishOnPages()));
    }

    [Fact]
    public void A_popup_that_was_seen_before_keeps_no_English_text()
    {
        GoHome(20);
        SettleHome();
        Assert.Contains("1h", ReadWheel());

        TextManager.CurrentLanguage = LanguageType.Hebrew;
        Assert.DoesNotMatch("[A-Za-z]", ReadWheel());

        string ReadWheel()
        {
            PanelHelper.OpenPopup<ILuckyWheel>();
            Host.Run(Game, 1);
            var texts = OpenPopups.Last().gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text).ToArray();
            TapPart<ILuckyWheel>("CloseButton");
            Host.Run(Game, 1);
            return string.Join('\n', texts);
        }
    }

    private HashSet<string> FindEnglishOnPages()
    {
        HashSet<string> found = [];
        foreach (var page in (MainPanelID[])[MainPanelID.ShopIAP, MainPanelID.Setting, MainPanelID.SelectLevel])
        {
            TapHome($"{page}Tab");
            Assert.Equal(page, HomePanel.CurrentPage);
            found.UnionWith(from text in HomePanel.gameObject.GetComponentsInChildren<UiText>()
                            where EnglishWord.IsMatch(text.Text)
                            select $"{text.transform.Parent!.Name}/{text.Name}: {text.Text}");
        }
        return found;
    }

    [Theory]
    [InlineData("yes|hai|oui", "oui")]
    [InlineData("yes|hai| ", "yes")]
    [InlineData("yes|hai", "yes")]
    public void A_row_of_translations_falls_back_on_English(string row, string shown)
    {
        TextManager.CurrentLanguage = LanguageType.French;
        Assert.Equal(shown, TextManager.GetText(row.Split('|')));
    }
}
