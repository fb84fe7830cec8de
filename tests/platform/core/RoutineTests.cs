/*
 * Checks when coroutines, delayed calls and awaited tasks go on, by stepping a game frame by
 * frame. The xUnit runner makes a new instance for each test case, so each has its own run and
 * host component, and disposing the instance ends the run. Tests start work on the host, call
 * Step, and compare frame counts or a log with the expected order. The numbers rest on a step of
 * 1/60 second of real time, which Time.Scale stretches or shrinks into game time.
 */
namespace Platform.Tests.Core;

public sealed class RoutineTests : IDisposable
{
    private readonly GameRun _run = new();
    private readonly Host _host;

    /// <summary>
    /// Field initializers run before the constructor body, so the run already exists when the scene
    /// object is made.
    /// </summary>
    public RoutineTests() => _host = new SceneObject("Host").Add<Host>();

    public void Dispose() => _run.Dispose();

    private sealed class Host : Component;

    /// <summary>
    /// The columns are wait, time scale and expected frames. One second at scale 1 takes 60 frames,
    /// and at scale 0.5 it takes 1 / 0.5 * 60 = 120. Zero and negative waits still cost one frame.
    /// At scale 0 game time stands still, so the wait doesn't end and -1 stands for that.
    /// </summary>
    [Theory]
    [InlineData(0.25, 1, 15)]
    [InlineData(1, 1, 60)]
    [InlineData(3, 1, 180)]
    [InlineData(0, 1, 1)]
    [InlineData(-1, 1, 1)]
    [InlineData(1, 0.5, 120)]
    [InlineData(1, 0, -1)]
    public void Waits_in_game_time_take_an_exact_number_of_frames(double seconds, float scale, int frames)
    {
        Time.Scale = scale;
        var routine = _host.StartRoutine(Once(Wait.Seconds(seconds)))!;
        // This second routine waits in real time. Whatever the scale, it must be done from frame
        // 60 on and not a frame earlier.
        var real = _host.StartRoutine(Once(Wait.RealSeconds(1)))!;
        var taken = 0;
        // The limit of 400 ends the loop for scale 0 and lies well above the longest finite case
        // of 180 frames.
        while (!routine.Done && taken < 400)
        {
            _run.Step();
            taken++;
            Assert.Equal(taken >= 60, real.Done);
        }
        Assert.Equal(frames, taken < 400 ? taken : -1);
    }

    private static IEnumerator Once(object? wait)
    {
        yield return wait;
    }

    /// <summary>
    /// 600 frames are 10 seconds. At scale 1 that gives 10 / 0.02 = 500 physics steps, and at scale
    /// 0.05 half a second of game time gives 25.
    /// </summary>
    [Theory]
    [InlineData(1f, 500)]
    [InlineData(0.05f, 25)]
    public void Physics_steps_follow_game_time(float scale, int expected)
    {
        Time.Scale = scale;
        var counter = _host.Object.Add<StepCounter>();
        var max = 0;
        for (var i = 0; i < 600; i++)
        {
            var before = counter.Steps;
            _run.Step();
            // A frame of 1/60 second is shorter than a physics step of 0.02 seconds, so no frame
            // may hold two steps, even at full speed.
            max = Math.Max(max, counter.Steps - before);
        }
        Assert.Equal(expected, counter.Steps);
        Assert.Equal(1, max);
    }

    private sealed class StepCounter : Component
    {
        public int Steps;

        protected override void PhysicsStep()
        {
            Steps++;
            // During a physics step Time.Delta is the fixed step length, whatever the time scale.
            Assert.Equal(0.02f, Time.Delta);
        }
    }

    [Fact]
    public void Routine_can_stop_all_routines_of_its_component_and_start_a_new_one()
    {
        var log = new List<string>();
        _host.StartRoutine(Old(), "old");
        // StartRoutine runs the body up to its first yield before it returns, so the log has an
        // entry without a step.
        Assert.Equal(["old begins"], log);
        _run.Step(3);
        Assert.Equal(["old begins", "new begins", "old ends its segment", "old is disposed", "new goes on"], log);

        IEnumerator Old()
        {
            try
            {
                log.Add("old begins");
                yield return null;
                // Old stops itself while its own code is running. An iterator can't be disposed in
                // the middle of a segment, so its finally block runs once it reaches the next
                // yield. New is started after the stop and therefore survives it.
                _host.StopAllRoutines();
                _host.StartRoutine(New());
                log.Add("old ends its segment");
                yield return null;
                log.Add("never");
            }
            finally
            {
                log.Add("old is disposed");
            }
        }

        IEnumerator New()
        {
            log.Add("new begins");
            yield return null;
            log.Add("new goes on");
        }
    }

