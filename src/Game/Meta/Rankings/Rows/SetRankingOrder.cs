using System.Numerics;
using Engine;
using static Pellwright.Helper;

namespace Nimbril;

// What a tournament row shows of a player's standing. Each setter stands on the row's own object.

public sealed class SetRankingOrder : Component
{
    public GameObject Board { get; set; } = null!;

    public GameObject Text { get; set; } = null!;

    public GameObject Icon { get; set; } = null!;

    /// <summary>Setting it changes nothing that is seen.</summary>
    public int RankingOrder { get; set; }

    /// <param name="board">Null keeps the row's own.</param>
    /// <param name="icon">Takes the place of board and number.</param>
    public void SetOrder(int order, Sprite? board, Sprite? icon)
    {
        RankingOrder = order;
        PanelHelper.SetText(Text, order);
        SetSprite(Icon, icon);
        SetSprite(Board, board);
        Icon.SetActive(icon is not null);
        Board.SetActive(icon is null);
    }
}

public sealed class SetRankingPoint : Component
{
    public GameObject Text { get; set; } = null!;

    public GameObject Icon { get; set; } = null!;

    public void SetPoint(int points, Sprite? icon)
    {
        PanelHelper.SetText(Text, points);
        SetSprite(Icon, icon);
        Icon.SetActive(icon is not null);
    }
}

public sealed class SetRankingGiftBox : Component
{
    private Callback<int, Vector3>? _onSelect;

    public GameObject Icon { get; set; } = null!;

    /// <param name="onSelect">Is told the row's rank, and where in the world the gift is.</param>
    public void SetGiftBox(Sprite? gift, Callback<int, Vector3>? onSelect)
    {
        _onSelect = onSelect;
        SetSprite(Icon, gift);
        SetActive(true);
    }

    public void SetActive(bool isActive) => Icon.SetActive(isActive);

    public void OnClickGift()
    {
        if (GetComponent<SetRankingOrder>() is { } order)
            _onSelect?.Invoke(order.RankingOrder, Icon.Rect!.ToWorld(new Vector3(Icon.Rect.Rect.Center, 0)));
    }
}
