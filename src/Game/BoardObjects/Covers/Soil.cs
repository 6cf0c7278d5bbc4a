/*
 * A strip that owns a row or column of bombs. Create loads the config and copies the template;
 * Construct stretches the sprite over the cells and adds one SoilBomb to the board for each. A
 * bomb that is fully dug out calls OnBombDestroyed, which blows up the whole strip outwards from
 * it, scores once and destroys the strip's object.
 */
using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A strip of earth with a bomb buried in each cell. The first bomb that is set off takes the others with it, to both sides at
/// once. The strip itself stands in no cell.
/// </summary>
public sealed class Soil : Entity
{
    private SoilConfig _config = null!;
    private SpriteRenderer _soilRenderer = null!;
    private SoilBomb[] _bombs = [];

    public override EntityType Type => EntityType.Soil;

    /// <summary>It has begun to blow up.</summary>
    public bool Destroyed { get; private set; }

    internal static Soil? Create(int row, int column, CreateEntityParams createParams)
    {
        LevelData.GetIntBool(createParams.Params, out var length, out var horizontal);
        return Create(createParams.Board, row, column, length, horizontal);
    }

    public static Soil? Create(IBoard board, int row, int column, int length, bool horizontal)
    {
        if (LoadConfig<SoilConfig>() is not { } config)
            return null;
        var soil = config.Template.Copy(board.gameObject.transform).AddComponent<Soil>();
        // Must be set before Construct, which takes the bomb prefab from it.
        soil._config = config;
        soil.Construct(board, row, column, length, horizontal);
        return soil;
    }

    private void Construct(IBoard board, int row, int column, int length, bool horizontal)
    {
        var (down, right) = horizontal ? (0, 1) : (1, 0);
        var last = length - 1;
        // Halfway between the first and last cell, which is the centre of the strip.
        transform.Position = (board.GetCellPosition(row, column) + board.GetCellPosition(row + last * down, column + last * right)) / 2;
        _soilRenderer = GetComponentInChildren<SpriteRenderer>()!;
        // The sprite already covers one cell, so only the others are added: a horizontal strip of
        // 4 grows by 3 cells in width.
        _soilRenderer.Size += new Vector2(right, down) * (last * board.UnscaledCellSize);
        // One below the objects of its row, so that the bombs are drawn on top.
        _soilRenderer.SortingOrder = SortingOrders.GetObject(row) - 1;
        _bombs = new SoilBomb[length];
        for (var i = 0; i < length; i++)
        {
            var position = board.GetCellPosition(row + i * down, column + i * right);
            _bombs[i] = _config.BombPrefab.Create(transform, position)!.AddComponent<SoilBomb>();
            _bombs[i].Construct(this, _config);
            // The bomb knows its strip before the board gets it, so a hit can be passed on.
            board.AddEntity(row + i * down, column + i * right, _bombs[i]);
        }
    }

    /// <summary>Returns how long it takes; -1 when it is under way already.</summary>
    public float OnBombDestroyed(SoilBomb bomb)
    {
        if (Destroyed)
            return -1;
        // Set before the sequence starts, so a second bomb hit during the explosion can't start
        // another or score again.
        Destroyed = true;
        var first = Array.IndexOf(_bombs, bomb);
        // The longer side decides. With 5 bombs and the second hit, first is 1 and steps is max(1,
        // 3) + 1 = 4: bomb 1, then 0 and 2, then 3, then 4.
        var steps = Math.Max(first, _bombs.Length - first - 1) + 1;
        var restTime = _config.BombExplosionTime - 0.1f;
        this.PlayAction(Sequence.Create(
            DelayCallFuncLoop.Create(_config.BombExplosionDelay, steps, step =>
            {
                DestroyBomb(first - step);
                // At step 0 both sides are the same bomb, which must go off only once.
                if (step > 0)
                    DestroyBomb(first + step);
            }),
            CallFunc.Create(() =>
            {
                MainGame.Instance.AddScore(_bombs.Length * _config.BombScore, transform.Position, null,
                    isSmall: true, deltaSortingOrder: 0);
                // Only the picture goes now. The object stays for restTime, since the bombs are
                // its children and the action runs on it.
                _soilRenderer.enabled = false;
            }),
            Delay.Create(restTime))).SetFinishType(FinishType.DestroyGameObject);
        return restTime + DelayCallFuncLoop.GetDuration(_config.BombExplosionDelay, steps);
    }

    private void DestroyBomb(int index)
    {
        // The shorter side runs past its end while the longer one goes on.
        if (index < 0 || index >= _bombs.Length)
            return;
        var bomb = _bombs[index];
        SoundManager.PlaySound(_config.BombExplosionSound);
        PlayEffect(_config.SoilBreakPrefab, bomb.Position);
        PlayEffect(_config.BombExplosionPrefab, bomb.Position);
        bomb.RemoveFromCell();
        bomb.Hide();
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Soil)]
    internal Entity? ReadSoil(int row, int column) => Soil.Create(row, column, _createEntityParams);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Soil)]
    internal string? CheckSoil(int row, int column, int[] numbers) => CheckStrip(row, column, numbers);
}
