/*
 * Checks that FileSaver writes beside the frames and answers within one, using a host whose disk
 * waits for the test's permission.
 */
using System;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class FileSaverTests
{
    [Fact]
    public void A_slow_disk_holds_up_no_frame()
    {
        var host = new SlowHost();
        using var game = new Game(host, new TypeCatalog());
        var path = Path.Combine(host.Folders.Data, "file");
        var saver = new FileSaver();
        string? answer = "none yet";

        saver.Begin(path, [1], error => answer = error);
        host.Step(game, 1 / 60.0);
        Assert.Equal((true, "none yet", false), (saver.IsBusy, answer, File.Exists(path)));
        host.Disk.Release();
        SpinWait.SpinUntil(() => File.Exists(path));
        // The file may be there before the answer, which only a frame delivers.
        while (saver.IsBusy)
            host.Step(game, 1 / 60.0);
        Assert.Null(answer);

        // Who waits for the disk gets no late answer, which could be wrong by then.
        host.Disk.Release();
        // The permit was given beforehand, because Finish blocks this thread and nobody else could
        // release the disk.
        saver.Begin(path, [2], _ => answer = "late");
        saver.Finish();
        Assert.Equal([2], File.ReadAllBytes(path));
        host.Step(game, 1 / 60.0);
        Assert.Null(answer);
    }

    private sealed class SlowHost : HeadlessHost
    {
        public SemaphoreSlim Disk { get; } = new(0);

        /// <summary>
        /// Each piece of work uses up one permit, and there are none at first.
        /// </summary>
        protected override Task RunAside(Action work) => Task.Run(() =>
        {
            Disk.Wait();
            work();
        });
    }
}
