using Nimbril;
using Pellwright;

/// <summary>The map of all levels, as the pool hands it out.</summary>
public interface IMainSaga : IPool
{
    /// <summary>Tells of the level that the last win has named, if any. Calls back when that is closed, or at once.</summary>
    void CheckShowLevelInfo(Callback? callback);
}

/// <summary>The same map, as the home screen drives it.</summary>
public interface ISaga : IGameObject
{
    ISagaCamera? SagaCamera { get; }

    /// <summary>The first level of that level's zone.</summary>
    int GetStartLevel(int level);

    /// <summary>The last level of that level's zone.</summary>
    int GetLastLevel(int level);

    /// <summary>Builds the map; once, before anything else.</summary>
    void OnSetBound();

    /// <summary>Nothing covers the map any more: it plays what the last win has changed.</summary>
    void OnShow();

    void GoToMaxLevel();

    /// <summary>Tells of the newest level; behind the last one, of the master level.</summary>
    void SelectNewestLevel();
}
