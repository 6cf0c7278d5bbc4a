/*
 * Draws one row of the level ranking, both as a recycled cell of the list and as the player's
 * pinned row. Build makes the parts once; after that the row shows a player, the separator's
 * ribbon or only a piece of the frame, and Show switches between these. For a player, UserID is
 * set first, then SetRank clears the old profile and writes the standing, and SetProfile follows,
 * at once or when the server answers. Since cells are reused meanwhile, late answers are checked
 * against UserID and _avatarID.
 */
using Engine;
using Pellwright;
using Pellwright.Server;

namespace Nimbril;

/// <summary>A row of the ranking by levels and stars. The best ones stand in a frame, of which each row draws its piece.</summary>
public sealed class ItemRanking : ItemScroll
{
    public const float Height = 120;

    private GameObject _bound = null!;
    private GameObject _boundText = null!;
    private GameObject _content = null!;
    private GameObject _medal = null!;
    private GameObject _orderBoard = null!;
    private GameObject _rankText = null!;
    private GameObject _avatar = null!;
    private GameObject _name = null!;
    private GameObject _levelText = null!;
    private GameObject _starText = null!;
    private GameObject _membershipIcon = null!;
    private GameObject _computerMark = null!;
    /// <summary>
    /// Kept so that a new name alone, as after a renaming, is written in the style of the last
    /// profile.
    /// </summary>
    private UserNameType _nameType = UserNameType.None;
    /// <summary>
    /// The picture that the row waits for or shows; an answer for another one is dropped. Null
    /// accepts none.
    /// </summary>
    private string? _avatarID;
    private bool _isMyRanking;

    /// <summary>Null while it shows nobody.</summary>
    public string? UserID { get; set; }

    public string UserName
    {
        get;
        set
        {
            // A blank name becomes the default name with a random number behind it, drawn anew at
            // each setting, so the same player can get another number later.
            field = string.IsNullOrWhiteSpace(value) ? $"{Configs.DefaultRankingUserName}{Chance.Effects.Range(100, 999)}" : value;
            _name.GetComponent<ISetUserName>()!.SetText(field, _nameType);
        }
    } = "";

    public void Build(bool isMyRanking)
    {
        _isMyRanking = isMyRanking;
        _bound = gameObject.RectChild("Bound").Image(UIFactory.GetRankingDeco(1)).Hidden();
        _boundText = gameObject.RectChild("BoundText").Sized(330, 78).Anchored(Anchor.Top, 0, -22).Hidden();
        PanelHelper.SetText(_boundText.Image("ui/ribbon-purple").RectChild("Label").Stretched(56, 0, 56, 17)
            .Text("", 34, UIFactory.GetTextMeshMaterial(ColorType.Purple)), TextID.Text_Top_Ranking, Configs.TopRanking);

        _content = gameObject.RectChild("Content").Image(UIFactory.GetRankingBoard(isMyRanking)).Stretched(16, 7, 16, 5);
        _medal = _content.RectChild("Medal").Image(UIFactory.GetRankingMedal(0)).Sized(76, 76).Anchored(Anchor.Left, 10, 3);
        (_orderBoard, _rankText) = _content.OrderBoard();
        _avatar = _content.RectChild("Avatar").Sized(92, 92).Anchored(Anchor.Left, 90, 3).Avatar();
        // The pinned row's picture is left to these components, which is why SetRank and
        // SetProfile don't touch it there.
        if (isMyRanking)
            _avatar.With<SetMyAvatar>().With<ChangeAvatarListener>().With<ChangeBorderListener>();
        _computerMark = _avatar.ComputerMark();
        _membershipIcon = _avatar.RectChild("Member").Image("icons/icon-crown").Sized(44, 44).Anchored(Anchor.TopLeft, -12, 10).Turned(20);
        _name = _content.RectChild("Name").Stretched(194, 10, 128, 54).UserName(30, Anchor.Left);
        _content.RectChild("Star").Image("icons/icon-star-full").Sized(36, 36).Anchored(Anchor.Left, 192, -18);
        _starText = _content.RectChild("Stars").Sized(120, 36).Anchored(Anchor.Left, 234, -18).Text("", 28, PopupBuilding.Ink, Anchor.Left);
        _content.RectChild("LevelLabel").Sized(110, 36).Anchored(Anchor.Right, -8, 27)
            .Text(TextID.Text_Level_Ingame, 26, PopupBuilding.Ink);
        _levelText = _content.RectChild("Level").Sized(110, 52).Anchored(Anchor.Right, -8, -12)
            .Text("", 40, UIFactory.GetTextMeshMaterial(ColorType.Non));
    }

