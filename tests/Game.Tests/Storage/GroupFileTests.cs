using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Storage;

public sealed class GroupFileTests : GameTest
{
    [Fact]
    public void An_older_file_goes_through_each_later_step_once()
    {
        Assert.Equal(["12", "12", "1234", "1234"], new[] { 2, 2, 4, 3 }.Select(LoadAndSave));

        static string LoadAndSave(int version)
        {
            var group = new TestGroup(upgrade: dict => GroupDataController.UpgradeData(dict, Keys2.CommonCurrentVersion, version,
                step => dict.SetString(Keys2.UserName, dict.GetString(Keys2.UserName) + step))).Load();
            group.Save(isForce: true);
            return group.Name.Value;
        }
    }

    [Fact]
    public void A_change_is_stored_in_the_next_frame_and_read_back()
    {
        var group = new TestGroup().Load();
        UserData.Update();
        Assert.Null(FileHelper.GetFilenames("UserDatas/test"));

        group.Coins.Set(30);
        group.Level.Value = 7;
        group.Name.Value = "Ada: the first";
        group.Installed.Value = new DateTime(2024, 3, 7, 18, 5, 9);
        group.Device.Value = 4;
        group.Sound.Value = false;
        group.Stars.SetStar(150, 3);
        group.Scores.SetScore(3, 500);
        Assert.Equal(17, group.DirtyPoints);
        UserData.Update();
        group.Coins.Set(40);
        Step();
        Assert.Equal(10, group.DirtyPoints);
        UserData.Update();
        Step();
        Assert.Equal(0, group.DirtyPoints);

        var read = new TestGroup().Load();
        Assert.Equal((40, 7, "Ada: the first", 4, false),
            (read.Coins.Value, read.Level.Value, read.Name.Value, read.Device.Value, read.Sound.Value));
        Assert.Equal((group.Installed.Value, 3, 3, 500),
            (read.Installed.Value, read.Stars.GetStar(150), read.Stars.TotalStars, read.Scores.GetScore(3)));
    }

    [Theory]
    [InlineData("a:1\nb:x:y\n:2\nc", "1", "x:y", null)]
    [InlineData("a:\nb:\u2028b:9\r", "", "\u2028b:9\r", null)]
    [InlineData("c:3", null, null, "3")]
    public void A_line_has_its_key_up_to_the_first_colon(string text, string? a, string? b, string? c)
    {
        var dict = new LocalDictionary();
        dict.Deserialize(text);
        Assert.Equal((a, b, c), (dict.GetString("a", null), dict.GetString("b", null), dict.GetString("c", null)));
    }

    [Fact]
    public void A_name_cannot_plant_other_values()
    {
        var group = new TestGroup().Load();
        group.Name.Value = "Eve\nb:9999\n_b:9999";
        group.Save(isForce: false);
        var read = new TestGroup().Load();
        Assert.Equal((0, "Eve b:9999 _b:9999"), (read.Coins.Value, read.Name.Value));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_the_disk_refuses_changes_wait_and_are_tried_again(bool isRefusedEarly)
    {
        Assets.Add("texts/English.txt", $"Message_Saving_Failed = {new string('x', 80)}");
        var group = new TestGroup().Load();
        // A file where the folder should be: nothing can be written below it.
        var obstacle = FileHelper.GetPath("UserDatas");
        SafeFile.Write(obstacle, []);

        group.Coins.Set(50);
        if (isRefusedEarly)
            group.Save(isForce: false);
        Manager.Instance.Init(isPassedLevel1: false);
        // One notice, which goes, however often it is tried.
        Assert.Equal((1, 1, 0), (NoticesAfter(1), NoticesAfter(5), NoticesAfter(5)));
        Assert.True(group.DirtyPoints > 0);
        // Nor for another file that it refuses.
        var snapshots = new SnapshotFile("UserDatas/older");
        snapshots.Add("Eve", "");
        snapshots.Save();
        Assert.Equal(0, NoticesAfter(1));

        File.Delete(obstacle);
        Host.Run(Game, 5);
        UserData.Update();
        Step();
        Assert.Equal(0, group.DirtyPoints);
        Assert.Equal(50, new TestGroup().Load().Coins.Value);

        int NoticesAfter(int seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                UserData.Update();
                Step();
            }
            return Game.Scenes.Kept.Roots.Count(thing => thing.Name == "SavingNotice");
        }
    }

    /// <summary>
    /// A second process earns a coin, a life, a star and a score with each save; whenever it is killed, they belong together
    /// and nothing that was saved is lost.
    /// </summary>
    [Fact]
    public void A_killed_process_leaves_one_moment_in_all_files()
    {
        var last = 0;
        for (var round = 0; round < 6; round++)
        {
            using var saver = Process.Start(new ProcessStartInfo("dotnet")
            {
                ArgumentList = { "exec", typeof(GroupFileTests).Assembly.Location, Host.Folders.Data },
                RedirectStandardOutput = true,
            })!;
            var saved = last;
            var more = 5 + 7 * round;
            while (saved < last + more && saver.StandardOutput.ReadLine() is { } line)
                saved = int.Parse(line);
            saver.Kill();
            saver.WaitForExit();

            UserData.LoadDefaultLocal();
            var count = UserData.Coins;
            Assert.Equal((count, count, 1, 1, 0), (UserData.ExtraLives, UserData.TotalStars, UserData.GetStar(count),
                UserData.GetScores(count), UserData.GetScores(count + 1)));
            Assert.True(count >= saved && saved == last + more, $"{saved} were saved, {count} are left.");
            last = count;
        }
    }

    [Fact]
    public void A_save_that_was_cut_off_between_two_files_is_finished()
    {
        var group = new TestGroup().Load();
        group.Coins.Set(50);
        group.Save(isForce: false);
        var file = FileHelper.GetPath("UserDatas/test/Common.data");
        File.Move(file, file + ".new");
        File.WriteAllText(FileHelper.GetPath("UserDatas/test/ready.new"), "Common.data");
        Assert.Equal(50, new TestGroup().Load().Coins.Value);
    }

    [Fact]
    public void Stars_behind_an_absent_pack_are_read_back()
    {
        var (stars, file, level) = (new TestGroup().Stars, new LocalDictionary(), Configs.MAX_LEVEL + 300);
        stars.SetStar(level, 2);
        stars.Write(file);
        stars.Read(file);
        Assert.Equal((2, 2), (stars.GetStar(level), stars.TotalStars));
    }
}
