using Engine;
using Pellwright;

namespace Nimbril;

public interface ISubscriptionInfo : IPopup;

/// <summary>How the store renews a subscription, and how to cancel it.</summary>
[Popup(typeof(ISubscriptionInfo))]
public sealed class PopupSubscriptionInfo : BasePopupHasButton, ISubscriptionInfo
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(640, 1060);
        panel.Ribbon(TextID.Subscription);
        panel.CloseButton();
        var hasHelp = Configs.IsRealAddress(Configs.SUBSCRIPTION_URL);
        panel.RectChild("Information").Stretched(44, 80, 44, hasHelp ? 160 : 48).Scroll(static content =>
        {
            var column = content.Column(14).GetComponent<VerticalLayout>()!;
            (column.SetsWidth, column.SetsHeight) = (true, true);
            AddParagraph(content, TextID.Subscription_Terms);
            AddSection(content, TextID.Subscription_Renewal_Title, TextID.Subscription_Renewal);
            AddSection(content, TextID.Subscription_Cancel_Title, TextID.Subscription_Cancel);
            AddSection(content, TextID.Subscription_Steps_Title, TextID.Subscription_Steps);
        });
        panel.Button("DetailsButton", ColorType.Blue, TextID.Text_more_details, OnClickButton, 36)
            .Sized(380, 96).Anchored(Anchor.Bottom, 0, 44).SetActive(hasHelp);
    }

    private static void AddSection(GameObject content, TextID heading, TextID text)
    {
        content.RectChild($"{heading}").Text(heading, 31, ColorType.Non);
        AddParagraph(content, text);
    }

    private static void AddParagraph(GameObject content, TextID text)
        => content.RectChild($"{text}").Text(text, 24, PopupBuilding.Ink, Anchor.TopLeft);

    public override void OnClickButton() => WebviewManager.OpenWebsite(Configs.SUBSCRIPTION_URL);
}
