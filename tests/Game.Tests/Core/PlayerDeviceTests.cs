/*
 * Tests the helpers around the player and the device: opening links, double touches, tablet
 * detection, avatar pictures and the player's place. Host stands in for the device and the screen,
 * while avatars are written to real files below FileHelper.GetPath and read back. Where an answer
 * may come late, the test counts callbacks before and after a Step.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class PlayerDeviceTests : GameTest
{
    [Theory]
    [InlineData("https://example.com/page?a=1", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///usr/bin/calc", false)]
    [InlineData("calc.exe", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string link, bool isOpened)
    {
        // The link must be an absolute http or https address, in either case of letters; for the
        // others OpenedLink stays null.
        WebviewManager.OpenWebsite(link);
        Assert.Equal(isOpened, Host.Device.OpenedLink is not null);
    }

    [Theory]
    [InlineData("0 0.3", "no yes")]
    [InlineData("0 1 1.2", "no no no")]
    [InlineData("0 6 6.2", "no no yes")]
    public void Two_quick_touches_are_a_double_touch(string times, string answers)
    {
        var lastTime = -1f;
        var result = new List<string>();
        foreach (var time in times.Split(' ').Select(time => time.ToFloat()))
        {
            // Time moves only in whole frames, so a touch falls on the first frame at or after its
            // time. With 0, 1 and 1.2 the touch at 1 is too late for a pair, yet 1.2 does not pair
            // with it either. After a gap of 6 a touch starts afresh, so 6.2 does.
            while (Clock.Time < time)
                Step();
            result.Add(Helper.CheckDoubleTouch(ref lastTime) ? "yes" : "no");
        }
        Assert.Equal(answers, string.Join(' ', result));
    }

    [Theory]
    [InlineData(1080, 1920, 480, false)]
    [InlineData(1536, 2048, 264, true)]
    public void A_large_screen_is_a_tablet(int width, int height, float dotsPerInch, bool isTablet)
    {
        // The pixel counts alone would not tell these screens apart. Divided by the density, the
        // first is about 4.6 inches across the diagonal and the second about 9.7.
        Host.Size = (width, height);
        Host.Device.DotsPerInch = dotsPerInch;
        Assert.Equal(isTablet, Helper.IsTablet());
    }

    [Fact]
    public void A_picture_is_kept_as_a_file_of_its_user()
    {
        // Six different opaque colours, so that a lost or swapped pixel shows up in the comparison
        // with the file.
        var pixels = Enumerable.Range(0, 6).Select(i => 0xFF000000u + (uint)i * 0x010203).ToArray();
        var avatar = Helper.CreateAndSaveAvatar("1001", new Texture(2, 3, pixels), 480, 2);
        // The sprite is a square of 2 by 2 although the picture is 2 by 3. The file still holds
        // all six pixels.
        Assert.Equal(new Vector2(2, 2), avatar!.PixelSize);
        Assert.Same(avatar, Helper.GetAvatarCurrentUser("1001"));

        var file = FileHelper.GetPath("AvatarUser2/1001.png");
        Assert.Equal(pixels, Png.Read(File.ReadAllBytes(file)).Pixels.ToArray());
        Assert.Null(Helper.GetAvatarCurrentUser("1002"));
        // An id that contains a path gives null, and the folder still has one file afterwards.
        Assert.Null(Helper.CreateAndSaveAvatar("../1003", new Texture(1, 1), 480, 480));
        Assert.EndsWith("1001.png", Assert.Single(Directory.GetFiles(FileHelper.GetPath("AvatarUser2"))));
    }

    [Fact]
    public void A_broken_picture_is_none()
    {
        var file = Png.Write(new Texture(8, 8));
        // The file is cut at 0, 7, 14 and so on, and each beginning must give null instead of an
        // exception.
        for (var length = 0; length < file.Length - 20; length += 7)
        {
            SafeFile.Write(FileHelper.GetPath("AvatarUser2/1001.png"), file.AsSpan(0, length));
            SafeFile.Write(FileHelper.GetPath("AvatarUser2/1001.png"), file.AsSpan(0, length));
            Assert.Null(Helper.GetAvatarCurrentUser("1001"));
        }
    }

    [Fact]
    public void A_picture_that_must_be_fetched_comes_second()
    {
        var avatars = new List<Sprite?>();
        Helper.GetAvatarUser("7", avatars.Add);
        // The id "7" is answered once, at once. For "somebody" one answer comes at once and
        // another after the Step, which makes three in all.
        Assert.Single(avatars);
        Helper.GetAvatarUser("somebody", avatars.Add);
        Assert.Equal(2, avatars.Count);
        Step();
        Assert.Equal(3, avatars.Count);

        var changes = 0;
        Messenger.AddListener(EventID.ChangeAvatar, () => changes++);
        // With -1 no avatar is chosen yet. The two calls give one answer each on average, but an
        // avatar is picked and announced only once.
        GamePrefs.AvatarID = -1;
        Helper.GetAvatarUser("myself", avatars.Add, isMine: true);
        Helper.GetAvatarUser("myself", avatars.Add, isMine: true);
        Step();
        Assert.Equal((5, 1), (avatars.Count, changes));
        Assert.True(GamePrefs.AvatarID >= 0);
    }

    [Theory]
    [InlineData("", "None", "None")]
    [InlineData("{broken", "None", "None")]
    [InlineData("""{"status":"success","country":"France","city":"Lyon","regionName":"Rhône"}""", ",Lyon,Rhône", "France")]
    public void The_place_is_what_the_service_said_last(string reply, string location, string country)
    {
        // Init reads the stored reply, and an empty or unreadable one gives "None" twice.
        // Otherwise the location is the city and region, each with a comma before it, and the
        // country is kept apart.
        LocalPrefs.Location = reply;
        Cached.Init();
        Assert.Equal((location, country), (Cached.Location, Cached.Country));
    }
}
