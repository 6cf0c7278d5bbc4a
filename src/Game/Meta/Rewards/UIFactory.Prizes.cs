using Engine;

namespace Nimbril;

/// <content>The views of gifts, and the boards on which they lie.</content>
public sealed partial class UIFactory
{
    public static GameObject? ItemViewReward => Resources.Load<GameObject>(ItemViewRewardTemplate.Path);

    public static Sprite? GetBoardItemDailyReward(bool isToday, bool isClaimed)
        => Resources.Load<Sprite>(isClaimed ? "prizes/day-done" : isToday ? "prizes/day-today" : "prizes/day");

    public static Sprite? GetBoardItemStartReward(bool isProgressing)
        => Resources.Load<Sprite>(isProgressing ? "ui/panel-blue" : "ui/panel-inset");

    public static Sprite? GetBoardOrderItemStartRewards(bool isProgressing)
        => Resources.Load<Sprite>(isProgressing ? "ui/badge" : "ui/pill");
}
