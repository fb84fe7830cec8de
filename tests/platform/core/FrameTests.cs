/*
 * Records the calls of each phase in one list and compares the whole sequence with the expected
 * one. Everything notes its callbacks, starts several kinds of delayed work in its first frame and
 * destroys its object in the second, so two steps cover a whole life. Faulty throws from its
 * callbacks instead, while an Everything beside it shows that the rest of the frame goes on.
 */
namespace Platform.Tests.Core;

/// <summary>Tests a whole frame: the order of its steps, and that an exception in one call doesn't stop the others.</summary>
public sealed class FrameTests : IDisposable
{
    /// <summary>
    /// Static, so that the nested components can write to it without knowing the test. xUnit runs
    /// the tests of one class one after another, so clearing it in the constructor is enough.
    /// </summary>
    private static readonly List<string> Seen = [];
    private readonly GameRun _run = new();

    public FrameTests() => Seen.Clear();

    public void Dispose() => _run.Dispose();

    private sealed class Everything : Component
    {
        protected override void OnCreated() => Seen.Add("created");
        protected override void OnEnabled() => Seen.Add("enabled");
        protected override void OnDisabled() => Seen.Add("disabled");
        protected override void OnDestroyed() => Seen.Add("destroyed");

        protected override void OnFirstFrame()
        {
            Seen.Add("first");
            GameLoop.MainThread.Post(static _ => Seen.Add("posted"), null);
            // A frame lasts 1/60 = 0.017 seconds, so this falls due in the second frame. The
            // object is destroyed there before delayed calls run, and the expected list has no
            // "call". The "next frame" routine below is lost in the same way.
            CallLater(Call, 0.01);
            StartRoutine(After(Wait.EndOfFrame, "end of frame"));
            StartRoutine(After(Wait.PhysicsStep, "after physics"));
            StartRoutine(After(null, "next frame"));
        }

        private static IEnumerator After(Wait? wait, string name)
        {
            yield return wait;
            Seen.Add(name);
        }

        private void Call() => Seen.Add("call");

        /// <summary>
        /// Called by name, through the event at time 0 of the clip.
        /// </summary>
        private void Chime() => Seen.Add("clip");

        protected override void PhysicsStep() => Seen.Add("physics");

        protected override void ContactBegan(Contact contact) => Seen.Add("contact");

        protected override void FrameStep()
        {
            Seen.Add("frame");
            // Ends the object's life in the middle of the second frame: its late step is dropped,
            // and "disabled" and "destroyed" follow.
            if (Time.Frame == 2)
                Destroy(Object);
        }

        protected override void LateStep() => Seen.Add("late");
    }

    [Fact]
    public void Phases_of_a_frame_run_in_order()
    {
        _run.Load(s =>
        {
            s.Object("Ground", at: new Vector3(0, -0.5f, 0)).Add<BoxCollider>();
            // With boxes one unit high, the crate starts 0.01 inside the ground, so the first
            // physics step already reports a contact.
            var crate = s.Object("Crate", at: new Vector3(0, 0.49f, 0));
            crate.Add<BoxCollider>();
            crate.Add<Body>();
            crate.Add<Everything>();
            crate.Add<ClipPlayer>().AddClip(new AnimationClip("chime") { Length = 1 }.Call(0, "Chime"));
        });
        _run.Step(2);
        // The first frame has no physics step; "physics" opens the second, and the routine waiting
        // for it resumes straight afterwards.
        Assert.Equal(
            [
                "created", "enabled",
                "first", "frame", "posted", "clip", "late", "end of frame",
                "physics", "contact", "after physics", "frame", "disabled", "destroyed",
            ],
            Seen);
    }

    private sealed class Faulty : Component
    {
        private static void Fail(string where) => throw new InvalidOperationException(where);

        protected override void OnCreated() => Fail("created");
        protected override void OnEnabled() => Fail("enabled");
        protected override void OnDisabled() => Fail("disabled");
        protected override void OnDestroyed() => Fail("destroyed");
        protected override void OnFirstFrame() => Fail("first frame");
        protected override void PhysicsStep() => Fail("physics");
        protected override void FrameStep() => Fail("frame");
        protected override void LateStep() => Fail("late");

        public void Call() => Fail("call");

        /// <summary>
        /// Yields first, so that the exception comes when the loop resumes the routine and not
        /// inside StartRoutine.
        /// </summary>
        public static IEnumerator Routine()
        {
            yield return null;
            Fail("routine");
        }
    }

    [Fact]
    public void Exception_ends_only_its_own_call_and_logs_one_line()
    {
        Faulty faulty = null!;
        _run.Load(s =>
        {
            faulty = s.Object("Faulty", s.Object("Group")).Add<Faulty>();
            s.Object("Sound").Add<Everything>();
        });
        var lines = new List<string>();
        // Attached after loading, so the failures of OnCreated and OnEnabled aren't among the
        // lines.
        EngineLog.Written += (_, text) => lines.Add(text);
        faulty.StartRoutine(Faulty.Routine());
        faulty.CallLater(faulty.Call, 0);
        GameLoop.MainThread.Post(static _ => throw new InvalidOperationException("posted"), null);
        var bound = new SceneEvent();
        bound.Bind(faulty, static target => target.Call());
        bound.Raise();
        _run.Step();
        EngineObject.Destroy(faulty);
        _run.Step();
        // Cuts the exception's message out of each logged text. The first "call" comes from the
        // raised event at once, the second from the delayed call during the frame.
        Assert.Equal(
            ["call", "first frame", "frame", "posted", "call", "routine", "late", "disabled", "destroyed"],
            lines.Select(static line => line.Split("InvalidOperationException: ")[1].Split('\n')[0].Trim()));
        // The second line is the failed first frame; its prefix gives the object's path and the
        // component.
        Assert.StartsWith("Group/Faulty (Faulty): ", lines[1]);
        // The two extra exceptions are those thrown by OnCreated and OnEnabled while loading.
        Assert.Equal(lines.Count + 2, _run.Exceptions);
        Assert.Equal(
            [
                "created",
                "enabled",
                "first",
                "frame",
                "posted",
                "late",
                "end of frame",
                "physics",
                "after physics",
                "frame",
                "disabled",
                "destroyed",
            ],
            Seen
        );
    }
}
