using Engine;
using Nimbril;
using Pellwright;

/// <summary>One of the best three of a level. The player's own place is marked, and his picture moves.</summary>
public sealed class ItemLevelRanking : SetActivableObject
{
    private GameObject _avatar = null!;
    private PingPongZoom _zoom = null!;
    private GameObject _mark = null!;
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
        var group = gameObject.RectChild("Avatar").Sized(76, 76).Anchored(Anchor.Left, 8, 0);
        _zoom = group.AddComponent<PingPongZoom>();
        _avatar = group.RectChild("Picture").Image(UIFactory.UserDefaultAvatar).Stretched();
        group.RectChild("Border").Image(UIFactory.GetAvatarBorder((int)UserAvatarBorderType.White)).Stretched();
        _computerMark = group.ComputerMark().Sized(32, 32);
        _textRank = group.RectChild("Medal").Image("ui/badge").Sized(34, 34).Anchored(Anchor.TopLeft, -6, 10)
            .RectChild("Rank").Stretched(bottom: 2).Text("", 20, UIFactory.GetTextMeshMaterial(ColorType.Red));
        _textUserName = AddLine("Name", 16, 22);
        _textScore = AddLine("Score", -16, 24);

        GameObject AddLine(string name, float y, float size)
        {
            var line = gameObject.RectChild(name).Sized(96, 34).Anchored(Anchor.Right, -6, y)
                .Text("", size, UIFactory.GetTextMeshMaterial(ColorType.Blue), Anchor.Left);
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
        _computerMark.SetActive(!_isPlayer);
        _divider.SetActive(index < LevelRankingBoard.Size - 1);
        if (_isPlayer)
            ShowMyAvatar();
        else
            Pellwright.Helper.SetSprite(_avatar, SpriteFactory.GetAvatar(idAvatar));
        // There are more pictures than names.
        PanelHelper.SetText(_textUserName, idName < 0 ? MyName : Configs.name_ranking[idName % Configs.name_ranking.Length]);
        PanelHelper.SetText(_textRank, index + 1);
        PanelHelper.SetText(_textScore, score.ToScoresString());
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
