using Engine;
using Nimbril;
using Pellwright;

/// <summary>A tag on the goal's board: the feature that the level opens, or the points that a win brings.</summary>
public sealed class SetExtraLevelInfo : LevelInfoPart, ISetExtralLevelInfo
{
    private ObjectHasIconText _row = null!;

    public void Build(GameObject board)
    {
        Content = board.RectChild("Extra").Image("ui/pill").Sized(200, 50).Anchored(Anchor.BottomRight, -14, -32).Hidden();
        _row = Content.AddComponent<ObjectHasIconText>();
        _row.Icon = Content.RectChild("Icon").Image(Color.White).Sized(62, 62).Anchored(Anchor.Left, -8, -2);
        _row.Text = Content.RectChild("Text").Stretched(left: 56, right: 14, bottom: 2)
            .Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Non));
    }

    public bool SetUnlockItem(int currentLevel)
    {
        var hasFeature = LevelUnlockFunctionScriptableObject.Instance!.HasUnlockFunction(currentLevel, out Sprite? icon);
        Show(hasFeature, icon, TextManager.GetText(TextID.Text_New_Feature_Tag));
        return hasFeature;
    }

    public void SetReward(int count, int multiple) => ShowPoints(count * multiple, Manager.GetRewardCollectIcon(multiple));

    public void SetReward(int count, bool isDouble)
        => ShowPoints(isDouble ? count * 2 : count, SpecialEventManager.GetEventCollectIcon(isDouble));

    private void ShowPoints(int points, Sprite? icon) => Show(points > 0, icon, string.Format(Configs.FORMAT_ADD_ITEM, points));

    private void Show(bool isShown, Sprite? icon, string text)
    {
        _row.SetActive(isShown);
        _row.Icon!.SetActive(icon is not null);
        _row.SetIconText(icon, text);
    }
}
