using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>Nine rows make a set; those after the last whole set are left out.</summary>
public sealed class LuckyCardScriptableObject : ScriptableObjectContainer
{
    public LuckyCardsData[] cardDatas { get; private set; } = [];

    public override int LeastRows => LuckyCardsData.CardCount;

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => cardDatas = [.. ReadRows(rows, static row => new CardData(row)).Chunk(LuckyCardsData.CardCount)
            .Where(static cards => cards.Length == LuckyCardsData.CardCount).Select(static cards => new LuckyCardsData(cards))];
}
