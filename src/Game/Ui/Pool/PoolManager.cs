using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// The popups of one scene: their canvas, and those made so far. A scene that places none gets one with the first popup.
/// </summary>
public sealed class PoolManager : Component
{
    private static readonly PerGame<PoolManager?> _instance = new();

    private Dictionary<Type, IPoolData>? _objectPools;
    private Transform? _parentPopup;
    private Transform? _parentTestPopup;

    public static PoolManager instance
        => _instance.Value = _instance.Value.OrNull() ?? new GameObject(nameof(PoolManager)).AddComponent<PoolManager>();

    /// <summary>
    /// Null for a mere question before the first popup. A template may ask one while it is built, outside of every scene, and what
    /// it made there would never work.
    /// </summary>
    public static PoolManager? For(bool autoSpawn) => autoSpawn ? instance : _instance.Value.OrNull();

    /// <summary>What the scene has placed itself and others ask for by its interface.</summary>
    public List<GameObject> InSceneObjects { get; } = [];

    public Transform _ParentPopup => _parentPopup ??= CreateCanvas();

    public Transform _ParentTestPopup => _parentTestPopup ??= _ParentPopup.gameObject.RectChild("Tests").Stretched().transform;

    private Dictionary<Type, IPoolData> ObjectPools => _objectPools ?? Init();

    protected override void OnCreated()
    {
        _instance.Value = this;
        Messenger.AddListener(EventID.ChangeLanguage, DropClosedPopups);
    }

    /// <summary>They hold texts that were written once. Whoever opens one again gets a new one.</summary>
    private void DropClosedPopups()
    {
        foreach (var popup in _ParentPopup.gameObject.GetComponentsInChildren<PopupBehaviour>(includeInactive: true))
        {
            if (!popup.IsOpened && !popup.gameObject.ActiveSelf)
                popup.gameObject.Destroy();
        }
    }

    private Dictionary<Type, IPoolData> Init()
    {
        _objectPools = [];
        PoolFactory.GetPoolObject((template, isSingle) =>
        {
            if (!_objectPools.ContainsKey(template.PoolType))
                Add(template.PoolType, () => Resources.Load<GameObject>(template.Path), isSingle);
        });
        return _objectPools;
    }

    /// <summary>In front of the controls of the scene.</summary>
    private static Transform CreateCanvas()
        => GameObject.CreateRect("Popups")
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.SortingOrderCanvas3)
            .With<GraphicRaycaster>().With<CanvasScaler>().transform;

    private IPoolData Add(Type type, Func<GameObject?> template, bool isSingle)
        => ObjectPools[type] = isSingle ? new PoolData(template) : new PoolDataMultiple(template);

    public IPoolData AddToPoolData(Type type, GameObject? template) => Add(type, () => template, isSingle: true);

    public IPoolData AddToPoolDataMultiple(Type type, GameObject? template) => Add(type, () => template, isSingle: false);

    /// <summary>Null when there is no such thing, or it isn't made yet and shall not be.</summary>
    public IPool? GetInstance<T>(Transform? parent, bool autoSpawn)
    {
        if (ObjectPools.TryGetValue(typeof(T), out var pool))
            return pool.GetInstance(parent, autoSpawn);
        if (PoolFactory.FindBundled(typeof(T)) is { } template)
            return AddToPoolData(typeof(T), template).GetInstance(parent, autoSpawn);
        if (autoSpawn)
            Log.Warning($"There is no popup for {typeof(T).Name}.");
        return null;
    }

    /// <summary>The same with a template that came later, such as one of an event.</summary>
    public IPool? GetInstance<T>(GameObject? template, Transform? parent, bool autoSpawn)
        => (ObjectPools.GetValueOrDefault(typeof(T)) ?? AddToPoolData(typeof(T), template)).GetInstance(parent, autoSpawn);

    public IPool? GetPopup<T>(bool autoSpawn)
        => GetInstance<T>(!autoSpawn ? _parentPopup : PanelHelper.IsTestPopup ? _ParentTestPopup : _ParentPopup, autoSpawn);

    public IPool? GetPopup<T>(GameObject? template, bool autoSpawn)
        => GetInstance<T>(template, autoSpawn ? _ParentPopup : _parentPopup, autoSpawn);

    public IPool? GetFreeObject<T>(Transform? parent) => GetInstance<T>(parent, autoSpawn: true);

    public IPool? GetInstanceInScene<T>() where T : class
        => InSceneObjects.Find(static item => item.OrNull()?.GetComponent<T>() is not null)?.GetComponent<IPool>();
}
