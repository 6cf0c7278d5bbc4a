/*
 * Binds the generic base controller to Vector2 and adds nothing.
 */
using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

public class Vector2Controller : BaseController<Vector2>;
