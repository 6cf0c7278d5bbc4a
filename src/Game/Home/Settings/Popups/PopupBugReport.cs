using System.Net.Mail;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Pellwright;

public interface IBugReport : IPopup;

/// <summary>The player writes to the support. His saved game goes with it, and his address is kept for the next time.</summary>
[Popup(typeof(IBugReport))]
public sealed class PopupBugReport : BasePopupHasButton, IBugReport
{
    private const int LongestAddress = 80;
    private const int LongestMessage = 400;
    private const int MostLines = 12;

    private InputField _email = null!;
    private InputField _message = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 720);
        panel.Ribbon(TextID.Title_Report);
        panel.CloseButton();
        var isFromRight = TextManager.CurrentLanguage == LanguageType.Hebrew;
        _email = AddField(panel, "Email", -100, 84, LongestAddress, isFromRight ? Anchor.Right : Anchor.Left);
        _message = AddField(panel, "Message", -198, 270, LongestMessage, isFromRight ? Anchor.TopRight : Anchor.TopLeft);
        _message.LineLimit = MostLines;
        var note = StandInWeb.IsStandIn(RemoteConfig.AnalyticsURL) ? TextID.Message_Report_Stand_In : TextID.Message_Report_Note;
        panel.RectChild("Note").Sized(520, 70).Anchored(Anchor.Top, 0, -480).Text(note, 24, PopupBuilding.Ink);
        panel.Button("SendButton", ColorType.Green, TextID.Text_Button_Send, OnClickButton).Sized(340, 108).Anchored(Anchor.Bottom, 0, 44);
    }

    private static InputField AddField(GameObject panel, string name, float y, float height, int limit, Anchor alignment)
    {
        var box = panel.RectChild(name).Image("ui/input").Sized(530, height).Anchored(Anchor.Top, 0, y);
        var field = box.AddComponent<InputField>();
        field.CharacterLimit = limit;
        field.TellWhenFull();
        field.Placeholder = box.RectChild("Hint").Stretched(26, 20, 26, 18).Text("", 28, PopupBuilding.Hint, alignment);
        field.View = box.RectChild("Text").Stretched(26, 20, 26, 18).Text("", 28, PopupBuilding.Ink, alignment).GetComponent<UiText>();
        return field;
    }

    public override void OnOpenPopup()
    {
        SetText(_email.Placeholder, TextID2.EnterYourEmailAddress.GetText());
        SetText(_message.Placeholder, TextID2.EnterYourIssue.GetText());
        _email.Text = UserData.LastEmail ?? "";
    }

    public override void OnOpenComplete() => (_email.Text.Length == 0 ? _email : _message).Focus();

    public override void OnClickButton()
    {
        var (email, message) = (_email.Text.Trim(), _message.Text.Trim());
        if (!IsAddress(email))
        {
            Refuse(_email, TextID2.YourEmailAddressIsInvalid);
        }
        else if (message.Length == 0)
        {
            Refuse(_message, TextID2.EnterYourIssue);
        }
        else
        {
            UserData.TryAppendEmail(email);
            AnalyticsManager.SendUserData(email, message, GameDataManager.GetCloudData(), GameDataManager.GetLocalDatas());
            _message.Text = "";
            ClosePopup();
            PanelHelper.ShowNoticeMessage(TextID2.ThankYouForYourFeedback);
        }
    }

    /// <summary>The stored list of addresses is split at vertical bars.</summary>
    private static bool IsAddress(string text)
        => MailAddress.TryCreate(text, out var address) && address.Address == text && address.Host.Contains('.') && !text.Contains('|');

    private static void Refuse(InputField field, TextID2 reason)
    {
        PanelHelper.ShowNoticeMessage(reason);
        field.Focus();
    }
}
