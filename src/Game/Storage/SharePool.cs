using System;
using System.Collections.Generic;

namespace Nimbril;

public class SharePool<T>(Action<T> returnCallback) where T : new()
{
    private readonly Stack<ShareController<T>> _controllers = new();

    public ShareController<T> Get()
    {
        if (!_controllers.TryPop(out var controller))
            controller = new ShareController<T>(this);
        controller.Sharing = true;
        return controller;
    }

    /// <summary>What has been returned already stays so; nobody gets it twice.</summary>
    public void Return(ShareController<T> controller)
    {
        if (!controller.Sharing)
            return;
        controller.Sharing = false;
        returnCallback(controller.Value);
        _controllers.Push(controller);
    }
}
