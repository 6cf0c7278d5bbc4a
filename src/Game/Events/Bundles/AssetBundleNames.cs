using System;

namespace Nimbril;

public static class AssetBundleNames
{
    public const string Halloween = "halloween";
    public const string Xmas = "xmas";
    public const string ParkingJam = "parking_jam";
    public const string Season = "season";
    public const string SeasonConfig = "season_config";
    public const string RollAndWin = "rollandwin";
    public const string RollAndWinConfigs = "rollandwin_configs";
    public const string MedalRace = "medal_race";
    public const string MedalRaceConfigs = "medalrace_configs";
    public const string DecoSimulation = "decosimulation";
    public const string DecoSimulationConfigs = "decosimulation_configs";
}

/// <summary>Names the bundle of a holder class. Without it the bundle has the name of the class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AssetBundleNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
