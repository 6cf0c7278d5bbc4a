using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright.Server;
using Pellwright.Server.Local;

namespace Game.Tests.Storage;

/// <summary>A game server with one user, logged in. It answers at once, but answers can get lost on the way there or back.</summary>
internal sealed class TestServer
{
    private readonly StoredUser _user = new();
    private readonly ServerStore _store = new();

    public TestServer()
    {
        ServerHelper.Server = new PellwrightServer(Send);
        UserID = "u1";
    }

    public Dictionary<string, string> Values => _user.Values;

    public string? UserID
    {
        get;
        set => _store.Users[(field = ServerHelper.UserID = value) ?? ""] = _user;
    }

    public bool LosesRequests { get; set; }

    public bool LosesAnswers { get; set; }

    /// <summary>It tells of no values, although it has them.</summary>
    public bool ReadsEmpty { get; set; }

    /// <summary>Happens once, while the next request that changes something is on its way.</summary>
    public Action? Meanwhile { get; set; }

    /// <summary>By its own clock; without one its answers have no date.</summary>
    public DateTime? Date { get; set; }

    /// <summary>Set it to an empty action, and it collects the answers that the server keeps back.</summary>
    public Action? Late { get; set; }

    private void Send(WebRequest request, Action<WebReply> onReply)
    {
        var path = new Uri(request.Address).AbsolutePath;
        var isRead = path == "/GetUDs";
        if (!isRead)
            TakeMeanwhile()?.Invoke();
        var reply = LosesRequests && !isRead ? null : new GameServer(_store, () => default, () => 1).Answer(path, request.Body);
        if (reply is null || (LosesAnswers && !isRead))
            reply = WebReply.Unreachable();
        else if (ReadsEmpty && isRead)
            reply = WebReply.Ok("{}");
        else if (Date is { } date)
            reply = reply with { Headers = new Dictionary<string, string> { ["Date"] = date.ToString("R") } };
        if (Late is null)
            onReply(reply);
        else
            Late += () => onReply(reply);
    }

    private Action? TakeMeanwhile()
    {
        var meanwhile = Meanwhile;
        Meanwhile = null;
        return meanwhile;
    }

    /// <summary>One exchange of the group with the server.</summary>
    public static SaveCloudResult Sync(GroupDataController group)
    {
        var result = SaveCloudResult.NotReady;
        var cloud = new PellwrightCloudController();
        cloud.Load(group.GroupFlag, loaded =>
        {
            if (!loaded.IsSuccess())
                return;
            group.SyncCloud(cloud);
            cloud.Save(saved => result = saved, 1);
            if (result is SaveCloudResult.Success or SaveCloudResult.None)
                group.OnArrived();
        });
        return result;
    }
}
