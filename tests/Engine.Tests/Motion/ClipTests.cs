/*
 * Plays clips on a small tree of objects through Animator and Figure and compares the pose, the
 * events and the end notices. The constructor builds the tree and its resting pose, and
 * AddAnimator or AddFigure puts a player on it that reports events to _heard. Some tests move time
 * by calling Update on the player, others run whole frames with Step or Run. Clip values count
 * from the resting pose: scale and alpha multiply it, position and angle are added.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Xunit;

namespace Engine.Tests.Motion;

public sealed class ClipTests : GameTest
{
    private static readonly Clip _still = new("Still", loops: true);

    /// <summary>
    /// Runs 0.4 s and then goes over to "Still". Its events stand out of time order, and no part is
    /// called "gone", so sorting and the log line are tested too.
    /// </summary>
    private static readonly Clip _hop = new("Hop", then: "Still")
    {
        { "", ClipProperty.Scale, "linear 0:1 0.4:3" },
        { "body", ClipProperty.Y, "linear 0:0 0.2:1 0.4:0" },
        { "body", ClipProperty.Angle, "linear 0:0 0.4:90" },
        { "lamp", ClipProperty.Alpha, "linear 0:0 0.4:1" },
        { "lamp", ClipProperty.Active, "hold 0:1 0.2:0 0.4:1" },
        { "gone", ClipProperty.X, "0:1" },
        { 0.3f, "high" },
        { 0, "off" },
        { 0.4f, "down" },
        { 0.4f, "end" },
    };

    /// <summary>
    /// Has no curves to take a length from, so the length is given; "round" lies right at its end.
    /// </summary>
    private static readonly Clip _spin = new("Spin", loops: true, length: 0.5f) { { 0.5f, "round" } };

    private readonly GameObject _thing;
    private readonly GameObject _body;
    private readonly GameObject _lamp;
    private readonly List<string> _heard = [];

    public ClipTests()
    {
        _thing = new GameObject("thing").Scaled(2);
        // The body sits one level deeper than the lamp, so a part must be found by name at any
        // depth.
        _body = _thing.Child("holder").Child("body").At(5, 5).Turned(10);
        _lamp = _thing.Child("lamp").With<SpriteRenderer>(sprite => sprite.Color = Color.Black.WithAlpha(0.5f));
    }

    private Animator AddAnimator(params Clip[] clips)
    {
        var animator = _thing.AddComponent<Animator>();
        animator.Clips.AddRange(clips);
        animator.EventRaised += _heard.Add;
        return animator;
    }

    private Figure AddFigure()
    {
        var figure = _thing.AddComponent<Figure>();
        figure.Clips.AddRange([_still, _hop, _spin]);
        figure.EventRaised += _heard.Add;
        return figure;
    }

    /// <summary>
    /// Empties the list too, so each comparison sees only the events since the last one.
    /// </summary>
    private string Take()
    {
        var result = string.Join(' ', _heard);
        _heard.Clear();
        return result;
    }

    /// <summary>
    /// Gives the scale of the thing, height and angle of the body, then alpha and activity of the
    /// lamp; at rest "2 5 10 0.5 on".
    /// </summary>
    private string Pose => string.Create(CultureInfo.InvariantCulture,
        $"{_thing.transform.LocalScale.X:0.##} {_body.transform.LocalPosition.Y:0.##} {_body.transform.LocalAngle:0.##} "
        + $"{_lamp.GetComponent<SpriteRenderer>()!.Color.A:0.###} {(_lamp.ActiveSelf ? "on" : "off")}");

    [Fact]
    public void Parts_move_from_where_they_stand_and_return_there()
    {
        var animator = AddAnimator(_still, _hop);
        animator.Play("Hop");
        Assert.Equal("2 5 10 0 on", Pose);
        animator.Update(0.1f);
        // A quarter of the way: 2 * 1.5 = 3, 5 + 0.5 = 5.5, 10 + 22.5 = 32.5 and 0.5 * 0.25 =
        // 0.125.
        Assert.Equal("3 5.5 32.5 0.125 on", Pose);
        animator.Update(0.2f);
        // At 0.3 s the height is on its way down, 5 + 0.5 again, and the lamp has been off since
        // 0.2 s.
        Assert.Equal("5 5.5 77.5 0.375 off", Pose);
        animator.Update(0.2f);
        // 0.5 s is past the end, so "Still" plays and every part is back at rest.
        Assert.Equal("2 5 10 0.5 on", Pose);
        Assert.Equal("Still", animator.StateName);
        Assert.Contains(Log.Recent, line => line.Text.Contains("\"gone\""));

        // What no clip moves belongs to everybody else.
        _thing.transform.LocalScale = new(-1, 1, 1);
        animator.Update(0.1f);
        animator.Play("Hop", 0.5f);
        // The scale set by hand is the new rest: half of "Hop" is 0.2 s with a factor of 2, and -1
        // * 2 = -2.
        Assert.Equal(-2, _thing.transform.LocalScale.X);
    }

    [Fact]
    public void Events_come_in_order_also_in_one_long_step()
    {
        var figure = AddFigure();
        figure.Play("Hop");
        figure.Update(1);
        // "down" and "end" share 0.4 s and keep the order in which they were added; played
        // backwards, that order turns round as well.
        Assert.Equal("off high down end", Take());
        figure.Play("Hop", isReversed: true);
        figure.Update(0.4f);
        Assert.Equal("end down high off", Take());
        figure.Play("Spin", times: -1);
        figure.Update(1.7f);
        // 1.7 s hold three whole rounds of 0.5 s.
        Assert.Equal("round round round", Take());
    }

    /// <summary>Who plays "Hop" or "Spin" with an end notice hears "x": after which of the steps, and never twice.</summary>
    public static TheoryData<string, string> Ends => new()
    {
        { "hop 0.3 0.15 1", "x at 2" },
        { "missing 1", "x at 0" },
        { "hide hop show 1", "x at 1" },
        { "hop hide 0 show 1", "x at 2" },
        { "hop destroy 0 1", "x at 3" },
        { "spin 0.4 0.15 0.5 0.5", "x at 2" },
        { "twice 0.4 0.45 0.4", "x at 2" },
        { "hop 0.3 other 0.3 0.25 1", "x at 4" },
        { "hop clear 1", "x at 1" },
        { "spin 0.1 behind 0.45 0.3 0.15", "x at 3 x at 5" },
        { "hop pause 1 go 0.45", "x at 4" },
    };

    [Theory, MemberData(nameof(Ends))]
    public void Every_end_notice_comes_once(string script, string expected)
    {
        var figure = AddFigure();
        var step = 0;
        var ends = new List<int>();
        // Notes the index of the word being run, counted from 0: in "hop 0.3 0.15 1" the time
        // passes 0.4 s during word 2.
        void End() => ends.Add(step);
        foreach (var word in script.Split(' '))
        {
            switch (word)
            {
                case "hop": figure.Play("Hop", onEnd: End); break;
                case "twice": figure.Play("Hop", times: 2, onEnd: End); break;
                case "spin": figure.Play("Spin", times: -1, onEnd: End); break;
                case "missing": figure.Play("Nothing", onEnd: End); break;
                // Given no notice of its own, this play does not drop the one still waiting: it
                // comes when the first round of "Spin" ends.
                case "other": figure.Play("Spin"); break;
                // Waits for the endless "Spin" to finish its round, which gives the first notice,
                // and then plays "Hop" for the second.
                case "behind": figure.Enqueue("Hop", onEnd: End); break;
                case "hide": _thing.SetActive(false); break;
                case "show": _thing.SetActive(true); break;
                case "destroy": _thing.Destroy(); break;
                case "clear": figure.Clear(); break;
                // Switching off the component only holds time, whereas hiding the object ends the
                // clip and brings the notice.
                case "pause": figure.enabled = false; break;
                case "go": figure.enabled = true; break;
                default: Run(float.Parse(word, CultureInfo.InvariantCulture)); break;
            }
            step++;
        }
        Assert.Equal(expected, string.Join(' ', ends.Select(end => $"x at {end}")));
    }

    /// <summary>Frames of a hundredth of a second, of which a new component sees the first one only from the next on.</summary>
    private void Run(float seconds)
    {
        // Rounding keeps a float product just below a whole number from losing a frame. 0.45 gives
        // one frame of no length and 45 of 0.01 s.
        for (var i = 0; i <= (int)MathF.Round(seconds * 100); i++)
            Step(i == 0 ? 0 : 0.01);
    }

    [Fact]
    public void A_trigger_on_a_hidden_object_counts()
    {
        var animator = AddAnimator(_still, _hop);
        _thing.SetActive(false);
        // The trigger must outlast a second of hidden frames, and the unknown one after it must
        // not replace it.
        animator.SetTrigger(Animator.GetId("Hop"));
        animator.SetTrigger("None");
        Run(1);
        _thing.SetActive(true);
        Step();
        Step(0.1);
        Assert.Equal("Hop", animator.StateName);
        _thing.SetActive(false);
        // Hiding resets the state and the pose at once, without another frame.
        Assert.Equal("Still", animator.StateName);
        Assert.Equal("2 5 10 0.5 on", Pose);
    }

    [Fact]
    public void An_integer_chooses_among_clips_of_one_name()
    {
        var animator = AddAnimator(_still,
            new Clip("Stop", when: ("Direction", 2)) { { "body", ClipProperty.X, "0:2" } },
            new Clip("Stop", when: ("Direction", 1)) { { "body", ClipProperty.X, "0:1" } });
        // Must come before the trigger, which chooses the clip at once. Taking the first "Stop" in
        // the list would give 5 + 2 = 7 instead of 6.
        animator.SetInteger(Animator.GetId("Direction"), 1);
        animator.SetTrigger("Stop");
        Assert.Equal(6, _body.transform.LocalPosition.X);
    }

    [Fact]
    public void A_state_can_stand_still_anywhere_or_run_in_real_time()
    {
        var animator = AddAnimator(_hop);
        animator.Speed = 0;
        // The start is a share of the length: 0.25 * 0.4 s = 0.1 s, where the body stands at 5.5
        // even at speed 0.
        animator.Play("Hop", 0.25f);
        Step(0.1);
        Step(0.1);
        Assert.Equal((0.25f, 0.4f), (animator.NormalizedTime, animator.StateLength));
        Assert.Equal(5.5f, _body.transform.LocalPosition.Y, 0.001f);

        Clock.TimeScale = 0;
        (animator.Speed, animator.IsUnscaled) = (1, true);
        Step(0.1);
        // 0.1 s of real time is another quarter of 0.4 s, though game time stands still.
        Assert.Equal(0.5f, animator.NormalizedTime, 0.001f);
    }

    [Fact]
    public void A_new_clip_fades_in_from_what_is_shown()
    {
        var animator = AddAnimator(
            new Clip("Up") { { "body", ClipProperty.Y, "0:1" } },
            new Clip("Down", fade: 0.2f) { { "body", ClipProperty.Y, "0:-1" } });
        animator.Play("Up");
        animator.Play("Down");
        Assert.Equal(6, _body.transform.LocalPosition.Y);
        animator.Update(0.1f);
        // Half of the fade of 0.2 s lies midway between 6 and 4.
        Assert.Equal(5, _body.transform.LocalPosition.Y, 0.001f);
        animator.Update(0.1f);
        Assert.Equal(4, _body.transform.LocalPosition.Y, 0.001f);
        animator.Play("Up");
        animator.Play("Down", 1);
        // Started at its end, "Down" shows 4 at once and does not fade from 6.
        Assert.Equal(4, _body.transform.LocalPosition.Y, 0.001f);
    }

    [Fact]
    public void A_figure_plays_tracks_together_and_fades_and_turns_as_a_whole()
    {
        var figure = AddFigure();
        figure.Clips.Add(new Clip("Nod") { { "body", ClipProperty.Angle, "0:1" } });
        figure.Play("Hop");
        figure.Play("Nod", track: 1);
        figure.Update(0.1f);
        // Track 1 wins the angle, 10 + 1 = 11, and leaves all else to "Hop".
        Assert.Equal("3 5.5 11 0.125 on", Pose);
        figure.Alpha = 0.5f;
        figure.FlipX = true;
        figure.FlipX = true;
        // Setting FlipX twice mirrors once, and alpha is halved from 0.125 to 0.0625, shown as
        // 0.063.
        Assert.Equal("-3 5.5 11 0.063 on", Pose);
    }

    [Fact]
    public void Playing_clips_allocates_nothing()
    {
        var figure = AddFigure();
        figure.Play("Hop", times: -1);
        figure.Play("Spin", times: -1, track: 1);
        // The list would grow with each event and be counted as an allocation.
        figure.EventRaised -= _heard.Add;
        // A second of play beforehand keeps what is allocated only at the start out of the count.
        Host.Run(Game, 1);
        Assert.Equal(0, CountAllocated());
    }
}
