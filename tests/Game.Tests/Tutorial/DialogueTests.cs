using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Tutorials;

public sealed class DialogueTests : FlowTest
{
    private const string Table = """
        level,location,idCharacter,idEmotion,idEmotionExtra,English
        5,1,2,1,-1,One
        6,1,0,1,4,Police
        5,1,1,1,0,Two
        6,1,3,1,-1,Fire
        5,1,3,1,-1,Three
        5,1,2,1,-1,Four
        8,0,1,1,-1,Home
        7,1,9,1,-1,Nobody
        """;

    private int _calls;

    public DialogueTests()
        : base(("config/Dialogue.csv", Table))
        => Until(static () => MainGame.Instance.Interactable, "the first turn");

    private static DialogueManager Dialogue => (DialogueManager)PanelHelper.GetDialogue()!;

    [Fact]
    public void A_figure_starts_undimmed_and_shows_again_in_its_idle_mood()
    {
        var figure = UIFactory.GetAnimDBCharacter(CharacterType.nurse, Context.MainCanvas!.gameObject, CharacterAnimation.Normal);
        figure.SetColor(new Color(0.5f, 0.5f, 0.5f));
        var director = figure.gameObject.With<ResetMaterialCharacter>().AddComponent<AnimationCharater>();
        Step();
        Assert.Equal(Color.White, figure.GetComponentInChildren<Image>()!.Color);

        director.SetAnimation(CharacterAnimation.Sad);
        Assert.Equal("people/nurse-normal", ShowAgain());
        director.SetAnimation(CharacterAnimation.Sad);
        director.SetupToPlayAnim();
        director.SetAnimation(CharacterAnimation.Win);
        Assert.Equal("people/nurse-sad", ShowAgain());

        string? ShowAgain()
        {
            director.Reset(Context.MainCanvas!.transform);
            figure.gameObject.SetActive(true);
            return figure.GetComponentInChildren<Image>()!.Sprite?.Name;
        }
    }

    [Fact]
    public void Speakers_take_turns_at_the_sides_and_a_story_is_told_once()
    {
        Show(5);
        List<(string, CharacterType, CharacterType)> heard = [];
        for (var i = 0; i < 4; i++)
        {
            Dialogue.ClickNextSentence();
            heard.Add((Dialogue.Speech, Dialogue.Speakers.Left, Dialogue.Speakers.Right));
            Dialogue.ClickNextSentence();
        }
        Assert.Equal(
        [
            ("One", CharacterType.mechanic, CharacterType.Non), ("Two", CharacterType.mechanic, CharacterType.nurse),
            ("Three", CharacterType.fireman, CharacterType.nurse), ("Four", CharacterType.fireman, CharacterType.mechanic),
        ], heard);
        Host.Run(Game, 1);
        Assert.Equal(1, _calls);
        Assert.False(HasStory(5));
    }

    [Fact]
    public void A_story_of_the_home_screen_is_told_even_after_an_ad()
    {
        GoHome(8);
        Interruption.Note();
        UntilPopup<IDialogue>();
    }

    [Fact]
    public void A_thought_turns_its_bubble_to_the_speaker_on_the_right_but_not_its_picture()
    {
        Show(6);
        Host.Run(Game, 0.5);
        var bubble = Find(Dialogue.gameObject, "Emotion");
        Assert.True(bubble.transform.LocalToWorld.M11 < 0 && Find(bubble, "Icon").transform.LocalToWorld.M11 > 0);
    }

    [Fact]
    public void A_story_that_was_left_is_not_used_up_by_a_later_text()
    {
        Show(6);
        Assert.Equal((CharacterType.Non, CharacterType.policer), Dialogue.Speakers);
        Host.Input.Press(Key.Escape);
        Until(() => _calls == 1, "the callback");
        PanelHelper.ShowDialogue("Hello", CharacterType.nurse, 0, true, () => _calls++, null);
        UntilPopup<IDialogue>();
        TapPart<IDialogue>("SkipButton");
        Until(() => _calls == 2, "the second callback");
        Assert.True(HasStory(6));
    }

    [Fact]
    public void A_step_ends_only_at_its_control_and_the_next_story_can_be_left()
    {
        var order = "";
        var control = Context.MainCanvas!.gameObject.RectChild("Wheel").Sized(100, 100).Anchored(Anchor.Center, 200, 300)
            .With<MarkingStepTutorial>(mark => (mark.StepID, mark.OnClick) = (TutorialStepID.ButtonSpin, () => order += "control"));
        PanelHelper.ShowTutorial(TutorialStepID.ButtonSpin, TextID.Text_Skip, () => order += "caller, ", isLeft: true, 0);
        UntilPopup<IDialogue>();
        Host.Input.Press(Key.Escape);
        TapPart<IDialogue>("Sheet");
        Host.Run(Game, 1);
        Assert.Equal("", order);
        Tap(control);
        Host.Run(Game, 1);
        Assert.Equal("caller, control", order);

        Show(5);
        TapPart<IDialogue>("SkipButton");
        Until(() => _calls == 1, "the end of the story");
    }

    [Fact]
    public void A_step_whose_control_is_missing_ends_at_any_tap()
    {
        PanelHelper.ShowTutorial(TutorialStepID.ButtonOpenChest, TextID.Text_Skip, () => _calls++, isLeft: true, 0);
        UntilPopup<IDialogue>();
        TapPart<IDialogue>("Sheet");
        Until(() => _calls == 1, "the callback");
    }

    [Fact]
    public void A_row_without_a_known_speaker_is_named_and_not_played()
    {
        Assert.False(HasStory(7));
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("row 8"));
    }

    private static bool HasStory(int level) => Configs.CheckLevelHasDialogue(level, (int)LocationDialogue.ingame);

    private void Show(int level)
    {
        PanelHelper.ShowDialogue(level, LocationDialogue.ingame, activeShadow: true, () => _calls++, onClose: null);
        UntilPopup<IDialogue>();
    }
}
