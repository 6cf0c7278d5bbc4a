using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

public interface ILanguage : IPopup;

/// <summary>A button for each language that has texts, under its own name. One without a font is grey and says so.</summary>
[Popup(typeof(ILanguage))]
public sealed class PopupLanguage : BasePopupHasTitle, ILanguage
{
    private const float RowHeight = 100;

    private readonly List<(LanguageType Language, GameObject Button)> _buttons = [];

    protected override void Build(GameObject popup)
    {
        var files = Engine.Game.Current.Host.Assets.List("texts").ToHashSet();
        var languages = Array.FindAll(Enum.GetValues<LanguageType>(), language => files.Contains($"texts/{language}.txt"));
        var panel = popup.Panel(610, 150 + (languages.Length + 1) / 2 * RowHeight);
        panel.Ribbon(TextID.Title_Language);
        panel.CloseButton();
        var grid = panel.RectChild("Languages").Stretched(36, 100, 36, 40).Grid(260, RowHeight - 10, 10);
        foreach (var language in languages)
        {
            var button = grid.Button($"{language}Button", ColorType.Blue, TextID.Blank_Text, () => Choose(language), 32);
            _buttons.Add((language, button));
        }
    }

    public override void OnOpenPopup() => ShowLanguages();

    private void ShowLanguages()
    {
        // A system language without texts is played in English.
        var current = _buttons.Exists(static item => item.Language == TextManager.CurrentLanguage)
            ? TextManager.CurrentLanguage
            : LanguageType.English;
        foreach (var (language, button) in _buttons)
        {
            var latinName = TextManager.GetText($"Language_{language}_Latin");
            var (label, color) = TextManager.HasFont(language)
                ? (TextManager.GetOwnName(language), language == current ? ColorType.Green : ColorType.Blue)
                : FallbackFontAssetBundle.IsOnOffer(language) ? (latinName, ColorType.Blue)
                : ($"{latinName}\n{TextManager.GetText(TextID.Text_No_Font)}", ColorType.Gray);
            button.GetComponent<ISetButtonIconText>()!.SetTextButton(label);
            button.GetComponent<IButtonProperties>()!.SetColor(color);
        }
    }

    private void Choose(LanguageType language)
    {
        if (TextManager.HasFont(language))
        {
            FallbackFontAssetBundle.UseFor(language, showWaiting: false);
            Use(language);
            return;
        }
        FallbackFontAssetBundle.UseFor(language, showWaiting: true, () =>
        {
            if (TextManager.HasFont(language))
            {
                Use(language);
                return;
            }
            FallbackFontAssetBundle.UseFor(TextManager.CurrentLanguage, showWaiting: false);
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Font);
        });
    }

    private void Use(LanguageType language)
    {
        TextManager.CurrentLanguage = language;
        ShowLanguages();
        ClosePopup();
    }
}
