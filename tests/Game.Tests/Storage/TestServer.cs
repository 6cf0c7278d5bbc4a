using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Pellwright.Server;

namespace Game.Tests.Storage;

/// <summary>A game server whose answers can get lost, on the way there or back.</summary>
internal sealed class TestServer : IUserDataServer
{
    public TestServer() => ServerHelper.Server = this;

    public Dictionary<string, string> Values { get; } = [];

    public string? UserID { get; set; } = "u1";

    public bool LosesRequests { get; set; }

    public bool LosesAnswers { get; set; }

    /// <summary>Set it to an empty action, and it collects the answers that the server keeps back.</summary>
    public Action? Late { get; set; }

    public void Login(Action callback) => callback();

    public void Get(string userID, string keys, Action<Dictionary<string, string>?, ErrorCode> callback)
    {
        var wanted = JsonHelper.GetStrings(keys);
        var values = Values.Where(pair => wanted.Count == 0 || wanted.Contains(pair.Key)).ToDictionary();
        Answer(() => callback(values, ErrorCode.None));
    }

    public void Set(string userID, Dictionary<string, string> keyValues, List<string> keys, Action<ErrorCode> callback)
        => Answer(() => keys.ForEach(key => Values[key] = keyValues[key]), callback);

    public void Remove(string userID, List<string> keys, Action<ErrorCode> callback)
        => Answer(() => keys.ForEach(key => Values.Remove(key)), callback);

    private void Answer(Action request, Action<ErrorCode> callback)
    {
        if (!LosesRequests)
            request();
        var error = LosesRequests || LosesAnswers ? ErrorCode.TimeoutError : ErrorCode.None;
        Answer(() => callback(error));
    }

    private void Answer(Action callback)
    {
        if (Late is null)
            callback();
        else
            Late += callback;
    }

    /// <summary>One exchange of the group with the server.</summary>
    public static SaveCloudResult Sync(GroupDataController group)
    {
        var result = SaveCloudResult.NotReady;
        var cloud = CloudHelper2.CloudController;
        cloud.Load(group.GroupFlag, loaded =>
        {
            if (!loaded.IsSuccess())
                return;
            group.SyncCloud(cloud);
            cloud.Save(saved => result = saved, 1);
        });
        return result;
    }
}
