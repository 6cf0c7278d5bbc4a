namespace Nimbril.Tutorials;

/// <summary>The lessons that add texts to a level's actions. Levels store the numbers.</summary>
public enum TutorialType
{
    None = 0,
    CollectBox = 1,
    MergeRainbowBus = 2,
    MatchCarVertical = 3,
    HelpAmbulance = 6,
    IntroFlowerBed = 8,
    IntroGarage = 10,
    UseRainbowBus = 11,
    UseTowTruck = 12,
    UsePoliceCar = 13,
    ClearBoard = 14,
    CarColor = 15,
    CollectBox2 = 16,
}

/// <summary>A level's tutorial text: a list of actions alone, or <c>[a:type,b:actions,c:position,d:position,e:hide]</c>.</summary>
public sealed record TutorialParams(
    TutorialType TutorialType, string ActionJsons, PopupPosition? PopupPosition = null, PopupPosition? PopupPosition2 = null,
    bool HideHUD = false)
{
    public static TutorialParams Deserialize(string? text)
    {
        if (text is not ['[', ..])
            return new(TutorialType.None, text ?? "");
        var fields = KeyValueList.Deserialize(text);
        return new((TutorialType)fields.GetInt("a"), fields.GetString("b"), ReadPosition("c"), ReadPosition("d"), fields.GetBool("e"));

        PopupPosition? ReadPosition(string key) => fields.GetString(key) is { Length: > 0 } place ? PopupPosition.Deserialize(place) : null;
    }

    /// <summary>Without a type only the actions are written.</summary>
    public string Serialize()
    {
        if (TutorialType == TutorialType.None)
            return ActionJsons;
        var fields = new KeyValueList();
        fields.Add("a", (int)TutorialType);
        fields.CheckAdd("b", ActionJsons);
        fields.CheckAdd("c", PopupPosition?.Serialize());
        fields.CheckAdd("d", PopupPosition2?.Serialize());
        fields.CheckAdd("e", HideHUD);
        return fields.Serialize();
    }
}
