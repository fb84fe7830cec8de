/*
 * Tests when components are created, enabled, given their first frame, paused and destroyed, and
 * what survives being disabled. StepRecorder writes its callbacks to a static list, which the
 * constructor clears for each test. Recorder adds such a component, and Take returns the entries
 * and empties the list, so each check covers only what happened since the last one.
 */
namespace Platform.Tests.Core;

public sealed class LifecycleTests : IDisposable
{
    private readonly GameRun _run = new();

    public LifecycleTests() => StepRecorder.Seen.Clear();

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Entries look like "parent.created"; without an id only "created" remains.
    /// </summary>
    private static string Take()
    {
        var seen = string.Join(" ", StepRecorder.Seen);
        StepRecorder.Seen.Clear();
        return seen;
    }

    /// <summary>
    /// Meant for use while a scene is being loaded, when OnCreated waits until everything is built.
    /// On an active object outside a load, Add runs OnCreated at once, before the id and the action
    /// are set.
    /// </summary>
    private static StepRecorder Recorder(SceneObject on, string id, Action<StepRecorder>? created = null)
    {
        var part = on.Add<StepRecorder>();
        part.id = id;
        part.WhenCreated = created;
        return part;
    }

    [Fact]
    public void All_objects_exist_before_OnCreated_which_runs_on_parents_first()
    {
        _run.Load(s =>
        {
            var later = s.Object("Parent");
            // The child's recorder is added first, yet the parent's callbacks must come first.
            // "Last" is made after both, and the parent's OnCreated must still find it.
            Recorder(s.Object("Child", later), "child");
            Recorder(later, "parent", _ => Assert.NotNull(Search.Named("Last")));
            s.Object("Last");
        });
        Assert.Equal("parent.created parent.enabled child.created child.enabled", Take());
    }

    [Fact]
    public void Object_hidden_by_an_earlier_OnCreated_is_created_when_shown()
    {
        SceneObject panel = null!;
        _run.Load(s =>
        {
            // The panel is assigned only on the next line, which works because this action runs
            // after the whole scene is built.
            Recorder(s.Object("Board"), "board", _ => panel.SetActive(false));
            panel = s.Object("Panel");
            Recorder(panel, "panel");
        });
        _run.Step();
        Assert.DoesNotContain("panel", Take());
        panel.SetActive(true);
        Assert.Equal("panel.created panel.enabled", Take());
    }

    [Fact]
    public void Component_is_created_when_added_or_when_its_object_is_activated()
    {
        var target = new SceneObject("Target");
        target.Add<StepRecorder>();
        Assert.Equal("created enabled", Take());
        var hidden = new SceneObject("Hidden");
        hidden.SetActive(false);
        // Nothing is created while the object is inactive, so the id is set in time for the first
        // callback.
        hidden.Add<StepRecorder>().id = "x";
        Assert.Equal("", Take());
        hidden.SetActive(true);
        Assert.Equal("x.created x.enabled", Take());
    }

    [Fact]
    public void Component_that_hides_itself_in_OnCreated_gets_its_first_frame_later()
    {
        StepRecorder part = null!;
        var finished = false;
        _run.Load(s => part = Recorder(s.Object("A"), "a", p =>
        {
            // Hiding the object doesn't cut OnCreated short, but OnEnabled is left out until the
            // object is shown again.
            p.Object.SetActive(false);
            finished = true;
        }));
        _run.Step(3);
        Assert.True(finished);
        Assert.Equal("a.created", Take());
        part.Object.SetActive(true);
        _run.Step();
        Assert.StartsWith("a.enabled a.first", Take());
    }

