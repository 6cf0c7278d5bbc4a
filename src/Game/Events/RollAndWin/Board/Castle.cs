using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The castle in the middle of the dice board. Its level is the number of the stage.</summary>
internal sealed class Castle : Component
{
    /// <summary>The level of a player who has won: the largest castle, below a rainbow.</summary>
    public const int Crowned = Largest + 1;

    private const int Largest = RollAndWinConfig.MaxStage + 1;
    private const int SparklesFrom = 4;
    private const string Body = "Body";
    private const string Sparkles = "Sparkles";
    private const string Rainbow = "Rainbow";

    private Figure _figure = null!;
    private GameObject _effect = null!;
    private GameObject _rainbow = null!;

    public void Build()
    {
        _rainbow = gameObject.Child(Rainbow).At(0, 2.1f).Painted("rainbow", BoardOrder.Rainbow);
        gameObject.Child(Body).Painted("castle-1", BoardOrder.Castle).GetComponent<Renderer>()!.SharedMaterial
            = RollAndWinAssetBundle.CastleMaterial;
        _effect = gameObject.Child(Sparkles).At(0, 1.9f).Painted("sparkles", BoardOrder.Sign);
        _figure = gameObject.AddComponent<Figure>();
        for (var level = 1; level <= Crowned; level++)
        {
            _figure.Clips.Add(new Clip(IdleName(level), loops: true)
            {
                { Body, (0, GetPicture(level)) },
                { Body, ClipProperty.ScaleY, "0:1 1.2:1.015 2.4:1" },
                { Sparkles, ClipProperty.Alpha, "0:0.2 0.6:1 1.2:0.4 1.8:1 2.4:0.2" },
            });
        }
        for (var level = 1; level < Largest; level++)
        {
            _figure.Clips.Add(new Clip(GrowName(level))
            {
                { Body, (0, GetPicture(level)), (0.5f, GetPicture(level + 1)) },
                { Body, ClipProperty.Angle, "0:0 0.08:3 0.16:-3 0.24:3 0.32:-3 0.4:0" },
                { Body, ClipProperty.ScaleX, "0:1 0.3:1.05 0.5:1.2 0.68:0.9 0.85:1.05 1.1:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.3:0.95 0.5:0.5 0.68:1.18 0.85:0.95 1.1:1" },
            });
        }
    }

    public void Idle(int level)
    {
        level = Math.Clamp(level, 1, Crowned);
        _effect.SetActive(level >= SparklesFrom);
        _rainbow.SetActive(level == Crowned);
        _figure.Play(IdleName(level), times: -1);
    }

    /// <summary>From the level below.</summary>
    public void Grow(int level, Callback then)
    {
        Log.Info($"Castle grows to level {level}");
        Puff();
        _figure.Play(GrowName(Math.Clamp(level, 2, Largest) - 1), onEnd: () =>
        {
            Idle(level);
            then();
        });
    }

    public void Crown()
    {
        Puff();
        Idle(Crowned);
        _rainbow.Scaled(0).ScaleTo(1, 0.5f, Easers.BackOut);
    }

    private void Puff()
    {
        SoundManager.PlaySound(SoundFactory.SmogOff);
        EffectFactory.Instance?.Smoke?.Copy(transform).At(0, 0.6f).Scaled(2.2f);
    }

    private static Sprite? GetPicture(int level) => RollAndWinAssetBundle.GetSpriteByName($"castle-{Math.Min(level, Largest)}");

    private static string IdleName(int level) => $"lv{level}_idle";

    private static string GrowName(int level) => $"lv{level}_grow";
}