    [Fact]
    public void Stopping_routines_by_name_stops_all_and_only_those()
    {
        var a = _host.StartRoutine(Once(null), "blink")!;
        var b = _host.StartRoutine(Once(null), "blink")!;
        var body = Once(null);
        var c = _host.StartRoutine(body)!;
        _host.StopRoutines("blink");
        Assert.True(a.Done && b.Done && !c.Done);
        // An unnamed routine can be stopped through the enumerator it was started with, not just
        // through the returned handle.
        _host.StopRoutine(body);
        Assert.True(c.Done);
    }

    [Fact]
    public void Every_kind_of_wait_ends_in_its_phase_of_the_frame()
    {
        var log = new List<string>();
        _host.StartRoutine(Body());
        var part = _host.Object.Add<StepRecorder>();
        part.InFrame = _ => log.Add("frame");
        _run.Step(4);
        // Frames 1 and 2 each give "frame", "end". In frame 3 the physics phase comes before
        // FrameStep, and the nested routine starts at once, hence "physics", "inner", "frame". Its
        // yield of null ends in frame 4 after FrameStep, and the outer routine goes on in that
        // same frame.
        Assert.Equal(["frame", "end", "frame", "end", "physics", "inner", "frame", "frame", "after inner"], log);

        IEnumerator Body()
        {
            yield return Wait.EndOfFrame;
            log.Add("end");
            yield return Wait.EndOfFrame;
            log.Add("end");
            yield return Wait.PhysicsStep;
            log.Add("physics");
            yield return Inner();
            log.Add("after inner");
        }

        IEnumerator Inner()
        {
            log.Add("inner");
            yield return null;
        }
    }

    [Fact]
    public void Delayed_calls_survive_deactivation_and_are_cancelled_by_method()
    {
        _host.CallLater(Ring, 0.1);
        _host.CallLater(Ring, 0.2);
        _host.CallLater(Stay, 0.1);
        // Neither stopping the routines nor deactivating the object touches delayed calls.
        // CancelCall then removes both pending calls of Ring and leaves Stay, which is why 20
        // frames, a third of a second, give 0 and 1.
        _host.StopAllRoutines();
        _host.Object.SetActive(false);
        _host.CancelCall(Ring);
        _run.Step(20);
        Assert.Equal((0, 1), (_rings, _stays));
        _host.CallLater(Ring, 0.1);
        // Destroying the component does drop its pending calls, unlike deactivation.
        EngineObject.Destroy(_host);
        _run.Step(20);
        Assert.Equal(0, _rings);
    }

    private int _rings;
    private int _stays;

    private void Ring() => _rings++;

    private void Stay() => _stays++;

    [Fact]
    public void Awaits_resume_on_the_main_thread_while_the_game_is_paused()
    {
        Time.Scale = 0;
        // Zero means that the continuation hasn't run yet, since managed thread ids are positive.
        var thread = 0;
        Work().LogFailure();
        Fail().LogFailure();
        // The condition sleeps a millisecond so that the thread pool gets time to finish the task.
        // The one expected error is the exception from Fail, which LogFailure reports because
        // nobody awaits that task.
        Assert.True(_run.StepUntil(() => { Thread.Sleep(1); return thread != 0 && _run.Errors == 1; }, 60));
        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        async System.Threading.Tasks.Task Work()
        {
            await System.Threading.Tasks.Task.Run(static () => { });
            thread = Environment.CurrentManagedThreadId;
        }

        static async System.Threading.Tasks.Task Fail()
        {
            await System.Threading.Tasks.Task.Yield();
            throw new InvalidOperationException("nobody waits for me");
        }
    }
}
