using Engine;
using Nimbril;
using Helper = Pellwright.Helper;

public interface IStageSeason
{
    /// <param name="stage">Counts from 0 at the first marker, which shows 1.</param>
    void SetData(int stage, bool unlocked);

    void SetUnlocked();
}

/// <summary>The number of a stage on the ladder.</summary>
public sealed class ItemStageSeasonPass : Component, IStageSeason
{
    private GameObject _board = null!;
    private GameObject _number = null!;

    public void Build()
    {
        _board = gameObject.Sized(68, 68).With<Image>();
        _number = gameObject.RectChild("Number").Stretched(6, 4, 6, 8).Number(30, ColorType.Non);
    }

    public void SetData(int stage, bool unlocked)
    {
        Helper.SetText(_number,
            Configs.IsDebugMode ? $"{stage + 1}\n({SeasonConfigsAssetBundle.GetItemRequire(stage + 1)})" : $"{stage + 1}");
        Show(unlocked);
    }

    public void SetUnlocked()
    {
        Show(unlocked: true);
        gameObject.PopIn();
    }

    private void Show(bool unlocked)
    {
        _board.GetComponent<Image>()!.Sprite = SeasonAssetBundle.GetSpriteByName(unlocked ? "marker-open" : "marker");
        Helper.SetTextMaterial(_number, UIFactory.GetTextMeshMaterial(unlocked ? ColorType.Orange : ColorType.Non));
    }
}
