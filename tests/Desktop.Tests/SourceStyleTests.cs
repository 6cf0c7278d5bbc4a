using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Xunit;

namespace JollyJunction.Tests;

/// <summary>The rules of style that the compiler's analysers can't hold.</summary>
public sealed partial class SourceStyleTests
{
    private const int LineWidth = 140;

    private static readonly string[] _sourceFolders = ["src", "tests", "bench", "tools"];

    [GeneratedRegex(@"(?ms)^\s*\[(?:Fact|Theory)\b.*?\bpublic (?:async )?(?:void|Task) (\w+)")]
    private static partial Regex TestMethod { get; }

    [GeneratedRegex(@"^[A-Z]\w*_[a-z]\w*$")]
    private static partial Regex Sentence { get; }

    [Fact]
    public void No_line_is_wider_than_the_limit()
        => AssertNone($"These lines have more than {LineWidth} characters",
            from source in ReadSources()
            from line in source.Text.Split('\n').Index()
            where line.Item.TrimEnd('\r').Length > LineWidth
            select $"{source.Name}:{line.Index + 1}");

    [Fact]
    public void Test_names_are_sentences_with_underscores()
        => AssertNone("These tests are not named Like_this_sentence",
            from source in ReadSources()
            from test in TestMethod.Matches(source.Text)
            where !Sentence.IsMatch(test.Groups[1].Value)
            select $"{source.Name}: {test.Groups[1].Value}");

    private static void AssertNone(string rule, IEnumerable<string> faults)
    {
        var list = string.Join('\n', faults);
        Assert.True(list.Length == 0, $"{rule}:\n{list}");
    }

    private static IEnumerable<(string Name, string Text)> ReadSources()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "JollyJunction.slnx")))
            root = root.Parent ?? throw new DirectoryNotFoundException("The tests run outside the repository.");
        return from folder in _sourceFolders
               from file in Directory.EnumerateFiles(Path.Combine(root.FullName, folder), "*.cs", SearchOption.AllDirectories)
               let name = Path.GetRelativePath(root.FullName, file)
               where !name.Split(Path.DirectorySeparatorChar).Any(static part => part is "bin" or "obj")
               select (name, File.ReadAllText(file));
    }
}
