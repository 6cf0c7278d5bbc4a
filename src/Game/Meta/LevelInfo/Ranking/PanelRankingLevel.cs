using System;
using Engine;
using Nimbril;
using Pellwright;

public interface ILevelRanking : IPool
{
    void Show(int level);

    void Hide();
}

/// <summary>The best three of a level, side by side below a popup.</summary>
[PoolTemplate(typeof(ILevelRanking), "Popups/LevelRanking")]
public sealed class PanelRankingLevel : Component, ILevelRanking, IBuildsItself, IExhibit
{
    public const float Width = 610;
    public const float Height = 184;

    private readonly ItemLevelRanking[] _items = new ItemLevelRanking[LevelRankingBoard.Size];
    private OtherScore[] _board = [];
    private int _level = -1;

    public Type PoolType => typeof(ILevelRanking);

    public void Build()
    {
        gameObject.Sized(Width, Height).Image("ui/panel-blue");
        gameObject.RectChild("Title").Sized(190, 38).Anchored(Anchor.TopLeft, 30, -9)
            .Text(TextID.Title_Ranking, 28, ColorType.Blue, Anchor.Left);
        gameObject.RectChild("Legend").Sized(362, 36).Anchored(Anchor.TopRight, -22, -10).ComputerLegend(Color.White);
        for (var i = 0; i < _items.Length; i++)
        {
            _items[i] = gameObject.RectChild("Place").Sized(190, 112).Anchored(Anchor.Bottom, (i - 1) * 194, 22)
                .AddComponent<ItemLevelRanking>();
            _items[i].Build();
        }
    }

    public void Show(int level)
    {
        if (level != _level)
            (_level, _board) = (level, LevelRankingBoard.Get(level));
        // Even the same board: the player may have another name by now.
        for (var i = 0; i < _items.Length; i++)
            _items[i].SetData(_board[i].idName, _board[i].idAvatar, _board[i].score, i);
        gameObject.SetActive(true);
    }

    public void Hide() => gameObject.SetActive(false);

    public void Exhibit()
    {
        GamePrefs.InitForExhibit();
        GamePrefs.UserName = "Hazel Brook";
        GamePrefs.SetScores(1, 99_000);
        Show(1);
    }
}
