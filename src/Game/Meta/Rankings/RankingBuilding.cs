using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The parts that rankings are made of.</summary>
public static class RankingBuilding
{
    private const string ComputerIcon = "rankings/computer";

    /// <summary>
    /// Makes a tournament row of an object of about 540 x 112: rank, picture, name, gift and points, each with its setter, and
    /// a board that takes a sprite.
    /// </summary>
    public static GameObject TournamentRow(this GameObject row, bool isMine = false)
    {
        row.Image(UIFactory.GetRankingBoard(isMine)).With<SetImageProperties>().With<ItemScroll>();
        var (board, order) = row.OrderBoard();
        var medal = row.RectChild("Medal").Image(UIFactory.GetRankingMedal(0)).Sized(76, 76).Anchored(Anchor.Left, 10, 3);
        var avatar = row.RectChild("Avatar").Sized(88, 88).Anchored(Anchor.Left, 88, 3).AvatarPicture();
        var names = row.RectChild("Name").Stretched(188, 12, 104, 56).UserNames(30, Anchor.Left);
        var pointIcon = row.RectChild("PointIcon").Image("icons/icon-star-full").Sized(38, 38).Anchored(Anchor.Left, 186, -18);
        var points = row.RectChild("Points").Sized(120, 38).Anchored(Anchor.Left, 230, -18).Text("", 30, PopupBuilding.Ink, Anchor.Left);
        var gift = row.AddComponent<SetRankingGiftBox>();
        gift.Icon = row.RectChild("Gift").Image("icons/icon-gift").Sized(80, 80).Anchored(Anchor.Right, -16, 3).Pressable(gift.OnClickGift);
        return row.With<SetRankingOrder>(part => (part.Board, part.Text, part.Icon) = (board, order, medal))
            .With<SetRankingPoint>(part => (part.Text, part.Icon) = (points, pointIcon))
            .With<SetRankingUserName>(part => part.Texts = names)
            .With<SetRankingUserAvatar>(part => part.Picture = avatar.GetComponent<ISetUserAvatar>()!)
            .With<SetRankingUserAvatarBorder>(part => part.Borders = avatar.AvatarBorders())
            .With<ItemNewRanking>(part => part.ComputerMark = avatar.ComputerMark());
    }

    /// <summary>The sign of a computer player, on the corner of its picture.</summary>
    public static GameObject ComputerMark(this GameObject avatar)
        => avatar.RectChild("Computer").Image(ComputerIcon).Sized(40, 40).Anchored(Anchor.BottomRight, 1, -4);

    /// <summary>Fills the object with the line that says what that sign means.</summary>
    public static GameObject ComputerLegend(this GameObject line, Color color)
    {
        line.Row(6).GetComponent<HorizontalLayout>()!.SetsWidth = true;
        line.RectChild("Sign").Image(ComputerIcon).Sized(34, 34)
            .With<LayoutElement>(static sign => (sign.MinWidth, sign.PreferredWidth) = (34, 34));
        line.RectChild("Label").Sized(0, 36).Text(TextID.Text_Computer_Players, 26, color).GetComponent<UiText>()!.Wraps = false;
        return line;
    }

    internal static (GameObject Board, GameObject Number) OrderBoard(this GameObject row)
    {
        var board = row.RectChild("Order").Image("rankings/order").Sized(64, 64).Anchored(Anchor.Left, 16, 3);
        var number = board.RectChild("Rank").Stretched(7, 4, 7, 8).Text("", 28, UIFactory.GetTextMeshMaterial(ColorType.Purple));
        number.GetComponent<UiText>()!.Wraps = false;
        return (board, number);
    }
}
