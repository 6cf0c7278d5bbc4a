/// <summary>Texts of general use.</summary>
public enum TextID2
{
    DefaultTitle = 0,
    OkButton,
    EnterYourIssue,
    EnterYourEmailAddress,
    YourEmailAddressIsInvalid,
    ThankYouForYourFeedback,
    UnblockCarDesc,
    UnblockCarHowToPlay,
    ParkingJamHowToPlay,
}
