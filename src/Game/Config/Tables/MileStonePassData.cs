/*
 * Holds the items of one season stage; ListMileStoneData.UpdateCoin changes their coin numbers in
 * place.
 */
using System.Collections.Generic;

namespace Nimbril;

public sealed record MileStonePassData(List<ItemData> listItem);
