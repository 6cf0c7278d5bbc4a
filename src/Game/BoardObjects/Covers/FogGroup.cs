/*
 * Holds one connected area of fog and its shared level, so that a hit on any of its cells affects
 * them all. The constructor links each fog to the group, adds joints between neighbours and builds
 * one background. Fog passes damage to OnFogDamaged, which lowers the level once per damage event
 * through OnDamaged. PlayDamaged then fades the sprites and ends either in Spread, which leaves
 * thin fog, or in Destroy, which removes everything.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The fog of touching cells. One match beside it thins it and a second clears it; a special car clears it at once.</summary>
public sealed class FogGroup
{
    public const float DamagedAlpha = 0.75f;

    private const float DamagedTime = 0.2f;
    private const float ThinScale = 1.13f;

    private readonly List<Fog> _fogs = [];

    /// <summary>The puffs between two fogs.</summary>
    private readonly List<GameObject> _subFogs = [];
    private readonly List<SpriteRenderer> _spriteRenderers = [];
    private readonly FogBackground _fogBackground;
    private ActionBehaviour? _damagedAction;
    /// <summary>
    /// The last damage event that counted. It starts at -1, before any hit has been recorded.
    /// </summary>
    private int _damageId = -1;
    /// <summary>
    /// Kept between fades, so that a new one starts from what is on screen even if it interrupts
    /// another.
    /// </summary>
    private float _currentAlpha = 1;

    public FogGroup(Board board, LinkedEntityList area)
    {
        var factory = EntityFactory.Instance!;
        foreach (var linked in area.LinkedEntities)
        {
            var fog = (Fog)linked.Entity;
            AddFog(fog);
            // Only the right and lower neighbours are looked at, so each touching pair gets one
            // joint and not two.
            AddSubFog(factory.FogVertical, fog, linked.Right?.Data);
            AddSubFog(factory.FogHorizontal, fog, linked.Down?.Data);
        }
        _fogBackground = factory.FogBackground.Copy(board.transform).GetComponent<FogBackground>()!;
        _fogBackground.Construct([area], board.RowCount, board.ColumnCount, board.UnscaledCellSize);
    }

    public int Level { get; private set; } = 2;

    private void AddFog(Fog fog)
    {
        // Fog reads its level and forwards its damage through this link, so it can't take damage
        // before the group exists.
        fog.Group = this;
        _fogs.Add(fog);
        _spriteRenderers.Add(fog.GetComponentInChildren<SpriteRenderer>()!);
    }

    private void AddSubFog(GameObject template, Fog fog, Entity? neighbour)
    {
        if (neighbour is null)
            return;
        var joint = template.Create(fog.transform.Parent, (fog.Position + neighbour.Position) / 2)!;
        var renderer = joint.GetComponentInChildren<SpriteRenderer>()!;
        // One above the neighbour, so that the joint covers the seam.
        renderer.SortingOrder = neighbour.SortingOrder + 1;
        _subFogs.Add(joint);
        _spriteRenderers.Add(renderer);
    }

    public void Play()
    {
        foreach (var renderer in _spriteRenderers)
            renderer.gameObject.AddComponent<PingPongZoom>().Construct(0.9f, 1, 1, 0.9f, 1);
    }

    public SortingAdapter CreateSortingAdapter() => SortingAdapter.Create(
        [.. _spriteRenderers.ConvertAll(static renderer => new SortingAdapter(renderer)), new SortingAdapter(_fogBackground.gameObject)]);

    /// <summary>Once for each damage event, however many of its cells that reaches.</summary>
    public float OnFogDamaged(DamageType damageType)
    {
        // A cleared group, or one already hit by this event, returns -1. Three of its cells hit by
        // one match therefore cost one level.
        if (Level < 1 || _damageId == DamageInfo.DamageId)
            return -1;
        _damageId = DamageInfo.DamageId;
        return OnDamaged(damageType.IsSpecialCar() ? -1 : 1);
    }

    /// <summary>Takes this many levels; all of them when below 0.</summary>
    public float OnDamaged(int damageCount)
    {
        // Set before the fogs are told, because they read Level. From 2, a match gives 1 and shows
        // the contents; a special car gives 0 directly.
        Level = damageCount < 0 ? 0 : Level - damageCount;
        foreach (var fog in _fogs)
            fog.OnGroupDamaged();
        SoundManager.PlaySound(Level > 0 ? SoundFactory.Smog : SoundFactory.SmogOff);
        PlayDamaged();
        return DamagedTime;
    }

    private void PlayDamaged()
    {
        _damagedAction.OrNull()?.Stop();
        ActionX fade = CallFuncFloat.Create(FloatController.CreateLerp(_currentAlpha, Level > 0 ? DamagedAlpha : 0, DamagedTime), SetAlpha);
        if (Level < 1)
        {
            // The background waits 0.1 s and fades during the last 0.1 s, so it ends together with
            // the sprites.
            fade = Parallel.Create(fade, Sequence.Create(DamagedTime / 2,
                CallFuncFloat.Create(FloatController.CreateLerp(1, 0, DamagedTime / 2), _fogBackground.SetAlpha)));
        }
        // Played on MainGame because the group is a plain object and not a component.
        _damagedAction = MainGame.Instance.PlayAction(Sequence.Create(fade, Level > 0 ? Spread : Destroy));
    }

    private void SetAlpha(float alpha)
    {
        _currentAlpha = alpha;
        foreach (var renderer in _spriteRenderers)
            renderer.SetAlpha(alpha);
    }

    private void Spread()
    {
        foreach (var fog in _fogs)
            fog.transform.LocalScale = new Vector3(ThinScale, ThinScale, 1);
    }

    private void Destroy()
    {
        _fogBackground.gameObject.Destroy();
        foreach (var fog in _fogs)
            fog.OnGroupDestroyed();
        // The joints were created beside the fogs and not under them, so they must be destroyed
        // separately.
        foreach (var joint in _subFogs)
            joint.Destroy();
    }
}
