using System;
using System.Collections.Generic;
using Engine;

namespace Harrowkin.Utils;

/// <summary>Finds the remote services by the interface under which they are registered.</summary>
public sealed class ServiceLocator
{
    private static readonly PerGame<ServiceLocator> _instance = new(() => new ServiceLocator());

    private readonly Dictionary<Type, Type> _concreteContainer = [];
    private readonly Dictionary<Type, object?> _instancedContainer = [];

    public static ServiceLocator SharedInstance => _instance.Value;

    /// <summary>The class to make at the first request; an earlier registration stays unless <paramref name="reflect"/>.</summary>
    public void RegisterService<TService, TConcrete>(bool reflect = false) where TConcrete : TService, new()
        => Register(_concreteContainer, typeof(TService), typeof(TConcrete), reflect);

    public void RegisterService<TService>(TService instance, bool reflect = false)
        => Register(_instancedContainer, typeof(TService), instance, reflect);

    public void RegisterService<TService, TConcrete>(TConcrete instance, bool typeReflect = false, bool instanceReflect = false)
        where TConcrete : TService, new()
    {
        Register(_instancedContainer, typeof(TService), instance, instanceReflect);
        RegisterService<TService, TConcrete>(typeReflect);
    }

    private static void Register<T>(Dictionary<Type, T> container, Type service, T value, bool reflect)
    {
        if (reflect || !container.ContainsKey(service))
            container[service] = value;
    }

    /// <summary>The instance; made now when there is none yet, a class is registered and <paramref name="lazyInstance"/> is set.</summary>
    public T? Resolve<T>(bool lazyInstance = false) where T : class
    {
        if (!_instancedContainer.TryGetValue(typeof(T), out var instance) && lazyInstance
            && _concreteContainer.TryGetValue(typeof(T), out var type))
        {
            instance = Activator.CreateInstance(type);
            _instancedContainer.Add(typeof(T), instance);
        }
        return (T?)instance;
    }

    public bool UnRegisterServiceInstance<T>() => _instancedContainer.Remove(typeof(T));

    /// <summary>Removes the class and the instance; true only when there were both.</summary>
    public bool UnRegisterServiceType<T>() => UnRegisterServiceTypeUnsafe<T>() & UnRegisterServiceInstance<T>();

    public bool UnRegisterServiceTypeUnsafe<T>() => _concreteContainer.Remove(typeof(T));
}
