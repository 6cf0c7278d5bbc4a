using System;
using Nimbril;

namespace MatchThree;

/// <summary>The controller of a scene that has events of its own. Their listeners end with it.</summary>
public abstract class BaseGameManager<TGame, TEvent> : BaseGameController<TGame>
    where TGame : BaseGameManager<TGame, TEvent> where TEvent : struct, Enum
{
    private readonly EventManager<TEvent> _eventManager = new();

    /// <summary>Null outside the scene.</summary>
    public static EventManager<TEvent>? Events => Instance?._eventManager;
}
