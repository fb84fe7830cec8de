/*
 * Drives the main-thread queue, delayed calls and routines of the behaviour host and checks in
 * which frame their work runs. A test registers work, lets frames pass with FrameworkRun.Step, and
 * then looks at what its callbacks recorded in local variables. Core.BehaviourHost is shared
 * static state, so each test case creates its own run and disposes it.
 */
using Palvane;
using Palvane.Utility;

namespace Framework.Tests;

public sealed class ThreadingTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Work_from_other_threads_runs_in_the_next_frame()
    {
        List<(int Thread, int Step)> ran = [];
        var main = Environment.CurrentManagedThreadId;
        var updates = 0;
        // Throws in the update; the subscriber below and the queued actions must still be reached.
        Core.BehaviourHost!.FrameUpdate += () => throw new InvalidOperationException("one subscriber");
        // Counts only while ran is empty, so a total of 1 after the step shows that subscribers
        // are called before the queued actions of the same frame.
        Core.BehaviourHost.FrameUpdate += () => updates += ran.Count == 0 ? 1 : 0;
        var threads = Enumerable.Range(0, 10).Select(thread => new Thread(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Lambdas capture the variable of a for loop, not its value. Without this copy,
                // actions that run after the loop would see 100.
                var step = i;
                ThreadUtility.ExecuteOnMainThread(() =>
                {
                    // The step survives exceptions from actions, so a failure here shows up as a
                    // missing entry in ran. The list needs no lock because it is filled on the
                    // main thread alone.
                    Assert.Equal(main, Environment.CurrentManagedThreadId);
                    ran.Add((thread, step));
                    // Throws after the entry is added, so 10 × 100 = 1000 entries are reached only
                    // if a failing action does not stop those behind it.
                    if (step == 50)
                        throw new InvalidOperationException("one action");
                });
            }
        })).ToList();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        Assert.Empty(ran);

        _run.Step();

        Assert.Equal(1, updates);
        Assert.Equal(1000, ran.Count);
        // Entries of different threads may interleave; the order is checked within each thread
        // only.
        Assert.All(
            ran.GroupBy(static entry => entry.Thread),
            static group => Assert.Equal(Enumerable.Range(0, 100), group.Select(static entry => entry.Step))
        );
    }

    [Fact]
    public void Work_from_the_main_thread_runs_at_once()
    {
        var ran = false;
        ThreadUtility.ExecuteOnMainThread(() => ran = true);
        Assert.True(ran);
    }

    /// <summary>
    /// One second takes 60 frames at scale 1, so a step lasts 1/60 second, and half the scale
    /// doubles that to 120. At scale 0 only the real-time call arrives. A delay of 0 waits for the
    /// next frame, and a negative one does not run within the 200 frames.
    /// </summary>
    [Theory]
    [InlineData(1f, 1f, false, 60)]
    [InlineData(1f, 0.5f, false, 120)]
    [InlineData(1f, 0f, false, -1)]
    [InlineData(1f, 0f, true, 60)]
    [InlineData(0f, 1f, false, 1)]
    [InlineData(-1f, 1f, false, -1)]
    public void Delayed_call_runs_after_its_delay(float seconds, float scale, bool realTime, int frames)
    {
        Time.Scale = scale;
        _run.Step();
        // Stays -1 if the callback is never called.
        var calledAt = -1L;
        var from = Time.Frame;
        Action callback = () => calledAt = Time.Frame - from;
        if (realTime)
            Core.BehaviourHost!.InvokeAfterRealtime(callback, seconds);
        else
            Core.BehaviourHost!.InvokeAfter(callback, seconds);
        _run.Step(200);

        Assert.Equal(frames, calledAt);
    }

    [Fact]
    public void Latest_delayed_call_can_be_cancelled()
    {
        var calls = 0;
        Action callback = () => calls++;
        Core.BehaviourHost!.InvokeAfter(callback, 0.1f);
        Core.BehaviourHost.InvokeAfter(callback, 0.2f);
        Core.BehaviourHost.CancelInvokeAfter(callback);
        // Both calls would be due within these 60 frames, so a count of 1 shows that cancelling
        // removes one entry and not both.
        _run.Step(60);
        Assert.Equal(1, calls);

        _run.Lines.Clear();
        // One entry has run and the other was cancelled, so nothing is left to find; that is
        // logged, not thrown.
        Core.BehaviourHost.CancelInvokeAfter(callback);
        Assert.Equal([(LogLevel.Warning, "Could not find delegate. Impossible to cancel invokation.")], _run.Lines);
    }

    [Fact]
    public void Routine_can_wait_for_a_scene()
    {
        var before = Scenes.Find("Main");
        var progress = 0f;
        Scene? found = null;
        Core.BehaviourHost!.StartRoutine(Load());
        _run.Step(3);

        Assert.True(found is { Valid: true } && found != before);
        Assert.Equal(1, progress);

        IEnumerator Load()
        {
            var wait = new Palvane.Engine.WaitForSceneLoad("Main");
            wait.ProgressChangedTo += value => progress = value;
            yield return wait;
            found = Scenes.Find("Main");
        }
    }

    [Fact]
    public void Routine_can_wait_for_a_window()
    {
        var window = new Window();
        var steps = new List<string>();
        Core.BehaviourHost!.StartRoutine(Open());
        _run.Step(3);
        Assert.Equal(["asked"], steps);
        window.IsVisible = true;
        _run.Step(2);
        Assert.Equal(["asked", "shown", "nothing to hide"], steps);

        IEnumerator Open()
        {
            steps.Add("asked");
            yield return new Palvane.Engine.WaitForWindowShow(window);
            steps.Add("shown");
            // A name that matches no window counts as already hidden, so the routine goes on
            // instead of waiting forever.
            yield return new Palvane.Engine.WaitForWindowHide("no such window");
            steps.Add("nothing to hide");
        }
    }

    [Fact]
    public void Routine_reports_when_it_has_finished()
    {
        IEnumerator? finished = null;
        var routine = Wait();
        var stopped = Wait();
        Core.BehaviourHost!.StartRoutine(routine, done => finished = done);
        Core.BehaviourHost.StartRoutine(stopped, static _ => Assert.Fail("A stopped routine does not finish."));
        Core.BehaviourHost.StopRoutine(stopped);
        _run.Step(5);

        Assert.Same(routine, finished);

        // Each call creates a separate enumerator, and that object is the identity by which
        // StopRoutine and the finish callback tell routines apart.
        static IEnumerator Wait()
        {
            yield return null;
            yield return null;
        }
    }

    private sealed class Window : IWindow
    {
        public bool IsVisible { get; set; }

        public bool IsShowing { get; private set; }

        public bool IsHidden => !IsVisible && !IsShowing;

        public bool IsHiding => false;

        /// <summary>
        /// Only marks the window as showing. The test sets IsVisible itself, which plays the end of
        /// the transition.
        /// </summary>
        public void Show(bool withTransition, Action? succeeded, Action? failed) => IsShowing = true;

        public void Hide(bool withTransition, Action? succeeded, Action? failed) => Assert.Fail("The screen must not be hidden");
    }
}
