using Engine;
using Nimbril;
using Pellwright;

/// <summary>One of the best three of a level. The player's own place is marked, and his picture moves.</summary>
public sealed class ItemLevelRanking : SetActivableObject
{
    private GameObject _avatar = null!;
    private GameObject _border = null!;
    private PingPongZoom _zoom = null!;
    private GameObject _mark = null!;
    private GameObject _youMark = null!;
    private GameObject _computerMark = null!;
    private GameObject _divider = null!;
    private GameObject _textRank = null!;
    private GameObject _textUserName = null!;
    private GameObject _textScore = null!;
    private bool _isPlayer;

    public void Build()
    {
        _mark = gameObject.RectChild("Mark").Image("ui/panel-inset").Stretched(2, 0, 2, 0);
        _divider = gameObject.RectChild("Divider").Image(Color.Parse("#3a49b0")).Sized(3, 80).Anchored(Anchor.Right, 3, 0);
        var group = gameObject.RectChild("Avatar").Sized(72, 72).Anchored(Anchor.TopLeft, 12, -2);
        _zoom = group.AddComponent<PingPongZoom>();
        _avatar = group.RectChild("Picture").Image(UIFactory.UserDefaultAvatar).Stretched();
        _border = group.RectChild("Border").Image(Color.White).Stretched();
        _textRank = group.RectChild("Medal").Image("ui/badge").Sized(40, 40).Anchored(Anchor.TopLeft, -10, 7)
            .RectChild("Rank").Stretched(bottom: 2).Text("", 26, UIFactory.GetTextMeshMaterial(ColorType.Red));
        _computerMark = gameObject.ComputerMark().Anchored(Anchor.TopLeft, 92, 0);
        _youMark = gameObject.RectChild("You").Image("ui/pill").Sized(98, 38).Anchored(Anchor.TopRight, -2, 0);
        _youMark.RectChild("Label").Stretched(10, 0, 10, 2).Text(TextID.Text_Ranking_You, 26, ColorType.Non);
        _textScore = AddLine("Score", 94).Anchored(Anchor.TopRight, -2, -38);
        _textUserName = AddLine("Name", 166).Anchored(Anchor.BottomLeft, 13, 1);

        GameObject AddLine(string name, float width)
        {
            var line = gameObject.RectChild(name).Sized(width, 36)
                .Text("", 26, UIFactory.GetTextMeshMaterial(ColorType.Blue), Anchor.Left);
            line.GetComponent<UiText>()!.Wraps = false;
            return line;
        }
    }

    /// <param name="idName">Below 0 for the player, as <paramref name="idAvatar"/> is.</param>
    public void SetData(int idName, int idAvatar, int score, int index)
    {
        _zoom.enabled = _isPlayer = idAvatar < 0;
        _zoom.gameObject.Scaled(1);
        _mark.SetActive(_isPlayer);
        _youMark.SetActive(_isPlayer);
        _computerMark.SetActive(!_isPlayer);
        _divider.SetActive(index < LevelRankingBoard.Size - 1);
        Pellwright.Helper.SetSprite(_border,
            UIFactory.GetAvatarBorder(_isPlayer ? GamePrefs.AvatarBorderID : (int)UserAvatarBorderType.White));
        if (_isPlayer)
            ShowMyAvatar();
        else
            Pellwright.Helper.SetSprite(_avatar, SpriteFactory.GetAvatar(GetPerson(idAvatar)));
        PanelHelper.SetText(_textUserName, idName < 0 ? MyName : Configs.name_ranking[GetPerson(idName)]);
        PanelHelper.SetText(_textRank, index + 1);
        PanelHelper.SetText(_textScore, score.ToScoresString());
    }

    /// <summary>
    /// There are more pictures than names, and each name keeps its picture. Another person stands in for one with the player's picture
    /// or first name; three further on there is none of those beside him.
    /// </summary>
    internal static int GetPerson(int id)
    {
        var count = Configs.name_ranking.Length;
        var person = id % count;
        while (person == GamePrefs.AvatarID || GamePrefs.UserName.Split(' ')[0] == Configs.name_ranking[person])
            person = (person + LevelRankingBoard.Size) % count;
        return person;
    }

    private static string MyName => GamePrefs.UserName is { Length: > 0 } name ? name : TextManager.GetText(TextID.Text_Ranking_You);

    protected override void OnCreated() => Messenger.AddListener(EventID.ChangeAvatar, ShowMyAvatar);

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ChangeAvatar, ShowMyAvatar);

    private void ShowMyAvatar()
    {
        if (_isPlayer)
            GamePrefs.GetMyAvatar(picture => Pellwright.Helper.SetSprite(_isPlayer ? _avatar : null, picture));
    }
}
