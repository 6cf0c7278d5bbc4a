/*
 * Fixes the controller base to whole numbers and hands out a shared instance through PerGame.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public class IntController : BaseController<int>
{
    private static readonly PerGame<IntController> _shared = new(() => new IntController());

    /// <summary>Finished at 0.</summary>
    public static IntController Default => _shared.Value;
}
