using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

/// <summary>
/// Copies of a saved game earn, start anew, replace each other and meet a bad network. Every amount is another power of two,
/// so the bits of a count tell what is in it.
/// </summary>
public sealed class SharedCountTests : GameTest
{
    private readonly TestServer _server;
    private readonly List<string> _steps = [];

    /// <summary>All that ever reached the server, from whichever copy.</summary>
    private int _arrived;

    public SharedCountTests() => _server = new TestServer();

    [Fact]
    public void Every_amount_counts_once_whichever_copy_brings_it()
    {
        for (var seed = 1ul; seed <= 1000; seed++)
        {
            _server.Values.Clear();
            _steps.Clear();
            _arrived = 0;
            Copy[] copies = [new("A"), new("B"), new("C")];
            Play(copies, new Dice(seed));
            foreach (var copy in copies.Concat(copies))
                Merge(copy);
        }
    }

    private void Play(Copy[] copies, Dice dice)
    {
        for (var amount = 1; amount < 1 << 10;)
        {
            var copy = copies[dice.Range(0, copies.Length)];
            switch (dice.Range(0, 8))
            {
                case < 3:
                    _steps.Add($"{copy.Name} earns {amount}");
                    copy.Earn(amount);
                    amount *= 2;
                    break;
                case < 5:
                    (_server.LosesRequests, _server.LosesAnswers) = (dice.Range(0, 4) == 0, dice.Range(0, 4) == 0);
                    _server.ReadsEmpty = dice.Range(0, 8) == 0;
                    Merge(copy);
                    (_server.LosesRequests, _server.LosesAnswers, _server.ReadsEmpty) = (false, false, false);
                    // Else the game may be killed before it saves.
                    if (dice.Range(0, 4) > 0)
                        copy.Save();
                    break;
                case < 7:
                    _steps.Add($"{copy.Name} starts anew");
                    copy.Load();
                    break;
                default:
                    var other = copies[dice.Range(0, copies.Length)];
                    _steps.Add($"{copy.Name} is copied over {other.Name}");
                    other.Replace(copy);
                    break;
            }
        }
    }

    private void Merge(Copy copy)
    {
        _steps.Add($"{copy.Name} merges" + (_server.LosesRequests ? " in vain" : "") + (_server.ReadsEmpty ? " with nothing" : ""));
        // It gives the server what it has; what that had from others comes back with them.
        var expected = _server.ReadsEmpty ? copy.Coins.Value : _arrived | copy.Earned;
        Merge(copy.Coins);
        Assert.True(expected == copy.Coins.Value, $"{copy.Coins.Value} for {expected}: {string.Join(", ", _steps)}");
        if (!_server.LosesRequests && expected > 0)
            _arrived = expected;
    }

    private static void Merge(SharedIntController coins)
    {
        var cloud = CloudHelper2.CloudController;
        cloud.Load(GroupFlags.All, _ =>
        {
            coins.SyncCloud(cloud);
            cloud.Save(saved =>
            {
                if (saved != SaveCloudResult.Failed)
                    coins.OnArrived();
            }, 1);
        });
    }

    [Fact]
    public void The_ledger_stays_short_and_a_backup_older_than_it_still_adds_nothing_twice()
    {
        var (player, backup) = (new Copy("A"), new Copy("B"));
        player.Earn(1000);
        Merge(player.Coins);
        player.Earn(2000);
        backup.Replace(player);
        for (var run = 0; run < 200; run++)
        {
            player.Load();
            player.Earn(1);
            Merge(player.Coins);
        }
        Assert.InRange(_server.Values["b.ledger"].Split(',').Length, 50, 55);

        backup.Load();
        Merge(backup.Coins);
        Assert.Equal(3200, backup.Coins.Value);
        backup.Earn(10);
        backup.Load();
        backup.Earn(20);
        Merge(backup.Coins);
        Merge(player.Coins);
        Assert.Equal((3230, 3230), (backup.Coins.Value, player.Coins.Value));
    }

    [Fact]
    public void Nothing_doubles_when_an_upload_after_many_offline_runs_is_lost()
    {
        var player = new Copy("A");
        player.Earn(1000);
        Merge(player.Coins);
        for (var run = 0; run < 60; run++)
        {
            player.Load();
            player.Earn(1);
        }
        _server.LosesRequests = true;
        Merge(player.Coins);
        _server.LosesRequests = false;
        // All that the server lacks is spent again, so the next merge has nothing to send.
        player.Earn(-60);
        Merge(player.Coins);
        Merge(player.Coins);
        Assert.Equal(1000, player.Coins.Value);
    }

    [Theory]
    [InlineData("")]
    [InlineData("\n__b:120_30")]
    public void A_file_without_runs_adds_its_change(string more)
    {
        var file = new LocalDictionary();
        file.Deserialize("b:100\n_b:-30" + more);
        var coins = new SharedIntController(Keys2.Coin);
        coins.ReadLocal(file);
        _server.Values["b"] = "150";
        Merge(coins);
        coins.WriteLocal(file);
        Assert.Equal(("120", 120, 0), (_server.Values["b"], file.GetInt("b"), file.GetInt("_b")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("100.0")]
    public void A_count_that_cannot_be_read_changes_nothing(string unreadable)
    {
        var player = new Copy("A");
        player.Earn(100);
        Merge(player.Coins);
        player.Earn(20);
        _server.Values["b"] = unreadable;
        Merge(player.Coins);
        Assert.Equal((120, unreadable), (player.Coins.Value, _server.Values["b"]));
        _server.Values["b"] = "100";
        Merge(player.Coins);
        Assert.Equal((120, "120"), (player.Coins.Value, _server.Values["b"]));
    }

    [Fact]
    public void A_server_that_names_what_it_does_not_have_gets_the_count_and_its_ledger()
    {
        var (player, other) = (new Copy("A"), new Copy("B"));
        other.Earn(20);
        Merge(other.Coins);
        player.Earn(100);
        Merge(player.Coins);
        other.Earn(3);
        _server.Values["b"] = _server.Values["b.ledger"] = "";
        Merge(player.Coins);
        Merge(other.Coins);
        Assert.Equal((123, "123"), (other.Coins.Value, _server.Values["b"]));
    }

    private sealed class Copy(string name)
    {
        private readonly LocalDictionary _file = new();
        private int _saved;

        public string Name => name;

        public SharedIntController Coins { get; private set; } = new(Keys2.Coin);

        public int Earned { get; private set; }

        public void Earn(int amount)
        {
            Coins.Set(Coins.Value + amount);
            Earned |= amount;
            Save();
        }

        public void Save()
        {
            Coins.WriteLocal(_file);
            _saved = Earned;
        }

        public void Load()
        {
            Coins = new SharedIntController(Keys2.Coin);
            Coins.ReadLocal(_file);
            Earned = _saved;
        }

        public void Replace(Copy other)
        {
            _file.Deserialize(other._file.Serialize());
            _saved = other._saved;
            Load();
        }
    }
}
