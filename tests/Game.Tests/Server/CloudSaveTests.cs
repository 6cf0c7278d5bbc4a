using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright.Server;
using Pellwright.Server.Local;
using Xunit;

namespace Game.Tests.Server;

/// <summary>The saved game on its way between installations, through the real client and a network that can be bad.</summary>
public sealed class CloudSaveTests : ServerTest
{
    private readonly ServerStore _store = new();
    private readonly GameServer _server;
    private readonly List<Action> _lateRequests = [];
    private readonly List<Action> _lateReplies = [];

    /// <summary>Decides the fate of each request; null for a network without faults.</summary>
    private Dice? _trouble;

    private Predicate<WebRequest> _isLost = static _ => false;
    private Predicate<WebRequest> _isHeld = static _ => false;

    public CloudSaveTests() => _server = new GameServer(_store, static () => default, static () => 1);

    private Dictionary<string, string> Values => _store.Users.Values.Single().Values;

    /// <summary>Each start is a minute after the one before, on whichever installation.</summary>
    private void Play(HeadlessHost? host = null)
    {
        host ??= Host;
        host.WallClockOffset += Host.WallClock().AddMinutes(1) - host.WallClock();
        _lateReplies.Clear();
        Start(host, () => ServerHelper.Server = new PellwrightServer(Send));
    }

    private void Send(WebRequest request, Action<WebReply> onReply)
    {
        WebReply Arrive() => _server.Answer(PathOf(request), request.Body);
        var fate = _isLost(request) ? Fate.Dropped : _isHeld(request) ? Fate.ReplyLate : (Fate?)_trouble?.Range(0, 14);
        if (fate is Fate.Late or Fate.Doubled)
            _lateRequests.Add(() => Arrive());
        var reply = fate is Fate.Dropped or Fate.Late ? TimedOut
            : fate == Fate.Empty && PathOf(request) == "/GetUDs" ? WebReply.Ok("{}") : Arrive();
        if (fate == Fate.ReplyLate)
            _lateReplies.Add(() => onReply(reply));
        else
            Engine.Game.Current.Post(() => onReply(fate == Fate.ReplyDropped ? TimedOut : reply));
    }

