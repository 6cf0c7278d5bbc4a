using Engine;
using Nimbril;

/// <summary>For the gallery: the first days as a column of wide tiles, two claimed, today's and one to come.</summary>
[Template("Samples/DailyColumn")]
internal sealed class DailyColumnSample : Component, IBuildsItself, IExhibit
{
    private const int Today = 2;

    public void Build() => gameObject.Stretched(20, 120, 20, 120).Column(16);

    public void Exhibit()
    {
        var days = Configs.GetDailyRewardDatas(0);
        for (var day = 0; day <= Today + 1; day++)
        {
            var tile = gameObject.RectChild($"Day{day + 1}").Sized(546, 186).AddComponent<ItemDailyReward>();
            tile.Build();
            tile.SetData(days[day], day + 1, isClaim: day < Today, isToday: day == Today, _ => tile.SetClaimed(null));
        }
    }
}
