using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Game.Tests.Player;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

public sealed class NotificationTests : PlayerTest
{
    private static readonly DateTime _today = new(2027, 3, 5);

    public NotificationTests()
    {
        Assets.Add("texts/English.txt", """
            Title_Notif_Daily = a|b|c|spare
            Message_Notif_Daily = A|B|C
            message_notification_maxlevel = Level {0}
            """);
        Assets.Add("config/LevelConfig.json", """{ "maxLevel": 30 }""");
        SetClock(_today.AddHours(15));
    }

    /// <summary>As the next start would find it.</summary>
    private static Dictionary<int, Notification> Plan
    {
        get
        {
            var service = new LocalNotifications();
            service.Initialize([]);
            return service.Planned.ToDictionary(static reminder => reminder.Id);
        }
    }

    [Fact]
    public void The_first_start_of_a_day_plans_the_coming_weeks()
    {
        UserData.MaxLevel = 20;
        GamePrefs.RushEndTime = Now;
        Start();
        Assert.Equal("1:1d20 10:5d10 11:10d10 12:15d10 13:20d10 20:3d6 21:5d6 22:7d6 23:9d6", string.Join(' ',
            Plan.Values.Where(static reminder => reminder.Id < 100)
                .Select(static reminder => $"{reminder.Id}:{(reminder.DeliveryTime - _today).Days}d{reminder.DeliveryTime.Hour}")));
        var dailies = Plan.Values.Where(static reminder => reminder.Id >= 100).ToList();
        Assert.Equal((18, _today.AddDays(64).AddHours(12)), (dailies.Count, dailies[^1].DeliveryTime));
        Assert.Equal(["aA", "bB", "cC"], dailies.Select(static reminder => reminder.Title + reminder.Body).Distinct().Order());
    }

    [Fact]
    public void A_plan_stands_for_its_day_and_is_replaced_on_the_next()
    {
        Start();
        Game.Pause(true);
        var plan = Plan;
        Assert.Equal((Now.AddHours(6), "Level 1", false),
            (plan[5].DeliveryTime, plan[6].Body, plan.ContainsKey(1) || plan.ContainsKey(20)));
        UserData.MaxLevel = 20;
        Start();
        Assert.Equal(plan, Plan);

        SetClock(_today.AddDays(1).AddMinutes(1));
        NotificationConsole.Instance.SendNotification(7, "left", "over", Now.AddDays(3));
        Step();
        Start();
        Assert.Equal((true, false, _today.AddDays(2).AddHours(12)), (Plan.ContainsKey(1), Plan.ContainsKey(7), Plan[100].DeliveryTime));
    }

    [Fact]
    public void A_new_player_is_reminded_from_his_last_pause_and_one_at_the_last_level_not_at_all()
    {
        LocalPrefs.NewUser = true;
        Start();
        Game.Pause(true);
        Game.Pause(false);
        SetClock(Now.AddHours(1));
        UserData.MaxLevel = Configs.MAX_LEVEL;
        Game.Pause(true);
        Assert.Equal((Now.AddHours(8), false), (Plan[4].DeliveryTime, LocalPrefs.NewUser));
        Assert.Empty(Plan.Keys.Intersect([5, 6]));
    }

    [Theory]
    [InlineData("{ cut")]
    [InlineData("""{ "Reminders": [null] }""")]
    public void A_damaged_plan_is_made_anew(string text)
    {
        Directory.CreateDirectory(Host.Folders.Settings);
        File.WriteAllText(LocalNotifications.Path, text);
        Start();
        Assert.Equal(22, Plan.Count);
    }

    private void Start()
    {
        NotificationConsole.Instance.gameObject.Destroy();
        Step();
        NotificationConsole.Instance.InitNotification();
        Step();
    }
}
