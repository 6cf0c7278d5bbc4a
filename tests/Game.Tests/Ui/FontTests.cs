using System;
using System.Threading;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class FontTests : PopupTest
{
    private static bool Ask(LanguageType language)
        => FallbackFontAssetBundle.LoadFontFontAsset(language, static font => Heard.Add(font?.Family ?? "none"), showWaiting: true);

    private void SetAddress(string address)
    {
        Assets.Add("config/remote.json", $$"""{ "greek_path": "{{address}}" }""");
        RemoteConfig.Init(true, null);
        Wait(0.1);
    }

    [Fact]
    public void A_font_is_fetched_once_and_only_for_a_language_with_an_address()
    {
        Assets.Add("bundles/font_greek/Greek.json", """{ "family": "Round Sans" }""");
        SetAddress($"https://{Configs.BundleHost}/font_greek.zip");
        Assert.Equal((true, true, false), (Ask(LanguageType.French), Ask(LanguageType.Korean), Ask(LanguageType.Russian)));
        // The bundle is opened on another thread, so the game's time must stand still meanwhile.
        SpinWait.SpinUntil(() =>
        {
            Step(0);
            return Heard.Count > 0;
        }, TimeSpan.FromSeconds(60));
        Settle();
        Assert.False(Ask(LanguageType.Russian));
        Assert.Equal(["Round Sans", "Round Sans"], Heard);
        Assert.True(UserInput.Enabled);
    }

    [Fact]
    public void A_download_that_hangs_ends_the_wait_without_a_font()
    {
        SetAddress("https://files.org/font.zip");
        Host.Web.IsStuck = true;
        Ask(LanguageType.Russian);
        Wait(9);
        Assert.Equal((0, false), (Heard.Count, UserInput.Enabled));
        Wait(2);
        Assert.Equal(("none", true), (string.Concat(Heard), UserInput.Enabled));
    }

    [Fact]
    public void Presets_and_days_find_their_materials_or_none()
    {
        Assert.Equal(FontFactory.GetTextMeshMaterial(FontName.Common, MaterialName.RedOutLine),
            FontFactory.GetTextMeshMaterial(FontName.Common, ColorType.HardLevel));
        Assert.Null(FontFactory.GetTextMeshMaterial(FontName.Title, ColorType.LightGreen));
        for (var day = 0; day <= 8; day++)
            Assert.Equal(day is >= 1 and <= 7, FontFactory.GetTextMeshMaterialDailyReward(day) is not null);
    }
}
