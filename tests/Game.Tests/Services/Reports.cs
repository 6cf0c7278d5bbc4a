using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Nimbril;

namespace Game.Tests;

/// <summary>What the running game has reported. Reading fails on a line that is no JSON.</summary>
public static class Reports
{
    /// <summary>The events for a service since the last call, each as its name, a space and its values: <c>RateUs {"from":0}</c>.</summary>
    public static List<string> Take(string service = "server")
    {
        if (!File.Exists(ReportFile.Path))
            return [];
        var lines = File.ReadAllLines(ReportFile.Path).Select(static line => JsonElement.Parse(line))
            .ToLookup(line => line.GetProperty("to").GetString() == service);
        File.WriteAllLines(ReportFile.Path, lines[false].Select(static line => line.GetRawText()));
        return [.. lines[true].Select(static line => $"{line.GetProperty("event")} {line.GetProperty("values").GetRawText()}")];
    }

    /// <summary>The same without the values.</summary>
    public static List<string> TakeNames(string service = "server") => Take(service).ConvertAll(static line => line[..line.IndexOf(' ')]);
}
