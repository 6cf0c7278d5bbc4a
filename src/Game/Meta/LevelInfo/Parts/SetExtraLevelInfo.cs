using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>A tag on the goal's board: the feature that the level opens, or the points that a win brings.</summary>
public sealed class SetExtraLevelInfo : LevelInfoPart, ISetExtralLevelInfo
{
    private const float Width = 200;
    private const float IconStep = 50;
    private const int MostOtherEvents = 4;

    private ObjectHasIconText _row = null!;
    private Image[] _otherIcons = [];

    public void Build(GameObject board)
    {
        Content = board.RectChild("Extra").Image("ui/pill").Sized(Width, 50).Anchored(Anchor.BottomRight, -14, -32).Hidden();
        _row = Content.AddComponent<ObjectHasIconText>();
        _row.Icon = Content.RectChild("Icon").Image(Color.White).Sized(62, 62).Anchored(Anchor.Left, -8, -2);
        _row.Text = Content.RectChild("Text").Sized(Width - 70, 48).Anchored(Anchor.Right, -14, 1)
            .Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Non));
        _otherIcons = [.. Enumerable.Range(1, MostOtherEvents).Select(place => Content.RectChild("OtherEvent").Image(Color.White)
            .Sized(54, 54).Anchored(Anchor.Left, place * IconStep, -2).GetComponent<Image>()!)];
    }

    public bool SetUnlockItem(int currentLevel)
    {
        var hasFeature = LevelUnlockFunctionScriptableObject.Instance!.HasUnlockFunction(currentLevel, out Sprite? icon);
        Show(hasFeature, icon, TextManager.GetText(TextID.Text_New_Feature_Tag));
        return hasFeature;
    }

    public void SetReward(int count, int multiple)
    {
        var icon = Manager.GetRewardCollectIcon(multiple);
        ShowPoints(count * multiple, icon);
        ShowOtherEvents([.. Manager.AllCollectIcons.Where(other => other != icon).Take(MostOtherEvents)]);
    }

    public void SetReward(int count, bool isDouble)
        => ShowPoints(isDouble ? count * 2 : count, SpecialEventManager.GetEventCollectIcon(isDouble));

    private void ShowPoints(int points, Sprite? icon) => Show(points > 0, icon, string.Format(Configs.FORMAT_ADD_ITEM, points));

    private void Show(bool isShown, Sprite? icon, string text)
    {
        _row.SetActive(isShown);
        _row.Icon!.SetActive(icon is not null);
        _row.SetIconText(icon, text);
        ShowOtherEvents([]);
    }

    /// <summary>Each running event gets all of the points.</summary>
    private void ShowOtherEvents(Sprite[] icons)
    {
        _row.gameObject.Sized(Width + icons.Length * IconStep, 50);
        for (var i = 0; i < _otherIcons.Length; i++)
        {
            _otherIcons[i].gameObject.SetActive(i < icons.Length);
            _otherIcons[i].Sprite = icons.ElementAtOrDefault(i);
        }
    }
}
