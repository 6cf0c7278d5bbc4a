using Pellwright;

/// <summary>The map of all levels.</summary>
public interface IMainSaga : IPool;
