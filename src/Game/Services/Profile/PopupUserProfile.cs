using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>The player chooses his picture, its border and his name. Each choice is stored and announced at once.</summary>
[Popup(typeof(IProfile))]
public sealed class PopupUserProfile : BasePopupHasTabTitle, IProfile
{
    private const int SocialPicture = -1;
    private const int PriceEditName = 0;
    private const float PictureSize = 128;
    private const float BorderSize = 98;

    private ISetUserName _userName = null!;
    private IItemsCreator _itemAvatars = null!;
    private IItemsCreator _itemAvatarBorders = null!;
    private bool _isEditingName;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(644, 980);
        panel.Ribbon(TextID.Profile, margin: 70);
        panel.CloseButton();
        var card = panel.RectChild("Card").Image("ui/panel-blue").Sized(570, 160).Anchored(Anchor.Top, 0, -86);
        card.RectChild("Avatar").Sized(130, 130).Anchored(Anchor.Left, 16).MyAvatar();
        _userName = card.RectChild("Name").Sized(300, 70).Anchored(Anchor.Left, 160).UserName(38, Anchor.Left)
            .GetComponent<ISetUserName>()!;
        card.IconButton("EditButton", ColorType.Green, "icons/icon-edit", ButtonEditUserName).Sized(84, 86).Anchored(Anchor.Right, -20);

        var choices = AddPage("Choices");
        choices.RectChild("Avatars").Stretched(12, 14, 12, 250).Scroll(grid => _itemAvatars = AddChoices<ItemAvatar>(grid, PictureSize));
        choices.RectChild("BorderLabel").Sized(500, 36).Anchored(Anchor.Bottom, 0, 214).Text(TextID.Text_Border, 28, PopupBuilding.Ink);
        _itemAvatarBorders = AddChoices<ItemAvatarBorder>(
            choices.RectChild("Borders").Sized(546, 204).Anchored(Anchor.Bottom, 0, 8), BorderSize);
        var trophies = AddPage("Trophies").With<TrophyPage>();
        panel.RectChild("Tabs").Sized(510, 72).Anchored(Anchor.Top, 0, -258).Tabs(choices, trophies);

        GameObject AddPage(string name) => panel.RectChild(name).Image("ui/panel-inset").Sized(570, 610).Anchored(Anchor.Top, 0, -326);
    }

    private static IItemsCreator AddChoices<T>(GameObject grid, float size) where T : ItemAvatar, new()
        => grid.Grid(size, size, spacing: 6).Items(item => item.With<T>(choice => choice.Build(size)));

    public override void SetTabButton(ITabButton itabButton, int index)
    {
        var (text, icon) = index switch
        {
            0 => (TextID.Text_Avatar, Resources.Load<Sprite>("icons/icon-avatar")),
            1 => (TextID.Text_Achievement, Resources.Load<Sprite>("icons/icon-trophy")),
            2 => (TextID.Blank_Text, UIFactory.IconTabUserCarSkins),
            3 => (TextID.Blank_Text, UIFactory.IconTabUserFriends),
            _ => (TextID.Blank_Text, UIFactory.IconTabUserAvatars),
        };
        var label = itabButton.TextButton!.Stretched(72, 16, 18, 6);
        SetText(label, text);
        label.transform.Parent!.gameObject.RectChild("Icon").Image(icon).Sized(48, 48).Anchored(Anchor.Left, 24, -5);
    }

    public void OnShow(Callback? OnClose)
    {
        ResetTabs();
        OpenPopup(OnClose);
    }

    /// <summary>Also when it comes back from the name.</summary>
    public override void OnOpenPopup()
    {
        _isEditingName = false;
        _userName.SetText(GamePrefs.UserName, GamePrefs.UserNameType);
        FillAvatars();
        FillBorders();
    }

    protected override void OnStarted() => FacebookManager.Instance.OnLoginResult += OnLoginResult;

    protected override void OnRemoved()
    {
        if (FacebookManager.Active)
            FacebookManager.Instance.OnLoginResult -= OnLoginResult;
    }

    private void OnLoginResult(bool isLoggedIn)
    {
        if (IsOpen)
            FillAvatars();
    }

    protected override void OnEnabled() => Messenger.AddListener(EventID.ChangeAvatar, MarkAvatar);

    protected override void OnDisabled() => Messenger.RemoveListener(EventID.ChangeAvatar, MarkAvatar);

    private void FillAvatars()
    {
        var avatars = Enumerable.Range(0, (int)UserAvatarType.Limit).Where(GamePrefs.IsBoughtAvatar)
            .OrderByDescending(static index => index == (int)UserAvatarType.DefaultBoy)
            .ThenByDescending(static index => index == (int)UserAvatarType.DefaultGirl).ToList();
        if (FacebookManager.IsLoggedIn && GamePrefs.FacebookID.Length > 0)
            avatars.Insert(0, SocialPicture);
        _itemAvatars.InitItems<ItemAvatar>(avatars.Count, (item, place) =>
        {
            var index = avatars[place];
            if (index == SocialPicture)
            {
                item.SetData(UIFactory.UserDefaultAvatar, index, isNew: false, SelectAvatar);
                Nimbril.Helper.GetAvatarUser(GamePrefs.FacebookID,
                    picture => item.OrNull()?.SetData(picture, index, false, SelectAvatar), true);
                return;
            }
            item.SetData(UIFactory.GetAvatar(index), index, GamePrefs.IsNewAvatar(index), SelectAvatar);
            GamePrefs.SetNewAvatar(index, false);
        });
        MarkAvatar();
    }

    private void FillBorders()
    {
        var borders = Enumerable.Range(0, (int)UserAvatarBorderType.Limit).Where(CanWear).ToList();
        _itemAvatarBorders.InitItems<ItemAvatar>(borders.Count, (item, place) =>
        {
            var index = borders[place];
            item.SetData(UIFactory.GetAvatarBorder(index), index, GamePrefs.IsNewAvatarBorder(index), SelectBorder);
            GamePrefs.SetNewAvatarBorder(index, false);
        });
        Mark(_itemAvatarBorders, GamePrefs.AvatarBorderID);
    }

    /// <summary>The season's borders are lent, not owned.</summary>
    private static bool CanWear(int border) => GamePrefs.IsBoughtAvatarBorder(border) || (UserAvatarBorderType)border switch
    {
        UserAvatarBorderType.Silver => GamePrefs.HasSilverBorder,
        UserAvatarBorderType.Golden => GamePrefs.HasGoldenBorder,
        _ => false,
    };

    private static void SelectAvatar(int index)
    {
        GamePrefs.AvatarID = index;
        Messenger.Broadcast(EventID.ChangeAvatar);
    }

    private void SelectBorder(int index)
    {
        if (index == GamePrefs.AvatarBorderID)
            return;
        GamePrefs.AvatarBorderID = index;
        Messenger.Broadcast(EventID.ChangeAvatarBorder);
        Mark(_itemAvatarBorders, index);
    }

    private void MarkAvatar() => Mark(_itemAvatars, GamePrefs.AvatarID);

    private static void Mark(IItemsCreator choices, int selectedIndex)
    {
        foreach (var item in choices.Items)
            item.GetComponent<ItemAvatar>()!.UpdateSelected(selectedIndex);
    }

    public void ButtonEditUserName()
    {
        if (_isEditingName)
            return;
        _isEditingName = true;
        PlayCloseAnimationCallback(() => PanelHelper.ShowInputUserName(PlayOpenAnimation, PriceEditName, PlayOpenAnimation));
    }
}
