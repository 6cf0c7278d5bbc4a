using System;
using System.Text.Json;
using Engine;
using Nimbril;

namespace Pellwright.Server.Local;

/// <summary>Stands in for the game server and the one that takes the events. Its store is a file in the data folder.</summary>
[StandInFor("players.jollyjunction.example")]
[StandInFor("events.jollyjunction.example")]
internal sealed class LocalGameServer : IWeb
{
    public const string Filename = "server.json";

    /// <summary>In seconds. What a crash takes of the store, the game sends again with its next merge.</summary>
    private const float SaveDelay = 3;

    private readonly string _path = FileHelper.GetPath(Filename);
    private readonly FileSaver _saver = new();
    private readonly GameServer _server;
    private int _savedChanges;
    private float _nextSave;

    public LocalGameServer()
    {
        Store = SafeFile.Read(_path, Read) ?? new ServerStore();
        _server = new GameServer(Store, static () => TimeHelper.Now.ToUniversalTime(), static () => Configs.MAX_LEVEL);
        Manager.onUpdate += SaveAside;
        Manager.onApplicationPause += Save;
        Manager.onApplicationQuit += Save;
    }

    public ServerStore Store { get; }

    public void Send(WebRequest request, Action<WebReply> onReply)
    {
        var path = new Uri(request.Address).AbsolutePath;
        var reply = _server.Answer(path, request.Body);
        // The game asks for a seat only once, so a crash must not take it.
        if (path == PellwrightServer.GetPath(PellwrightServer.PathType.JoinTournament))
            Save();
        onReply(reply);
    }

    private static ServerStore? Read(byte[] content)
    {
        try
        {
            return JsonSerializer.Deserialize(content, ServerStoreJson.Default.ServerStore);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private byte[] BeginSave()
    {
        (_savedChanges, _nextSave) = (_server.Changes, TimeHelper.CurrentTime + SaveDelay);
        return JsonSerializer.SerializeToUtf8Bytes(Store, ServerStoreJson.Default.ServerStore);
    }

    private void SaveAside()
    {
        if (_savedChanges != _server.Changes && !_saver.IsBusy && TimeHelper.CurrentTime >= _nextSave)
            _saver.Begin(_path, BeginSave(), static _ => { });
    }

    private void Save()
    {
        _saver.Finish();
        if (_savedChanges != _server.Changes)
            SafeFile.Write(_path, BeginSave());
    }
}
