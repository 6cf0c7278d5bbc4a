using Nimbril;

/// <content>Letting the player write something.</content>
public static partial class PanelHelper
{
    private const int LongestUserName = 16;

    public static IInputName? ShowPopupInputUserName(
        string currentValue, Callback<string>? onConfirm, TextID textTitle, int maxCharacter, int price, Callback? onClose)
    {
        var popup = GetInstance<IInputName>();
        popup?.OnShow(currentValue, onConfirm, textTitle, maxCharacter, onClose, price);
        return popup;
    }

    public static IInputUserID? ShowPopupInputUserID(
        string currentValue, Callback<string>? onConfirm, TextID textTitle, TextID textButton, int maxCharacter, Callback? onClose)
    {
        var popup = GetInstance<IInputUserID>();
        popup?.OnShow(currentValue, onConfirm, textTitle, textButton, maxCharacter, onClose);
        return popup;
    }

    /// <summary>Lets the player change his name. Before he has ever done so he can't leave without.</summary>
    /// <param name="onChangeName">Called when he has confirmed, also if the name was refused.</param>
    /// <param name="price">Taken only when the name really changes.</param>
    public static void ShowInputUserName(Callback? onChangeName, int price, Callback? onClose)
    {
        if (string.IsNullOrEmpty(GamePrefs.UserName))
            GamePrefs.UserName = Nimbril.Helper.RandomUserName();
        var popup = ShowPopupInputUserName(GamePrefs.UserName, OnConfirm, TextID.Enter_your_name, LongestUserName, price, onClose);
        if (!GamePrefs.IsNameChanged)
            popup?.DisableButtonClose(canClose: false);

        void OnConfirm(string value)
        {
            var name = Nimbril.Helper.FixUserName(value);
            if (name.Length > 0)
            {
                if (name != GamePrefs.UserName)
                    GamePrefs.Coins -= price;
                GamePrefs.UserName = name;
                GamePrefs.IsNameChanged = true;
            }
            onChangeName?.Invoke();
        }
    }
}