    private static void DeliverOne(List<Action> late, Dice dice)
    {
        if (late.Count == 0)
            return;
        var index = dice.Range(0, late.Count);
        var deliver = late[index];
        late.RemoveAt(index);
        deliver();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Two_installations_end_with_the_same_game_whatever_the_network_does(ulong seed)
    {
        var dice = _trouble = new Dice(seed);
        HeadlessHost[] hosts = [Host, AddInstallation()];
        var (coins, stars) = (0, new int[40]);
        for (var turn = 0; turn < 30; turn++)
        {
            Play(hosts[dice.Range(0, 2)]);
            while (_lateReplies.Count > 0)
            {
                DeliverOne(_lateReplies, dice);
                Run();
            }
            for (var step = 0; step < 10; step++)
            {
                var change = Math.Max(dice.Range(-20, 60), -Math.Max(0, GamePrefs.Coins));
                GamePrefs.Coins += change;
                coins += change;
                var (level, won) = (dice.Range(1, Math.Min(GamePrefs.MaxLevel + 1, stars.Length)), dice.Range(1, 4));
                GamePrefs.SetStar(level, Math.Max(won, GamePrefs.GetStar(level)));
                GamePrefs.MaxLevel = Math.Max(GamePrefs.MaxLevel, level + 1);
                stars[level] = Math.Max(stars[level], won);
                if (dice.Range(0, 2) == 0)
                    UserData.ForceSyncCloud();
                Run(dice.Range(1, 6) / 60.0);
                DeliverOne(dice.Range(0, 6) == 0 ? _lateRequests : _lateReplies, dice);
            }
        }
        _trouble = null;
        _lateRequests.ForEach(static deliver => deliver());
        Play(hosts[0]);
        foreach (var host in new[] { hosts[1], hosts[0] })
        {
            Play(host);
            Assert.Equal(stars[1..], Enumerable.Range(1, stars.Length - 1).Select(static level => Math.Max(0, GamePrefs.GetStar(level))));
            Assert.Equal((coins, Array.FindLastIndex(stars, static count => count > 0) + 1, stars.Sum()),
                (GamePrefs.Coins, GamePrefs.MaxLevel, GamePrefs.TotalStars));
        }
    }

    [Fact]
    public void The_next_super_offer_stays_open_though_another_installation_remembers_the_purchase_of_the_last()
    {
        Play();
        GamePrefs.IsBuySuperOffer = true;
        Run();
        var (first, other) = (Host, AddInstallation());
        Play(other);
        Assert.True(GamePrefs.IsBuySuperOffer);
        Play(first);
        GamePrefs.IsBuySuperOffer = false;
        Run();
        foreach (var host in new[] { other, first })
        {
            Play(host);
            GamePrefs.IsBuyBundle299 = true;
            Run();
            Assert.False(GamePrefs.IsBuySuperOffer);
        }
    }

    [Fact]
    public void A_game_that_never_had_a_login_arrives_whole()
    {
        _isLost = static _ => true;
        Play();
        (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.UserName, GamePrefs.MaxLevel) = (140, 3, "Ada \"}", 12);
        (GamePrefs.UnlimitedLivesEndTime, GamePrefs.AdsRemoved) = (TimeHelper.Now.AddDays(1), true);
        GamePrefs.SetStar(11, 2);
        GamePrefs.SetScores(11, 4200);
        GamePrefs.NewTournament("t1");
        var before = Describe();

        _isLost = static _ => false;
        Play();
        Assert.Equal((before, ServerHelper.UserID), (Describe(), UserData.UserID));
        Play(AddInstallation());
        Assert.Equal(before, Describe());

        static string Describe()
            => string.Join(' ', GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.UserName, GamePrefs.MaxLevel, GamePrefs.AvatarID,
            GamePrefs.UnlimitedLivesEndTime, GamePrefs.AdsRemoved, GamePrefs.TotalStars, GamePrefs.GetScores(11), GamePrefs.TournamentID);
    }

    [Theory]
    [InlineData("")]
    [InlineData("/LogUID")]
    [InlineData("/GetUDs")]
    public void The_first_start_after_an_update_keeps_the_accounts_newer_name(string lostAtFirst)
    {
        var first = Host;
        Play();
        GamePrefs.UserName = "Old";
        Run();
        Play(AddInstallation());
        GamePrefs.UserName = "New";
        Run();
        first.Device.Version = "0.2.0";
        _isLost = request => PathOf(request) == lostAtFirst;
        Play(first);
        _isLost = static _ => false;
        Wait(25);
        Assert.Equal(("New", "New"), (GamePrefs.UserName, Values[Keys2.UserName]));
    }

    [Theory]
    [InlineData("/GetUDs")]
    [InlineData("/SetUDs2")]
    public void An_answer_that_was_given_up_changes_nothing_when_it_comes(string path)
    {
        Play();
        GamePrefs.Coins = 100;
        Run();
        _isHeld = request => PathOf(request) == path;
        GamePrefs.Coins += 10;
        Run();
        UserData.CloudController.GiveUp();
        var abandoned = Assert.Single(_lateReplies);
        GamePrefs.Coins += 5;
        Wait(6);

        abandoned();
        Assert.Equal((2, false), (_lateReplies.Count, UserData.CloudController.Ready));
        _isHeld = static _ => false;
        _lateReplies[1]();
        Run();
        Assert.Equal((115, "115"), (GamePrefs.Coins, Values[Keys2.Coin]));
    }

    [Fact]
    public void A_change_takes_one_upload()
    {
        Play();
        Wait(5);
        var paths = new List<string>();
        _isLost = request =>
        {
            paths.Add(PathOf(request));
            return false;
        };
        (GamePrefs.Coins, GamePrefs.WinStreak, GamePrefs.UnlimitedLivesEndTime) = (70, 3, TimeHelper.Now);
        GamePrefs.NewTournament("t1");
        Wait(60);
        Assert.Equal(["/GetUDs", "/SetUDs2"], paths);
    }

    [Fact]
    public void The_servers_echo_undoes_no_change()
    {
        Play();
        GamePrefs.UserName = "Old";
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Hint);
        Run();
        Host.WallClockOffset -= TimeSpan.FromDays(1);
        GamePrefs.UserName = "New";
        GamePrefs.RemoveFunctionUnlocked(UnlockFunctionType.Hint);
        Run();
        Play();
        Assert.Equal(("New", false), (GamePrefs.UserName, GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Hint)));
    }

    [Fact]
    public void The_guest_who_plays_after_a_failed_first_read_does_not_overwrite_the_account()
    {
        Play();
        (GamePrefs.Subscribed, GamePrefs.Coins) = (true, 100);
        Run();
        _isLost = static request => PathOf(request) == "/GetUDs";
        Play(AddInstallation());
        _isLost = static _ => false;
        GamePrefs.Coins += 5;
        Wait(10);
        Assert.Equal(("", "1", "100"), (UserData.UserID, Values[Keys2.SubscriptionSubscribed], Values[Keys2.Coin]));

        Play();
        Assert.Equal((true, 105), (GamePrefs.Subscribed, GamePrefs.Coins));
    }

    [Fact]
    public void A_guest_keeps_what_he_got_when_his_account_comes_and_the_account_all_that_he_left_alone()
    {
        Play();
        (GamePrefs.UserName, GamePrefs.AvatarID, GamePrefs.Coins) = ("Ada", 5, 100);
        Run();
        _isLost = static _ => true;
        Play(AddInstallation());
        new RandomNameStep().RunIfDue(static () => { });
        var end = TimeHelper.Now.Date.AddDays(2);
        (GamePrefs.Subscribed, GamePrefs.UnlimitedLivesEndTime, GamePrefs.Coins) = (true, end, 7);
        GamePrefs.RollAndWinDices = 9;
        Run();
        _isLost = static _ => false;
        Play();
        Assert.Equal((true, end, 107, 9, "Ada", 5), (GamePrefs.Subscribed, GamePrefs.UnlimitedLivesEndTime, GamePrefs.Coins,
            GamePrefs.RollAndWinDices, GamePrefs.UserName, GamePrefs.AvatarID));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(80)]
    public void A_restored_folder_swallows_no_coins(int earned)
    {
        Play();
        GamePrefs.Coins = 100;
        Run();
        var file = FileHelper.GetPath(UserData.GetPath(UserData.GetFolderName(UserData.UserID), "Common"));
        File.Copy(file, file + ".old");
        (GamePrefs.Coins, GamePrefs.Jokers) = (150, GamePrefs.Jokers + 2);
        Run();
        var jokers = GamePrefs.Jokers;
        _isLost = static _ => true;
        Start(prepare: () =>
        {
            File.Move(file + ".old", file, overwrite: true);
            ServerHelper.Server = new PellwrightServer(Send);
        });
        GamePrefs.Coins += earned;
        _isLost = static _ => false;
        Wait(25);
        Play();
        Assert.Equal((150 + earned, $"{150 + earned}", jokers), (GamePrefs.Coins, Values[Keys2.Coin], GamePrefs.Jokers));
    }

    [Theory]
    [InlineData(0, 30)]
    [InlineData(0, 80)]
    [InlineData(20, 30)]
    public void A_restored_folder_may_be_played_offline_for_several_runs(int unsentInBackup, int earned)
    {
        Play();
        GamePrefs.Coins = 100;
        Run();
        _isLost = static _ => true;
        Play();
        GamePrefs.Coins += unsentInBackup;
        Run();
        var file = FileHelper.GetPath(UserData.GetPath(UserData.GetFolderName(UserData.UserID), "Common"));
        File.Copy(file, file + ".old");
        _isLost = static _ => false;
        Play();
        GamePrefs.Coins = 150;
        Run();

        _isLost = static _ => true;
        Host.WallClockOffset += TimeSpan.FromMinutes(1);
        Start(prepare: () =>
        {
            File.Move(file + ".old", file, overwrite: true);
            ServerHelper.Server = new PellwrightServer(Send);
        });
        GamePrefs.Coins += earned;
        Play();
        GamePrefs.Coins -= 5;
        _isLost = static _ => false;
        Play();
        Assert.Equal((145 + earned, $"{145 + earned}"), (GamePrefs.Coins, Values[Keys2.Coin]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_unsent_coins_of_a_backup_count_once_though_the_clock_was_put_back(bool isFirstUploadLost)
    {
        Play();
        GamePrefs.Coins = 100;
        Run();
        _isLost = static _ => true;
        Host.WallClockOffset += TimeSpan.FromHours(1);
        Play();
        GamePrefs.Coins += 20;
        Run();
        var file = FileHelper.GetPath(UserData.GetPath(UserData.GetFolderName(UserData.UserID), "Common"));
        File.Copy(file, file + ".old");

        _isLost = request => isFirstUploadLost && PathOf(request) == "/SetUDs2";
        Host.WallClockOffset -= TimeSpan.FromHours(1);
        Play();
        Run();
        _isLost = static _ => false;
        Play();
        GamePrefs.Coins += 30;
        Run();
        Assert.Equal("150", Values[Keys2.Coin]);

        Start(prepare: () =>
        {
            File.Move(file + ".old", file, overwrite: true);
            ServerHelper.Server = new PellwrightServer(Send);
        });
        Run();
        Assert.Equal((150, "150"), (GamePrefs.Coins, Values[Keys2.Coin]));
    }

    [Fact]
    public void A_count_that_is_set_by_force_is_not_added_and_survives_a_lost_upload()
    {
        Play();
        GamePrefs.Coins = 100;
        Run();
        Values[Keys2.Coin] = "500";
        _isLost = static request => PathOf(request) == "/SetUDs2";
        UserData.ForceSetCoins(500);
        Run();
        GamePrefs.Coins += 7;
        _isLost = static _ => false;
        Play();
        Assert.Equal((507, "507"), (GamePrefs.Coins, Values[Keys2.Coin]));
    }

    [Fact]
    public void The_server_gets_what_the_disk_refuses()
    {
        Play();
        var folder = FileHelper.GetPath(UserData.GetFolderName(UserData.UserID));
        Directory.Delete(folder, recursive: true);
        File.WriteAllBytes(folder, []);
        GamePrefs.Coins = 100;
        Run();
        GamePrefs.Coins = 70;
        Wait(10);
        Assert.Equal("70", Values[Keys2.Coin]);
    }

    [Fact]
    public void Nothing_is_uploaded_while_the_saved_game_cannot_be_read()
    {
        Play();
        (GamePrefs.UserName, GamePrefs.Coins) = ("Ada", 100);
        Run();
        var before = Values.ToString2();
        FileStream? held = null;
        var file = FileHelper.GetPath(UserData.GetPath(UserData.GetFolderName(UserData.UserID), "Common"));
        Start(prepare: () =>
        {
            held = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
            ServerHelper.Server = new PellwrightServer(Send);
        });
        using (held)
        {
            Assert.True(UserData.IsUnreadable);
            (GamePrefs.UserName, GamePrefs.Coins) = ("Nobody", 3);
            UserData.ForceSyncCloud();
            Run();
        }
        Assert.Equal(before, Values.ToString2());
    }

    private enum Fate
    {
        Dropped,
        Late,
        Doubled,
        ReplyDropped,
        ReplyLate,

        /// <summary>The server answers as if it knew no values.</summary>
        Empty,
    }
}
