using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>
/// The board in words: x a hole, . an empty cell, # a block, &gt; &lt; ^ v a deployer, r&gt; a red car that faces right, else the kind.
/// </summary>
public static class Words
{
    public const string Hole = "x";
    public const string Empty = ".";
    public const string Block = "#";

    /// <summary>A further cell of a long thing, which is named in its first cell only.</summary>
    public const string Covered = "-";

    /// <summary>The kind of thing that the goal counts.</summary>
    public const string Goal = "G";

    private const string Colors = "rgbyp";
    private const string Arrows = "<^>v";

    public static IEnumerable<EntityColor> AllColors => Colors.Select(ToColor);

    public static EntityColor ToColor(char letter)
        => Colors.IndexOf(letter) is >= 0 and var color
            ? (EntityColor)color
            : throw new FormatException($"There is no colour \"{letter}\".");

    public static Direction ToDirection(char arrow)
        => Arrows.IndexOf(arrow) is >= 0 and var direction
            ? (Direction)direction
            : throw new FormatException($"There is no direction \"{arrow}\".");

    public static bool IsColor(char sign) => Colors.Contains(sign);

    /// <summary>A colour, an arrow or a digit behind a thing's name, as a level's text has it.</summary>
    public static int ToNumber(char sign)
        => char.IsAsciiDigit(sign) ? sign - '0' : IsColor(sign) ? ToColor(sign).ToId() : ToDirection(sign).ToId();

    public static bool IsDeployer(string word) => word.Length == 1 && Arrows.Contains(word[0]);

    public static bool IsSolid(EntityType kind) => kind.GetEntityLayer() == EntityLayer.Object;

    /// <summary>The kinds of the things in a cell of a level.</summary>
    public static EntityType[] GetKinds(string? cell)
        => cell is null or "" or LevelData.NullCell
            ? []
            : Array.ConvertAll(cell.Split(LevelData.EntitySeparator), static token => LevelData.GetEntityType(GetNumbers(token)));

    private static int[] GetNumbers(string token)
    {
        var numbers = new int[LevelData.MaxParams];
        LevelData.SplitParams(token, numbers);
        return numbers;
    }

    /// <summary>What a cell of a level holds, as one word.</summary>
    public static string Describe(string? cell)
    {
        if (cell == LevelData.NullCell)
            return Hole;
        return string.IsNullOrEmpty(cell) ? Empty : string.Join('+', cell.Split(LevelData.EntitySeparator).Select(DescribeThing));
    }

    private static string DescribeThing(string token)
    {
        var numbers = GetNumbers(token);
        var type = LevelData.GetEntityType(numbers);
        return type switch
        {
            EntityType.Car => $"{Colors[numbers[2] - 1]}{Arrows[numbers[1] - 1]}",
            EntityType.Deployer => Arrows[numbers[1] - 1].ToString(),
            EntityType.Block => Block,
            _ => type + token[token.TakeWhile(char.IsDigit).Count()..],
        };
    }
}
