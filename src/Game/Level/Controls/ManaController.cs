using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Mana that matches leave on their cells until it flies to the garage.</summary>
public static class ManaController
{
    private static readonly DelayLoopData _collectDelay = new(0.15f, 0.9f, 0.05f);
    private static readonly PerGame<List<GameObject>> _manas = new(() => []);

    /// <summary>One on each cell, or two; a locked cell gives none. Calls back after the delay.</summary>
    public static void SpawnManas(float delay, IReadOnlyList<Cell> cells, bool isDouble, Callback? callback)
    {
        foreach (var cell in cells)
        {
            if (!cell.HasEntityAbove(EntityType.Locker))
                SpawnManas(cell.Position, isDouble);
        }
        MainGame.Instance.DelayCall(delay, callback);
    }

    public static void SpawnManas(Vector3 position, bool isDouble)
    {
        if (!isDouble)
        {
            SpawnMana(position);
            return;
        }
        Board.Instance.GetDoubleManaPosition(position, out var pos1, out var pos2);
        SpawnMana(pos1);
        SpawnMana(pos2);
    }

    public static void SpawnMana(Vector3 position)
    {
        if (EffectHelper.Create(EffectFactory.Instance?.ManaBubble, position) is { } mana)
            _manas.Value.Add(mana);
    }

    /// <summary>Gives the garage what is out there; calls back when the last has arrived, at once when there is none.</summary>
    public static void CollectManas(Callback? callback)
    {
        var manas = _manas.Value.ToArray();
        _manas.Value.Clear();
        if (manas.Length == 0 || GarageController.Instance is not { } garage)
        {
            callback?.Invoke();
            return;
        }
        var most = RemoteConfig.MatchingMaxMana;
        var count = most > 0 ? Math.Min(manas.Length, most) : manas.Length;
        var config = MainGameConfig.Instance!;
        var arrived = 0;
        MainGame.Instance.PlayAction(DelayCallFuncLoop.Create(_collectDelay, manas.Length, index =>
        {
            var start = manas[index].transform.Position;
            manas[index].Destroy();
            var mana = EffectHelper.CreateManaMove(start, garage.ManaPosition, config.CollectManaDuration, config.CollectManaEaseType, () =>
            {
                arrived++;
                if (arrived <= count)
                    garage.AddMana(1);
                if (arrived == manas.Length)
                    callback?.Invoke();
            });
            if (mana is not null)
                MovingEnd.Add(mana.GameObject, garage.Icon.transform);
        }));
    }

    /// <summary>What lies on the board when a level is left goes with it.</summary>
    public static void Clear() => _manas.Value.Clear();
}
