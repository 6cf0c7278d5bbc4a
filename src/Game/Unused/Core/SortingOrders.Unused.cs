/// <content>Nothing in the game reads these, so a change here changes nothing.</content>
public static partial class SortingOrders
{
    public const int SortingOrderCanvas1 = 0;
    public const int SortingOrderAvatarOthers = 1;
    public const int SortingOrderAvatar = 2;
    public const int SortingOrderCanvas2 = 3;
    public const int SortingOrderLabelInshop = 4;
    public const int SortingOrderCollectStars = 5;
}
