/*
 * Tests how Worker thins out its waiting tasks and how TemplateObjectPool limits its idle objects.
 * Letter is the task used: it adds its name to a list when executed and reports success in its
 * second frame update, so the run must be stepped before the next task can follow.
 */
using Palvane;
using Palvane.Worker;

namespace Framework.Tests;

public sealed class WorkerTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    // Each letter is a task. A B A is shortened to A. A lower-case letter cancels the task with the same capital letter.
    [Theory]
    [InlineData("A B C", "A B C")]
    [InlineData("A B A", "A")]
    [InlineData("A a", "")]
    [InlineData("A B b C", "A C")]
    [InlineData("A B C B D", "A B D")]
    public void Worker_drops_repeated_tasks_and_pairs_that_cancel_out(string queued, string executed)
    {
        List<string> ran = [];
        var worker = new Worker<Letter>();
        // Locks are counted: after two of them, the first Unlock still holds the queue back.
        worker.Lock();
        worker.Lock();
        // RegisterTask returns true even for tasks that end up dropped, as with A a, where nothing
        // runs.
        foreach (var name in queued.Split(' '))
            Assert.True(worker.RegisterTask(new Letter(name, ran)));
        worker.Unlock();
        _run.Step(3);
        Assert.Empty(ran);

        worker.Unlock();
        _run.Step(20);

        Assert.Equal(executed, string.Join(' ', ran));
        Assert.Empty(worker.Tasks);
    }

    [Fact]
    public void Worker_refuses_to_queue_a_task_twice()
    {
        var worker = new Worker<Letter>();
        var running = new Letter("A", []);
        Assert.True(worker.RegisterTask(running));
        Assert.False(worker.RegisterTask(new Letter("A", [])));
        var waiting = new Letter("B", []);
        Assert.True(worker.RegisterTask(waiting));
        Assert.DoesNotContain("Task already registered!", _run.Errors);
        Assert.False(worker.RegisterTask(waiting));
        Assert.Contains("Task already registered!", _run.Errors);
    }

    [Fact]
    public void Object_pool_keeps_at_most_its_maximum()
    {
        var template = new SceneObject("template");
        var pool = new TemplateObjectPool(template) { MaximumInactiveElements = 1 };
        var a = pool.Get();
        var b = pool.Get();
        pool.Release(a);
        pool.Release(b);
        // The first release destroyed b, because a already filled the single idle place. Releasing
        // it again must not change the counts.
        pool.Release(b);
        Assert.Equal((1, 0, 1), (pool.Count, pool.Active, pool.Inactive));
        Assert.True(b == null);

        // Destroys the idle object behind the pool's back; Get has to pass over it and make a new
        // one.
        EngineObject.Destroy(a);
        var c = pool.Get();
        Assert.False(c == null);
        Assert.Equal((1, 1, 0), (pool.Count, pool.Active, pool.Inactive));
    }

    private sealed class Letter(string name, List<string> ran) : Palvane.Worker.Task
    {
        private int _frames;

        public override void Execute()
        {
            base.Execute();
            ran.Add(name);
            Core.BehaviourHost!.FrameUpdate += Work;
        }

        /// <summary>
        /// The first comparison is needed because a capital letter equals its own upper case and
        /// would otherwise cancel its own kind.
        /// </summary>
        public override bool WouldCancel(Palvane.Worker.Task task) =>
            ((Letter)task).Name != name && ((Letter)task).Name == name.ToUpperInvariant();

        public override bool IsTheSameAs(Palvane.Worker.Task task) => ((Letter)task).Name == name;

        private string Name => name;

        private void Work()
        {
            if (++_frames < 2)
                return;
            // Unsubscribes first, so that later frames do not call a finished task.
            Core.BehaviourHost!.FrameUpdate -= Work;
            Success();
        }
    }
}
