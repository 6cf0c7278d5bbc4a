using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The guided start: the first levels show the board piece by piece, and the map comes later.</summary>
public static partial class TestVersion60
{
    public const int LevelUnlockSaga = 7;

    private const string FlagsKey = "t60";

    private static readonly PerGame<int> _level = new(() => 1);
    private static readonly PerGame<List<Deployer>[]> _hidden = new(() => []);
    private static readonly FloatDiagram _pop = new(0, 1, 0.5f, 1.35f, 1, 1);

    /// <summary>The numbers of the stored bits.</summary>
    public enum TutorialType
    {
        Level1,
        Level2,
        Level3,
        Saga,
    }

    public static Vector2 BoardOffset
        => _level.Value == 1 && !GuidedLevel1 ? new Vector2(0, Configs.BoardCellSize) : Vector2.Zero;

    public static bool GuidedLevel1
    {
        get => IsGuided(TutorialType.Level1);
        set => SetPlayedTutorial(TutorialType.Level1, value);
    }

    public static bool GuidedLevel2
    {
        get => IsGuided(TutorialType.Level2);
        set => SetPlayedTutorial(TutorialType.Level2, value);
    }

    public static bool GuidedLevel3
    {
        get => IsGuided(TutorialType.Level3);
        set => SetPlayedTutorial(TutorialType.Level3, value);
    }

    public static bool GuidedSaga
    {
        get => IsGuided(TutorialType.Saga);
        set => SetPlayedTutorial(TutorialType.Saga, value);
    }

    /// <summary>The player has seen that part, or is past its level.</summary>
    private static bool IsGuided(TutorialType type)
        => IsPlayedTutorial(type) || GamePrefs.MaxLevel > (type == TutorialType.Saga ? LevelUnlockSaga : (int)type + 1);

    public static bool IsPlayedTutorial(TutorialType type) => (LocalPrefs.GetInt(FlagsKey) & (1 << (int)type)) != 0;

    public static void SetPlayedTutorial(TutorialType type, bool isPlayed)
    {
        var (flags, bit) = (LocalPrefs.GetInt(FlagsKey), 1 << (int)type);
        LocalPrefs.SetInt(FlagsKey, isPlayed ? flags | bit : flags & ~bit);
    }

    /// <summary>Before the board of a saga level loads.</summary>
    public static void Init(int level)
    {
        (_level.Value, _hidden.Value) = (level, []);
        if (level >= LevelUnlockSaga)
            return;
        MainGame.Instance.HintConfig = new HintConfig(LevelUnlockSaga - 1, 1.5f, 1);
        Board.Instance.ForceHint = true;
        if (!IsDue(level))
            return;
        Board.Instance.SkipHighlightTargets = true;
        if (level < 3)
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, HideDeployers);
    }

    /// <summary>False, without calling back, for a level that begins as usual.</summary>
    public static bool OnStartLevel(int level, Callback callback)
    {
        switch (level)
        {
            case 1 when !GuidedLevel1:
                GuidedLevel1 = true;
                Say(TutorialTextID.GuideColoredCars, () => Reveal(callback));
                return true;
            case 2 when !GuidedLevel2:
                Reveal(callback);
                return true;
            case 3 when !GuidedLevel3:
                GuidedLevel3 = true;
                Say(TutorialTextID.GuideAmbulance, callback);
                return true;
            case <= 4:
                callback();
                return true;
            default:
                return false;
        }
    }

    internal static void Say(TutorialTextID text, Callback callback) => PanelHelper.ShowDialogue(
        TutorialTexts.Get(text), CharacterType.policer, (int)CharacterAnimation.Happy, activeShadow: true, callback, onClose: null);

    private static bool IsDue(int level) => level is >= 1 and <= 3 && !IsGuided((TutorialType)(level - 1));

    /// <summary>Those at the sides in the first level, those above and below in the second.</summary>
    private static void HideDeployers()
    {
        var deployers = Board.Instance.Deployers.OrderBy(static deployer => deployer.Cell!.Column).ToList();
        var rows = deployers.GroupBy(static deployer => deployer.Cell!.Row).OrderByDescending(static row => row.Key).ToList();
        _hidden.Value = _level.Value == 1
            ? [[.. rows.Select(static row => row.First())], [.. rows.SelectMany(static row => row.Skip(1).TakeLast(1))]]
            : [InRow(0), InRow(Board.Instance.RowCount - 1)];
        foreach (var deployer in _hidden.Value.SelectMany(static side => side))
            deployer.gameObject.SetActive(false);

        List<Deployer> InRow(int row) => deployers.FindAll(deployer => deployer.Cell!.Row == row);
    }

    private static void Reveal(Callback callback)
    {
        List<ActionX> steps = [], pops = [Delay.Create(0.4f)];
        foreach (var side in _hidden.Value)
        {
            var gap = 0.05f;
            foreach (var deployer in side)
            {
                steps.AddRange(CallFunc.Create(() => deployer.gameObject.SetActive(true)), Delay.Create(gap));
                pops.Add(Scale.Create(deployer, _pop, 0.4f));
                gap = Math.Max(gap * 0.95f, 0.01f);
            }
        }
        steps.AddRange(Parallel.Create(pops, isOne: false), Sequence.Create(0.5f, callback));
        MainGame.Instance.PlayAction(Sequence.Create(steps));
    }
}