    /// <summary>Until a profile follows, the row shows nothing of the player whom it showed before.</summary>
    /// <param name="maxLevel">The next level to be won.</param>
    /// <param name="bound">Its piece of the frame, if it has one.</param>
    public void SetRank(int rank, int maxLevel, int stars, Sprite? bound)
    {
        if (!_isMyRanking)
            _avatar.GetComponent<ISetUserAvatar>()!.OnSetAvatar(UIFactory.UserDefaultAvatar);
        // Drops a picture still under way for the former player, which would otherwise replace the
        // default one.
        _avatarID = null;
        _avatar.GetComponent<ISetUserBorder>()!.SetBorder(UIFactory.GetAvatarBorder(0), BorderType.Default);
        _name.GetComponent<ISetUserName>()!.SetText("", UserNameType.Default);
        _membershipIcon.SetActive(false);
        // Reads UserID, so the caller must set that before it calls SetRank.
        _computerMark.SetActive(UserID is not null && ServerHelper.IsFakeUser(UserID));

        var hasMedal = rank is >= 1 and <= 3;
        // Ranks 1, 2 and 3 take the pictures 0, 1 and 2. For other ranks a picture is set too, but
        // the medal is hidden and the numbered board stands in its place.
        Pellwright.Helper.SetSprite(_medal, UIFactory.GetRankingMedal(rank - 1));
        _medal.SetActive(hasMedal);
        _orderBoard.SetActive(!hasMedal);
        if (rank < 1)
            Log.Error($"Rank {rank} in the ranking");
        PanelHelper.SetText(_rankText, rank < 1 ? "---" : (object)rank);
        // The last level won: a maxLevel of 21 is shown as 20.
        PanelHelper.SetText(_levelText, maxLevel - 1);
        PanelHelper.SetText(_starText, stars);
        // The pinned row never draws the frame, as it moves over the list and would carry its
        // piece along.
        Show(_content, _isMyRanking ? null : bound, boundHeight: 175);
    }

    /// <summary>Silver and gold belong to the season's passes, and end with it.</summary>
    public void SetProfile(string userName, string avatarID, int borderID, UserNameType nameType, bool isMember)
    {
        // Must come before UserName, whose setter draws the name with this style.
        _nameType = nameType;
        UserName = userName;
        _avatar.GetComponent<ISetUserBorder>()!.SetBorder(UIFactory.GetAvatarBorder(borderID),
            GamePrefs.DuringSeason ? ((UserAvatarBorderType)borderID).ToBorderType() : BorderType.Default);
        // Set before the picture is requested, so that OnAvatar also accepts an answer that comes
        // at once.
        _avatarID = avatarID;
        _membershipIcon.SetActive(isMember);
        if (!_isMyRanking)
            Helper.GetAvatarUser(avatarID, OnAvatar);
    }

    /// <summary>It may come when the cell has gone on to another player.</summary>
    public void OnSetUserData(RankingUserData user)
    {
        if (!this.Exists() || user.UserID != UserID)
            return;
        var inSeason = GamePrefs.DuringSeason;
        // A negative AvatarID means a Facebook picture. Otherwise the number itself is passed as
        // text, so 3 becomes "3".
        SetProfile(user.UserName, user.AvatarID < 0 ? user.FacebookID : JsonHelper.Serialize(user.AvatarID),
            inSeason ? user.AvatarBorderID : user.PreviewAvatarBorderID, inSeason ? user.UserNameType : UserNameType.Default,
            user.SubscriptionSubscribed);
    }

    /// <summary>Leaves its place to the pinned row.</summary>
    public void SetAsMyRanking(Sprite? bound) => Show(null, bound, boundHeight: 160);

    /// <summary>Closes the frame.</summary>
    public void SetAsBound(Sprite? bound) => Show(_boundText, bound, boundHeight: 120);

    /// <summary>
    /// Shows the given part and hides the other; null hides both, and a null bound hides the frame.
    /// </summary>
    private void Show(GameObject? part, Sprite? bound, float boundHeight)
    {
        // The cell stands for nobody now, so profiles and pictures still under way must find no
        // match.
        if (part != _content)
            (UserID, _avatarID) = (null, null);
        _content.SetActive(part == _content);
        _boundText.SetActive(part == _boundText);
        _bound.SetActive(bound is not null);
        Pellwright.Helper.SetSprite(_bound, bound);
        _bound.Sized(gameObject.Rect!.Size.X, boundHeight).Anchored(Anchor.Top);
    }

    private void OnAvatar(string avatarID, Sprite? picture)
    {
        if (this.Exists() && avatarID == _avatarID)
            _avatar.GetComponent<ISetUserAvatar>()!.OnSetAvatar(picture);
    }
}
