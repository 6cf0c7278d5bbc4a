using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class BundleTests : PopupTest
{
    private const string Address = "https://files.org/fair.zip";
    private const string Square = """
        <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="40" height="40">
        """;

    private string[] Kept
        => Directory.Exists(Host.Folders.Cache)
            ? [.. Directory.GetFiles(Host.Folders.Cache, "*", SearchOption.AllDirectories).Select(static file => file[^5..]).Order()]
            : [];

    [Fact]
    public void A_bundle_that_comes_with_the_game_fills_its_holder_and_drops_incomplete_sets()
    {
        Assets.Add("bundles/fair/art/tent.svg", Square + "</svg>").Add("bundles/fair/Fair.json", """
            { "normalLevelSagaReward": 7, "icon": "tent", "flags": ["tent", "lost"], "none": [],
              "cells": { "Sprite1": "tent", "Sprite2": "tent" }, "cones": { "Sprite1": "tent", "Sprite2": "tent" } }
            """);
        var fair = Load(0, $"https://{Configs.BundleHost}/fair.zip")!;
        Assert.Equal((7, 0.2f, false), (fair.NormalLevelPoint, fair.Icon!.Size.X, fair.Bundle!.IsFromOutside));
        Assert.Equal([false, true, true, false], fair.Sets.Select(static set => set is not null));
        Assert.Empty(Kept);
        Assert.Null(Load(0, $"https://{Configs.BundleHost}/nothing.zip"));
        Assert.Null(Load(0, ""));
    }

    [Fact]
    public void A_bundle_comes_from_a_real_server_once_and_then_from_the_disk()
    {
        using var server = new TcpListener(System.Net.IPAddress.Loopback, 0);
        using var network = new HttpWeb();
        server.Start();
        Host.Web.Network = network;
        var zip = Version(3);
        _ = Task.Run(() =>
        {
            using var caller = server.AcceptTcpClient();
            caller.GetStream().ReadAtLeast(new byte[4096], 1);
            caller.GetStream().Write([.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {zip.Length}\r\n\r\n"), .. zip]);
        });
        var address = $"http://{server.LocalEndpoint}/fair.zip";
        foreach (var fair in new[] { Load(3, address), Load(3, address) })
            Assert.Equal((3, true), (fair?.NormalLevelPoint, fair?.Bundle?.IsFromOutside));
        Assert.Single(Host.Web.Requests);
    }

    [Fact]
    public void A_new_version_replaces_the_old_only_when_it_has_come_whole_and_readable()
    {
        Serve(Version(3));
        Load(3);
        foreach (var broken in new[] { null, Version(4)[..^9], Zip(("Other.json", "{}")), Zip(("Fair.json", """{ "icon": 4 }""")) })
        {
            Serve(broken);
            Assert.Equal(3, Load(4)?.NormalLevelPoint);
            Assert.Equal(["3.zip"], Kept);
        }
        Serve(Version(4));
        Assert.Equal(4, Load(4)?.NormalLevelPoint);
        Assert.Equal(["4.zip"], Kept);

        // Going back clears nothing, and neither does clearing forget the version.
        Serve(Version(2));
        Assert.Equal(2, Load(2)?.NormalLevelPoint);
        Assert.Equal(["2.zip", "4.zip"], Kept);
        AssetBundleHelper.ClearAllCachedVersions<Fair>();
        Assert.Equal((0, 4), (Kept.Length, LocalPrefs.GetInt("fairv")));
    }

    [Fact]
    public void A_damaged_copy_is_fetched_again_and_the_cache_is_emptied_only_once()
    {
        Serve(Version(1));
        Load(1);
        CacheHelper.CheckClear();
        Assert.Empty(Kept);
        Load(1);
        CacheHelper.CheckClear();
        File.WriteAllText(Assert.Single(Directory.GetFiles(Host.Folders.Cache, "*", SearchOption.AllDirectories)), "garbage");
        Assert.Equal((1, 3), (Load(1)?.NormalLevelPoint, Host.Web.Requests.Count));
    }

    [Theory]
    [InlineData("../../local.json", "{}")]
    [InlineData("/etc/a.json", "{}")]
    [InlineData("run.dll", "")]
    [InlineData("huge.json", null)]
    [InlineData("art/a.svg", """<svg width="99999" height="40"></svg>""")]
    [InlineData("art/a.svg", Square + """<image href="file:///etc/passwd"/></svg>""")]
    [InlineData("art/a.svg", Square + """<use xlink:href="https://spy.org/a.svg#b"/></svg>""")]
    [InlineData("art/a.svg", Square + """<g xmlns:s="http://www.w3.org/2000/svg" s:id="a"/></svg>""")]
    [InlineData("art/a.svg", Square + """<g xlink:id="a"/></svg>""")]
    [InlineData("art/a.svg", Square + """<?xml-stylesheet href="https://spy.org/a.css"?></svg>""")]
    [InlineData("art/a.svg", Square + """<rect fill="URL( https://spy.org/a.svg#b)"/></svg>""")]
    [InlineData("art/a.svg", """<?xml version="1.0" encoding="other"?>""" + Square + "</svg>")]
    [InlineData("art/a.svg", """<!DOCTYPE svg [<!ENTITY e SYSTEM "file:///etc/passwd">]>""" + Square + "&e;</svg>")]
    [InlineData("a.ttf", "<svg/>")]
    [InlineData("a.ttf", "\0\u0001\0\0\0\u0001\0\0\0\0\0\0glyf\0\0\0\0\0\0\0\0\0\0\u0001\0")]
    [InlineData("a.ttf", "\0\u0001\0\0\0\u0001\0\0\0\0\0\0SVG \0\0\0\0\0\0\0\0\0\0\0\0")]
    public void A_bundle_with_more_than_plain_data_is_refused_and_named(string name, string? text)
    {
        Serve(Zip(("Fair.json", "{}"), (name, text ?? new string(' ', AssetBundle.MaxBytes))));
        Assert.Null(Load(1));
        Assert.Empty(Kept);
        Assert.Contains(Log.Recent, static line => line.Text.StartsWith("The bundle fair is broken"));
    }

    /// <summary>Each group draws the one before it, and the first a path.</summary>
    [Theory]
    [InlineData(7, 1, 0, true)]
    [InlineData(8, 1, 0, false)]
    [InlineData(2, 10, 0, true)]
    [InlineData(3, 20, 0, false)]
    [InlineData(1, 10, 20_000, true)]
    [InlineData(1, 20, 20_000, false)]
    public void A_drawing_may_not_hold_more_than_can_be_drawn(int groups, int times, int letters, bool isAccepted)
    {
        var links = Enumerable.Range(0, groups).Select(i
            => $"""<g id="g{i + 1}">{string.Concat(Enumerable.Repeat($"""<use xlink:href="#g{i}"/>""", times))}</g>""");
        var path = $"""<path id="g0" d="{new string('z', letters)}"/>""";
        Serve(Zip(("Fair.json", "{}"), ("art/a.svg", $"{Square}{path}{string.Concat(links)}</svg>")));
        Assert.Equal(isAccepted, Load(1) is not null);
    }

    [Fact]
    public void All_drawings_of_a_bundle_together_have_a_limit()
    {
        var large = Enumerable.Range(0, 13).Select(static i => ($"art/{i}.svg", """<svg width="4096" height="4096"></svg>"""));
        Serve(Zip([("Fair.json", "{}"), .. large]));
        Assert.Null(Load(1));
        Serve(Zip([("Fair.json", "{}"), .. large.Take(11)]));
        Assert.NotNull(Load(1));
    }

    [Theory]
    [InlineData(1, "Success")]
    [InlineData(5, "Timeout Success")]
    public void A_slow_load_reports_its_time_out_and_later_its_result(float seconds, string expected)
    {
        Host.Web.Network = new SlowWeb(seconds);
        var results = new List<LoadAssetBundleResult>();
        Fair.LoadCoroutine(Address, 1, 3, results.Add);
        Wait(7);
        Assert.Equal((expected, true), (string.Join(' ', results), Fair.Active));
    }

    [Theory]
    [InlineData(true, 1, 3, true, 1.2)]
    [InlineData(true, 10, 3, false, 3)]
    [InlineData(true, 1, 0, false, 0)]
    [InlineData(false, 1, 3, false, 0)]
    public void The_player_waits_for_a_running_load_but_not_for_long(bool isLoading, float seconds,
        float timeout, bool comes, double waited)
    {
        Host.Web.Network = new SlowWeb(seconds);
        Fair.LoadCoroutine(Address, 1, 0, null);
        var start = Clock.Time;
        var answers = new List<(bool Came, float Time)>();
        Fair.TryGet(Fair.Instance, isLoading, fair => answers.Add((fair is not null, Clock.Time - start)), timeout);
        Assert.Equal(waited > 0, PanelHelper.IsOpen<IWaiting>());
        Host.Run(Game, 5);
        Assert.Equal(comes, Assert.Single(answers).Came);
        Assert.Equal(waited, answers[0].Time, 0.25);
        Assert.True(UserInput.Enabled && !PanelHelper.IsOpen<IWaiting>());
    }

    [Fact]
    public void The_check_names_a_shipped_bundle_that_would_not_load()
    {
        Assets.Add("bundles/fair/Fair.json", """{ "icno": "tent" }""").Add("bundles/stray/Stray.json", "{}");
        new BundleCheck().Run();
        Assert.Contains(Log.Recent, static line => line.Text.Contains("icno"));
        Assert.Contains(Log.Recent, static line => line.Text.Contains("stray"));
    }

    private static byte[] Version(int version) => Zip(("Fair.json", $$"""{ "normalLevelSagaReward": {{version}} }"""));

    private static byte[] Zip(params (string Name, string Text)[] files)
    {
        var zip = new MemoryStream();
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
        {
            foreach (var (name, text) in files)
            {
                using var writer = new StreamWriter(archive.CreateEntry(name).Open());
                writer.Write(text);
            }
        }
        return zip.ToArray();
    }

    private void Serve(byte[]? zip) => Host.Web.Answer = _ => zip is null ? WebReply.Refused(503) : WebReply.Ok(zip);

    private Fair? Load(int version, string address = Address)
    {
        var answers = new List<Fair?>();
        Fair.Load(address, version, answers.Add);
        SpinWait.SpinUntil(() =>
        {
            Step();
            return answers.Count > 0;
        }, TimeSpan.FromSeconds(60));
        Settle();
        return Assert.Single(answers);
    }

    private sealed class SlowWeb(float seconds) : IWeb
    {
        public void Send(WebRequest request, Action<WebReply> onReply)
            => Manager.Instance.DelayCall(seconds, () => onReply(WebReply.Ok(Version(1))));
    }

    [AssetBundleName("fair")]
    private sealed class Fair : EventConfigsAssetBundle<Fair>
    {
        private readonly Sprite? _icon = null;
        private Sprite?[]? _flags;
        private Sprite?[]? _none;
        private DoubleSprite? _cells;
        private TripleSprite? _cones;

        public Sprite? Icon => _icon;

        public object?[] Sets => [_flags, _none, _cells, _cones];

        protected override BundleSource Source => default;

        protected override void OnLoaded()
        {
            CheckSprites(ref _flags);
            CheckSprites(ref _none);
            CheckSprites(ref _cells);
            CheckSprites(ref _cones);
        }
    }
}