    [Fact]
    public void OnFirstFrame_waits_until_the_component_is_enabled()
    {
        var steps = new List<string>();
        RoutineStarter part = null!;
        _run.Load(s =>
        {
            part = s.Object("A").Add<RoutineStarter>();
            part.Seen = steps;
            part.Enabled = false;
        });
        _run.Step(2);
        Assert.Empty(steps);
        part.Enabled = true;
        _run.Step();
        // The routine runs up to its first yield in the frame in which the component is first
        // enabled, and goes on one frame later.
        Assert.Equal(["begun"], steps);
        _run.Step();
        Assert.Equal(["begun", "next frame"], steps);
    }

    private sealed class RoutineStarter : Component
    {
        public List<string> Seen = [];

        protected override IEnumerator? FirstFrameRoutine()
        {
            Seen.Add("begun");
            yield return null;
            Seen.Add("next frame");
        }
    }

    [Fact]
    public void Disabled_components_keep_their_routines_but_inactive_objects_do_not()
    {
        StepRecorder part = null!;
        _run.Load(s => part = Recorder(s.Object("A"), ""));
        var routine = 0;
        var call = 0;
        part.StartRoutine(Count());
        part.CallLater(() => call++, 0.1);
        var bound = new SceneEvent();
        bound.Bind(part, static target => target.Object.Send("Hear"));
        _run.Step();
        Take();
        part.Enabled = false;
        _run.Step(3);
        Assert.Equal("disabled", Take());
        // One pass at the start and one in each of four frames make 5, so the disabled component's
        // routine kept running.
        Assert.Equal(5, routine);
        part.Enabled = true;
        part.Object.SetActive(false);
        // An inactive object has lost its routine and can't start another, so the count stays at
        // 5.
        Assert.Null(part.StartRoutine(Count()));
        bound.Raise();
        _run.Step(6);
        Assert.Equal("enabled disabled heard", Take());
        Assert.Equal(5, routine);
        // The call was due after 0.1 seconds, or 6 frames. Only 4 had passed when the object
        // became inactive, so delayed calls, like bound events, still reach it.
        Assert.Equal(1, call);

        IEnumerator Count()
        {
            while (true)
            {
                routine++;
                yield return null;
            }
        }
    }

    [Fact]
    public void Destroyed_object_equals_null_at_once_and_is_removed_after_the_frame()
    {
        StepRecorder part = null!;
        // The loop catches exceptions from callbacks, including failed assertions. This flag, set
        // on the last line of the action, proves that all of them passed.
        var aliveInside = false;
        _run.Load(s =>
        {
            var parent = s.Object("Parent");
            part = Recorder(s.Object("A", parent), "");
            part.InFrame = p =>
            {
                // Fetched before Destroy, after which the component's object compares equal to
                // null.
                var above = p.Transform.Parent!;
                EngineObject.Destroy(p.Object);
                new SceneObject("New", above.Object);
                // The destroyed child no longer counts, although its last callbacks are still to
                // come; only "New" does.
                Assert.Equal(1, above.ChildCount);
                Assert.True(p == null && p!.Object == null && Search.Named("A") is null);
                // The component's own code can go on after Destroy, and the new id shows up in the
                // later "disabled" and "destroyed" entries.
                p.id = "code goes on";
                aliveInside = true;
            };
        });
        _run.Step();
        Assert.True(aliveInside);
        Assert.EndsWith("frame code goes on.disabled code goes on.destroyed", Take());
        Assert.Equal(0, _run.Errors);
    }

    [Fact]
    public void Pause_stops_game_time_and_notifies_components_in_order()
    {
        _run.Load(s => Recorder(s.Object("A"), ""));
        _run.Step(60);
        var game = Time.Now;
        var real = Time.RealNow;
        Take();
        _run.Pause(5);
        Assert.Equal("focus False pause True pause False focus True", Take());
        Assert.Equal(game, Time.Now);
        Assert.Equal(real + 5, Time.RealNow, 6);
        // Ends the run early to see its last callbacks. Dispose of the test class calls it again,
        // so a second call must do no harm.
        _run.Dispose();
        Assert.Equal("quit disabled destroyed", Take());
    }
}
