/*
 * Runs small scripts against freshly made actions and compares the calls they cause, word by word,
 * with an expected line. The table _cases holds a factory, a script and the answers for each name,
 * Names hands the keys to the theory, and Calls_come_in_order looks the case up and plays it. The
 * factories get a Log, whose helpers make actions that write into it. After each word the test
 * empties the Log, so an answer holds what that word alone set off.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

/// <summary>
/// What an action calls and when. A script of "play", "stop", "force", "reset", "replay" and seconds to go on is answered
/// by the calls after each word, "-" for none, with "!" where the action has finished.
/// </summary>
public sealed class ActionTests : GameTest
{
    /// <summary>
    /// Keys must differ, since a repeated one would silently replace the earlier case. Factories
    /// are stored instead of actions, so a run starts with a new action and its own Log. As an
    /// example, two timed parts under "play 1 0.5 force" answer "a0 a1b0 b0.5 b1!": the update that
    /// ends a also begins b at 0, and force jumps to b's end. Time beyond the end of a part is
    /// lost: after "play 5" with two delays of 1, the second delay still needs its full second.
    /// </summary>
    private static readonly Dictionary<string, (Func<Log, ActionX> Make, string Script, string Calls)> _cases = new()
    {
        ["a call comes with the play"] = (log => log.Call("a"), "play 1 force", "a! -! -!"),
        ["a call that is skipped by force comes too"] = (log => log.Call("a"), "force", "a!"),
        ["a stopped call doesn't come"] = (log => log.Call("a"), "stop play", "-! -!"),

        ["instant parts run when the one before ends"]
            = (log => Sequence.Create(log.Call("a"), Delay.Create(1), log.Call("b"), log.Call("c")),
            "play 0.5 0.5 1", "a - bc! -!"),
        ["rest time is not handed on"] = (log => Sequence.Create(log.Call("a"), Delay.Create(1), Delay.Create(1), log.Call("b")),
            "play 5 0.5 0.5", "a - - b!"),
        ["two parts say so an update later"] = (log => Sequence.Create(1, () => log.Add("a")), "play 1 0", "- a -!"),
        ["two instant parts"] = (log => Sequence.Create(log.Call("a"), () => log.Add("b")), "play", "ab!"),
        ["a replayed sequence that is forced to its end calls all of an inner one"]
            = (log => Sequence.Create(Delay.Create(1), Sequence.Create(log.Call("a"), log.Call("b"), log.Call("c")), log.Call("d")),
            "play 1 replay force", "- abcd! - abcd!"),
        ["a sequence stopped"] = (log => Sequence.Create(log.Timed("a"), log.Timed("b"), log.Call("c")),
            "play 0.5 stop 1", "a0 a0.5 -! -!"),
        ["a sequence forced runs on to its end"] = (log => Sequence.Create(log.Timed("a"), log.Timed("b"), log.Call("c")),
            "play 0.5 force force", "a0 a0.5 a1b1c! -!"),
        ["two parts forced"] = (log => Sequence.Create(log.Timed("a"), log.Timed("b")), "play force", "a0 a1b1!"),
        ["two parts forced in the second"] = (log => Sequence.Create(log.Timed("a"), log.Timed("b")),
            "play 1 0.5 force", "a0 a1b0 b0.5 b1!"),
        ["a sequence replayed"] = (log => Sequence.Create(log.Timed("a"), log.Call("b"), log.Call("c")),
            "play 1 replay 1", "a0 a1bc! a0 a1bc!"),
        ["a forced sequence replayed"] = (log => Sequence.Create(log.Timed("a"), log.Timed("b")),
            "play force replay 1 1", "a0 a1b1! a0 a1b0 b1!"),

        ["all together"] = (log => Parallel.Create(log.Timed("a"), log.Timed("b", 2)), "play 1 1", "a0b0 a1b0.5 b1!"),
        ["until the first is finished; the other stays"] = (log => Parallel.CreateOne(log.Timed("a"), log.Timed("b", 2)),
            "play 1 force", "a0b0 a1b0.5! -!"),
        ["together to the end"] = (log => Parallel.Create(log.Timed("a"), log.Timed("b", 2), false), "play force", "a0b0 a1b1!"),

        ["three times at once"] = (log => Repeat.Create(log.Call("a"), 3), "play", "aaa!"),
        ["no times is once"] = (log => Repeat.Create(log.Timed("a"), 0), "play 1", "a0 a1!"),
        ["twice"] = (log => Repeat.Create(log.Timed("a"), 2), "play 1 0.5 1", "a0 a1a0 a0.5 a1!"),
        ["an instant call for ever"] = (log => Repeat.Create(log.Call("a")), "play 0 0 stop 0", "a a a -! -!"),
        ["twice as fast"] = (log => Speed.Create(log.Timed("a"), 2), "play 0.25 0.25", "a0 a0.5 a1!"),

        ["no delay"] = (log => Sequence.Create(0, () => log.Add("a")), "play", "a!"),
        ["an endless delay"] = (log => Sequence.Create(Delay.CreateInfinity(), log.Call("a")), "play 99 force", "- - a!"),
        ["a computed delay"] = (log => Sequence.Create(Delay.Create(() => log.Count++), log.Call("a"), log.Call("b")),
            "play replay 1 replay 1 1", "ab! - ab! - - ab!"),
        ["a gate opened by hand"] = (log =>
        {
            // Created ahead of the Parallel because both branches use it: one waits for it and the
            // other stops it.
            var gate = Wait.Create();
            // The gate's branch comes first and has had its turn when the other one opens the gate
            // after a second. Hence a comes in the next update, and the end is seen in the one
            // after that.
            return Parallel.Create(Sequence.Create(gate, log.Call("a")), Sequence.Create(1, gate.Stop));
        }, "play 1 0 0", "- - a -!"),

        ["a callback is not part of the end"] = (log => ActionCallFunc.Create(log.Timed("a"), () => log.Add("x")),
            "play 0.5 force", "a0 a0.5 a1!"),
        ["a callback comes with the last step"] = (log => ActionCallFunc.Create(log.Timed("a"), () => log.Add("x")),
            "play 1 1", "a0 a1x! -!"),

        ["a call in every frame"] = (log => CallFuncLoop.Create(() => log.Add("a")), "play 0 force 0", "a a a! -!"),
        ["a trigger pulled at once"] = (log => CallFuncTrigger.Create(done => done()), "play", "-!"),
        ["a trigger never pulled"] = (log => CallFuncTrigger.Create(_ => log.Add("a")), "play 9 force", "a - a!"),
        ["a delayed call"] = (log => DelayCallFunc.Create(1, () => log.Add("a")), "play 0.5 0.5 replay stop", "- - a! - -!"),
        ["a delayed call without delay"] = (log => DelayCallFunc.Create(0, () => log.Add("a")), "play force", "a! -!"),
        ["ever shorter pauses"] = (log => DelayCallFuncLoop.Create(1, 0.5f, 0.3f, 4, log.Add),
            "play 0.5 0.5 0.5 0.25 0.05", "0 - 1 2 - 3!"),
        ["one call a step"] = (log => DelayCallFuncLoop.Create(1, 1, 1, 4, log.Add), "play 3 3", "0 1 2"),
        ["calls stopped"] = (log => DelayCallFuncLoop.Create(1, 1, 1, 4, log.Add, () => log.Add("x")), "play 1 stop", "0 1 x!"),
        ["calls forced"] = (log => DelayCallFuncLoop.Create(1, 1, 1, 4, log.Add, () => log.Add("x")), "play 1 force", "0 1 23!"),
        ["a blink"] = (log => ToggleCallFunc.Create(0.5f, 2, on => log.Add(on ? "+" : "o")),
            "play 0.5 9 0 0 replay 0 force", "- o + o +! + - +!"),
        ["a count through a function, replayed and forced"] = (log => CallFuncInt.Create(
                FuncIntController.Create(LerpIntController.Create(1, 3, 1), static count => count * 2), log.Add),
            "play 0.5 0.5 replay force", "2 4 6! 2 6!"),
        ["a view of a value, forced"] = (log => CallFuncFloat.Create(
                FloatControllerAdapter.Create(FloatController.CreateLerp(1, 3, 1), static value => value + 4), log.Add),
            "play 0.5 replay force", "5 6 5 7!"),
        ["a converted value, forced"] = (log => CallFuncFloat.Create(
                FloatControllerConverter.Create(FloatController.CreateLerp(1, 3, 1), static value => value + 4), log.Add),
            "play 0.5 replay force", "5 6 5 7!"),
        ["an event that is waited for by force"] = (log => log.Landing("a"), "play 0.5 force replay 1", "- - a! - -!"),
        ["a stopped wait for an event gives up its call"] = (log => log.Landing("a"), "play stop replay 1", "- -! - -!"),

        ["a callback that stops its own sequence"] = (log =>
        {
            // Declared first so that the callback can capture it. The callback runs when the
            // sequence is played, and by then the variable has been assigned.
            ActionX? all = null;
            // Stopping from within ends the sequence on the spot, so b is never called, neither in
            // the same play nor in the update that follows.
            return all = Sequence.Create(log.Call("a"), CallFunc.Create(() => all!.Stop()), log.Call("b"));
        }, "play 1", "a! -!"),
        ["a callback that forces its own sequence"] = (log =>
        {
            ActionX? all = null;
            // The forced stop runs b as part of the end. The play that is still under way must not
            // call it a second time, so the answer is "ab!" and not "abb!".
            return all = Sequence.Create(log.Call("a"), CallFunc.Create(() => all!.Stop(true)), log.Call("b"));
        }, "play 1", "ab! -!"),
        ["a callback that replays its own sequence"] = (log =>
        {
            ActionX? all = null;
            // The replay starts the delay again from within the last part, so the sequence never
            // counts as finished and a comes once for each second. Without the delay it would
            // restart itself endlessly inside a single play.
            return all = Sequence.Create(Delay.Create(1), log.Call("a"), CallFunc.Create(() => all!.Replay()));
        }, "play 1 1 1", "- a a a"),
    };

    /// <summary>
    /// Only the names go to the test runner, which can show a string for each case but not the
    /// delegates of the table.
    /// </summary>
    public static TheoryData<string> Names => [.. _cases.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Calls_come_in_order(string name)
    {
        var (make, script, calls) = _cases[name];
        var log = new Log();
        var action = make(log);
        var answers = new List<string>();
        foreach (var word in script.Split(' '))
        {
            // A word that isn't a command is read as seconds, with the invariant culture so that
            // "0.5" means the same on any machine. In that branch the result of Update must also
            // agree with Finished.
            switch (word)
            {
                case "play": action.Play(); break;
                case "stop": action.Stop(); break;
                case "force": action.Stop(true); break;
                case "replay": action.Replay(); break;
                default: Assert.Equal(action.Update(float.Parse(word, CultureInfo.InvariantCulture)), action.Finished); break;
            }
            // The mark shows a state and not an event, so it comes again after each later word
            // until a replay: a lone call under "play 1 force" answers "a! -! -!".
            answers.Add(log.Take() + (action.Finished ? "!" : ""));
        }
        Assert.Equal(calls, string.Join(' ', answers));
    }

    /// <summary>
    /// Collects calls as one string without separators, so the order within a step can be read off
    /// directly, as in "a1b0".
    /// </summary>
    private sealed class Log
    {
        private string _text = "";

        /// <summary>
        /// Read and raised by the computed delay, which is thus 0, 1 and 2 seconds long in turn.
        /// This shows that the delay is worked out anew at each replay.
        /// </summary>
        public int Count { get; set; }

        public void Add(string call) => _text += call;

        /// <summary>
        /// Cases pass log.Add without a lambda, and the type of the delegate picks between the
        /// overloads: loops hand over an index, value actions a number.
        /// </summary>
        public void Add(int index) => _text += index;

        public void Add(float value) => _text += value.ToString(CultureInfo.InvariantCulture);

        /// <summary>
        /// With no object to send the event, the wait can end by force, by a stop or after its
        /// second. Once it was forced or stopped, a replay runs through that second and finishes
        /// without the call.
        /// </summary>
        public ActionX Landing(string name)
            => AnimationEventCallback.Create(null, AnimationEventType.SpaceshipLanded, 1, () => Add(name));

        public ActionX Call(string name) => CallFunc.Create(() => Add(name));

        /// <summary>Writes its name with a value that goes from 0 to 1.</summary>
        public ActionX Timed(string name, float duration = 1)
            => CallFuncFloat.Create(FloatController.CreateLerp(0, 1, duration),
                value => Add(name + value.ToString(CultureInfo.InvariantCulture)));

        public string Take()
        {
            // Kept before the text is cleared. The dash gives a silent step a visible answer, so
            // the words of script and answer stay paired.
            var taken = _text.Length == 0 ? "-" : _text;
            _text = "";
            return taken;
        }
    }
}
