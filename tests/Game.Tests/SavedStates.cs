using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;

namespace Game.Tests;

/// <summary>Keeps each state of the data folder that it sees, as a kill would leave it, and starts a new game on each.</summary>
internal sealed class SavedStates(HeadlessHost host)
{
    private readonly List<Dictionary<string, byte[]>> _states = [];

    private IEnumerable<string> SavedFiles => Directory.EnumerateFiles(host.Folders.Data, "*", SearchOption.AllDirectories);

    public void Look()
    {
        var files = ReadFiles();
        if (_states.Count == 0 || files.Any(file => !file.Value.SequenceEqual(_states[^1].GetValueOrDefault(file.Key) ?? [])))
            _states.Add(files);
    }

    /// <summary>For each state, what puts it back; to be called while no game runs.</summary>
    public IEnumerable<Action> Seen => _states.Select(files => (Action)(() => PutBack(files)));

    /// <summary>Call it when the game is disposed of.</summary>
    /// <param name="describe">Asked in each new game, this many seconds after it has come to the home screen.</param>
    /// <param name="seconds">For what the home screen has yet to give.</param>
    public List<string> RestartEach(Func<string> describe, double seconds = 0)
    {
        Look();
        return _states.ConvertAll(files =>
        {
            PutBack(files);
            using var next = new Engine.Game(host, new TypeCatalog(typeof(Manager).Assembly));
            next.Scenes.Load(Scenes.Loading);
            for (var frame = 0; frame < 600 && !MainMenu.Active; frame++)
                host.Step(next, 0.05);
            for (var time = 0.0; time < seconds; time += 0.05)
                host.Step(next, 0.05);
            return describe();
        });
    }

    private void PutBack(Dictionary<string, byte[]> files)
    {
        SavedFiles.ToList().ForEach(File.Delete);
        foreach (var (path, bytes) in files)
            File.WriteAllBytes(path, bytes);
    }

    private Dictionary<string, byte[]> ReadFiles()
    {
        // A file may be replaced while the folder is read.
        try
        {
            return SavedFiles.Where(static path => !path.EndsWith(".jsonl", StringComparison.Ordinal))
                .ToDictionary(path => path, File.ReadAllBytes);
        }
        catch (IOException)
        {
            return ReadFiles();
        }
    }
}
