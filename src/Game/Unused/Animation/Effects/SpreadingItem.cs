using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Unfolds a row of things one by one.</summary>
public sealed class SpreadingItem : Component
{
    private readonly List<Transform> _itemList = [];
    private ActionBehaviour? _action;

    /// <summary>Seconds before each of them.</summary>
    public float Delay { get; set; } = 0.1f;

    /// <summary>Seconds that one takes.</summary>
    public float DurationScale { get; set; } = 0.2f;

    public void AddItem(Transform item) => _itemList.Add(item);

    /// <param name="onComplete">Called as each of them begins to show.</param>
    public void SpreadItems(Callback? onComplete = null)
    {
        ResetItem(isActive: false);
        foreach (var item in _itemList)
            item.LocalScale = Vector3.UnitY;
        if (_itemList.Count > 0)
            _action = this.PlayAction(Sequence.Create(Delay, DelayCallFuncLoop.Create(Delay, 1, Delay, _itemList.Count, index =>
            {
                var item = _itemList[index];
                item.gameObject.SetActive(true);
                item.PlayAction(Scale1D.CreateScaleX(item, FloatController.CreateLerp(0, 1, DurationScale, Easers.BackOut)));
                onComplete?.Invoke();
            })));
    }

    /// <summary>All of them at once, in full width.</summary>
    public void ResetItem(bool isActive)
    {
        _action.OrNull()?.Stop();
        foreach (var item in _itemList)
        {
            item.StopAllActions();
            item.LocalScale = Vector3.One;
            item.gameObject.SetActive(isActive);
        }
    }
}
